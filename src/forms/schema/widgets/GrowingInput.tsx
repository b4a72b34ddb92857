import { useState } from 'react';
import { TextInput, type TextInputProps } from 'react-native';
import { color } from '@/components/theme';
import { widgetStyles } from './widgetBasics';

/** A browser's text area starts two lines high unless told otherwise; Android has no use for this. */
const ONE_ROW = { rows: 1 };

/** A multi-line input that is one row high until its text wraps. */
export function GrowingInput({ style, ...input }: TextInputProps) {
  const [minHeight, setMinHeight] = useState<number>();
  return (
    <TextInput
      placeholderTextColor={color.input.placeholder}
      {...ONE_ROW}
      {...input}
      multiline
      onContentSizeChange={({ nativeEvent }) => setMinHeight(nativeEvent.contentSize.height)}
      style={[widgetStyles.input, input.value && minHeight ? { minHeight } : null, style]}
    />
  );
}

/*
 * Joins the kit's text input to `useGrowingHeight`: the hook's props go onto the input, and its
 * height returns as a minimum height.
 */
import type { TextInputProps } from 'react-native';
import { TextInput } from '@/components/kit/TextInput';
import { color } from '@/components/theme';
import { growsWithText } from '@/platform/growingText';
import { useGrowingHeight } from '../../widgets/useGrowingHeight';
import { widgetStyles } from './widgetBasics';

/** A multi-line input that is one row high until its text wraps. */
export function GrowingInput({ style, ...input }: TextInputProps) {
  // The height counts only while there is text, so a cleared field falls back to its first height.
  // The caller's `style` comes last and can override it.
  const { growing, height: minHeight } = useGrowingHeight();
  return (
    <TextInput
      placeholderTextColor={color.input.placeholder}
      {...input}
      {...growing}
      style={[widgetStyles.input, growsWithText, input.value && minHeight ? { minHeight } : null, style]}
    />
  );
}

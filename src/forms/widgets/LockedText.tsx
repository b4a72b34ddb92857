import type { TextInputProps } from 'react-native';
import { TextInput } from '@/components/kit/TextInput';
import { growsWithText } from '@/platform/growingText';
import { useGrowingHeight } from './useGrowingHeight';

/** An input that cannot be edited. It cannot be scrolled either, so its text wraps and it grows to show it all. */
export function LockedText({ style, ...input }: TextInputProps) {
  const { growing, height } = useGrowingHeight();
  return (
    <TextInput
      {...input}
      {...growing}
      editable={false}
      // Android keeps a numeric input on one line.
      keyboardType="default"
      style={[style, growsWithText, { height: 'auto' }, input.value && height ? { minHeight: height } : null]}
    />
  );
}

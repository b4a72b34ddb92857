/*
 * Shows a labelled number and copies it on a long press, confirming with a toast.
 */
import type { StyleProp, TextStyle } from 'react-native';
import { Pressable } from '@/components/kit/Pressable';
import { copy } from '@/components/phoneNumbers';
import { Text } from '@/components/Text';
import { toast } from '@/platform/toast';

/** A document number that a long press copies. */
export function CopyableNumber(props: { label: string; number: string; style: StyleProp<TextStyle> }) {
  // Label and number together form the visible and the spoken text, but only the bare number is
  // copied, ready for pasting into a search.
  const text = `${props.label}: ${props.number}`;
  const copyNumber = () => {
    copy(props.number);
    toast.success('已复制');
  };
  return (
    <Pressable role="button" aria-label={text} onLongPress={copyNumber}>
      <Text style={props.style}>{text}</Text>
    </Pressable>
  );
}

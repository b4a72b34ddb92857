import type { ReactNode } from 'react';
import { Pressable, ScrollView, StyleSheet } from 'react-native';
import { Icons } from '@/components/Icons';
import { Text } from '@/components/Text';
import { color, common } from '@/components/theme';
import { useDebounced } from '@/core/hooks/useDebounced';
import { rightIcon } from '@/icons/arrows';
import { FIELD_HEIGHT, fieldStyles } from './fieldStyles';

export type Slot = 0 | 1;

interface Face {
  text: string | undefined;
  /** Drawn in the placeholder's colour. */
  faint: boolean;
  disabled?: boolean;
}

interface Props {
  first: Face;
  second: Face;
  isView?: boolean;
  onOpen: (slot: Slot) => void;
  /** Drawn after the second slot. */
  children?: ReactNode;
}

function SlotButton({ text, faint, disabled, isView, onPress }: Face & { isView?: boolean; onPress: () => void }) {
  const press = useDebounced(onPress);
  return (
    <Pressable
      role="button"
      aria-label={text}
      disabled={disabled}
      onPress={() => press()}
      style={isView ? undefined : styles.slot}
    >
      <Text style={[fieldStyles.value, isView && styles.viewText, faint && styles.faint]}>{text}</Text>
    </Pressable>
  );
}

/** The face of a field that holds a "from" and a "to". */
export function PairRow({ first, second, isView, onOpen, children }: Props) {
  return (
    <ScrollView
      horizontal
      keyboardShouldPersistTaps="handled"
      showsHorizontalScrollIndicator={false}
      contentContainerStyle={[styles.row, isView && styles.viewRow]}
    >
      <SlotButton {...first} isView={isView} onPress={() => onOpen(0)} />
      <Icons xml={rightIcon} size={18} />
      <SlotButton {...second} isView={isView} onPress={() => onOpen(1)} />
      {children}
    </ScrollView>
  );
}

// The row takes the content style's uneven spacing, so that the chevron stays level with the texts.
const { paddingTop, paddingBottom, ...viewText } = common.formContent;

const styles = StyleSheet.create({
  row: { alignItems: 'center', gap: 6 },
  viewRow: { paddingTop, paddingBottom },
  slot: { height: FIELD_HEIGHT, justifyContent: 'center' },
  viewText,
  faint: { color: color.input.placeholder },
});

/** The pair with one slot replaced. */
export function withSlot<Value>(pair: readonly (Value | undefined)[], slot: Slot, value: Value) {
  const next = [...pair];
  next[slot] = value;
  return next;
}

import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Icons } from '@/components/Icons';
import { Pressable } from '@/components/kit/Pressable';
import { Text } from '@/components/Text';
import { color, common } from '@/components/theme';
import { useDebounced } from '@/core/hooks/useDebounced';
import { rightIcon } from '@/icons/arrows';
import { FIELD_HEIGHT, fieldStyles } from './fieldStyles';

export type Slot = 0 | 1;

const SLOT_HEIGHT = 40;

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

/** The face of a field that holds a "from" and a "to". Where both do not fit on a line, the second goes below. */
export function PairRow({ first, second, isView, onOpen, children }: Props) {
  return (
    <View style={[styles.row, isView && styles.viewRow]}>
      <SlotButton {...first} isView={isView} onPress={() => onOpen(0)} />
      <Icons xml={rightIcon} size={18} />
      <SlotButton {...second} isView={isView} onPress={() => onOpen(1)} />
      {children}
    </View>
  );
}

// The row takes the content style's uneven spacing, so that the chevron stays level with the texts.
const { paddingTop, paddingBottom, ...viewText } = common.formContent;

const styles = StyleSheet.create({
  row: {
    flexShrink: 1,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    columnGap: 6,
    paddingTop: (FIELD_HEIGHT - SLOT_HEIGHT) / 2,
    paddingBottom: (FIELD_HEIGHT - SLOT_HEIGHT) / 2,
  },
  viewRow: { paddingTop, paddingBottom },
  slot: { minHeight: SLOT_HEIGHT, maxWidth: '100%', justifyContent: 'center' },
  viewText,
  faint: { color: color.input.placeholder },
});

/** The pair with one slot replaced. */
export function withSlot<Value>(pair: readonly (Value | undefined)[], slot: Slot, value: Value) {
  const next = [...pair];
  next[slot] = value;
  return next;
}

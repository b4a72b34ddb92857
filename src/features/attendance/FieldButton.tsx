/*
 * Wraps any icon or text in a fixed-size touch target, named for screen readers by its label.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { Touchable } from '@/components/kit/Touchable';

/** A small control beside a field's value. */
export function FieldButton({ label, onPress, children }: { label: string; onPress: () => void; children: ReactNode }) {
  // The arrow drops the press event, so onPress is called without arguments.
  return (
    <Touchable aria-label={label} style={styles.button} onPress={() => onPress()}>
      {children}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  button: { width: 34, height: 40, alignItems: 'flex-end', justifyContent: 'center' },
});

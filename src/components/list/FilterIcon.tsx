/*
 * Draws a pressable filter glyph that fills its slot in a row, with a spoken label because the
 * glyph has no text.
 */
import { StyleSheet } from 'react-native';
import { Glyph } from '../kit/Glyph';
import { TouchableOpacityEm } from '../TouchableOpacityEm';

export function FilterIcon({ onPress }: { onPress?: () => void }) {
  return (
    <TouchableOpacityEm aria-label="筛选" onPress={() => onPress?.()} style={styles.slot}>
      <Glyph name="filter" size={16} color="#000" />
    </TouchableOpacityEm>
  );
}

const styles = StyleSheet.create({
  slot: { flex: 1, minWidth: 40, alignItems: 'center', justifyContent: 'center' },
});

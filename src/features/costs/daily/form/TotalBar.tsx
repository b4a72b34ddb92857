/*
 * Draws the bar with the buttons for cost blocks and the running sum. It keeps no state: the
 * buttons change the blocks held by useCostBlocks, which works the total out again from the typed
 * amounts on each render.
 */
import { StyleSheet, View } from 'react-native';
import { Icons } from '@/components/Icons';
import { Text } from '@/components/Text';
import { TouchableOpacityEm } from '@/components/TouchableOpacityEm';
import { color, size } from '@/components/theme';
import { useDebounced } from '@/core/hooks/useDebounced';
import { addItems, deleteItems } from '@/icons/controls';
import type { CostBlocks } from './useCostBlocks';

/** Adds and removes cost blocks, and sums them. */
export function TotalBar({ isView, costBlocks }: { isView: boolean; costBlocks: CostBlocks }) {
  const add = useDebounced(costBlocks.add);
  // Drops the last block with whatever was typed in it. The button is hidden at one block, and
  // removeLast keeps at least one by itself, which also covers a press that acts late.
  const remove = useDebounced(costBlocks.removeLast);

  return (
    <View style={styles.bar}>
      {isView ? null : (
        <TouchableOpacityEm aria-label="添加费用信息" onPress={add}>
          <Icons xml={addItems} size={30} />
        </TouchableOpacityEm>
      )}
      {!isView && costBlocks.blocks.length > 1 ? (
        <TouchableOpacityEm aria-label="删除费用信息" onPress={remove}>
          <Icons xml={deleteItems} size={29} />
        </TouchableOpacityEm>
      ) : null}
      <Text style={styles.sum}>
        合计：<Text style={styles.total}>{costBlocks.total}</Text>元
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { marginHorizontal: 20, marginBottom: 20, flexDirection: 'row', alignItems: 'center', gap: 20 },
  sum: { flex: 1, textAlign: 'right' },
  total: { fontSize: size.H3, fontWeight: size.midWeight, color: color.font.textEmphasisTips },
});

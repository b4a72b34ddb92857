import { StyleSheet, View } from 'react-native';
import { Icons } from '@/components/Icons';
import { Text } from '@/components/Text';
import { TouchableOpacityEm } from '@/components/TouchableOpacityEm';
import { color, size } from '@/components/theme';
import { useDebounced } from '@/core/hooks/useDebounced';
import { useModel } from '@/core/store/hooks';
import { addItems, deleteItems } from '@/icons/controls';
import { dailyReport } from '../model';
import { totalOf } from '../rules';

/** Adds and removes cost blocks, and sums them. */
export function TotalBar({ isView }: { isView: boolean }) {
  const total = useModel(dailyReport, (state) => totalOf(state.costTotal));
  const canRemove = useModel(dailyReport, (state) => !isView && state.items.length > 0);
  const add = useDebounced(() => dailyReport.addBlock());
  const remove = useDebounced(() => dailyReport.removeBlock());

  return (
    <View style={styles.bar}>
      {isView ? null : (
        <TouchableOpacityEm aria-label="添加费用信息" hitSlop={8} onPress={add}>
          <Icons xml={addItems} size={30} />
        </TouchableOpacityEm>
      )}
      {canRemove ? (
        <TouchableOpacityEm aria-label="删除费用信息" hitSlop={8} onPress={remove}>
          <Icons xml={deleteItems} size={29} />
        </TouchableOpacityEm>
      ) : null}
      <Text style={styles.sum}>
        合计：<Text style={styles.total}>{total}</Text>元
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { marginHorizontal: 20, marginBottom: 20, flexDirection: 'row', alignItems: 'center', gap: 20 },
  sum: { flex: 1, textAlign: 'right' },
  total: { fontSize: size.H3, fontWeight: size.midWeight, color: color.font.textEmphasisTips },
});

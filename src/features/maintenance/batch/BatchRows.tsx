/*
 * Provides the header and the item row for lists of a vehicle's batch repairs. In both, the
 * optional callback decides the behaviour: with it the row can be pressed and shows an arrow,
 * without it the row is plain text. A screen that only displays therefore leaves the callbacks
 * out.
 */
import { StyleSheet, View } from 'react-native';
import { Glyph } from '@/components/kit/Glyph';
import { Text } from '@/components/Text';
import { TouchableOpacityEm } from '@/components/TouchableOpacityEm';
import { color, size } from '@/components/theme';

/**
 * Greys the text and the arrow of a finished item.
 */
const DONE_COLOR = '#A8A8A8';

interface HeaderProps {
  carId?: string;
  batchRepairName?: string;
  /** Makes the name's row a button. */
  onChooseName?: () => void;
}

/** What stands above a vehicle's repair items. */
export function BatchHeader({ carId, batchRepairName, onChooseName }: HeaderProps) {
  // An empty name counts as none. It then reads 请选择 if a name can be chosen, and stays blank in a
  // header that is only for viewing.
  return (
    <View>
      <View style={styles.row}>
        <Text style={styles.title}>车牌号</Text>
        <Text style={styles.text}>{carId}</Text>
      </View>
      <TouchableOpacityEm
        aria-label="批量维修名称"
        touchable={Boolean(onChooseName)}
        onPress={onChooseName}
        style={styles.row}
      >
        <Text style={styles.title}>批量维修名称</Text>
        <Text style={styles.text}>{batchRepairName || (onChooseName ? '请选择' : '')}</Text>
        {onChooseName ? <Glyph name="right" size={14} color={color.font.textTips} /> : null}
      </TouchableOpacityEm>
      <Text style={styles.caption}>维修内容：</Text>
    </View>
  );
}

export function RepairItemRow({
  detail,
  isDone = false,
  onPress,
}: {
  detail?: string;
  /**
   * Affects the look only; a finished row can still be pressed if `onPress` is given.
   */
  isDone?: boolean;
  onPress?: () => void;
}) {
  // One tint for text and arrow, so the two cannot drift apart.
  const tint = isDone ? DONE_COLOR : color.font.textMain;
  return (
    <TouchableOpacityEm
      aria-label={detail}
      touchable={Boolean(onPress)}
      onPress={onPress}
      style={[styles.row, isDone && styles.done]}
    >
      <Text style={[styles.text, { color: tint }]}>{detail}</Text>
      {onPress ? <Glyph name="right" size={14} color={tint} /> : null}
    </TouchableOpacityEm>
  );
}

/**
 * Both components share `row`. Its height is a minimum, so a long repair text makes the row grow
 * instead of being cut off.
 */
const styles = StyleSheet.create({
  row: {
    minHeight: 56,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 16,
    paddingVertical: 8,
    borderBottomWidth: size.hairlineWidth,
    borderColor: color.border.split,
    backgroundColor: color.background.blockBg,
  },
  done: { backgroundColor: '#eeeeee' },
  title: { width: '30%', fontSize: size.minor, color: color.font.textTips },
  text: { flex: 1, fontSize: size.minor, color: color.font.textMain },
  caption: { padding: 16, fontSize: size.minor, color: color.font.textTips },
});

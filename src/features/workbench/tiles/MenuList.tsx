/*
 * Lays tiles out as rows with an icon, a label, a count where there is one, and an arrow. It knows
 * nothing of routes or permissions: it draws whatever it is given and hands the pressed item back
 * to the caller.
 */
import { StyleSheet, View } from 'react-native';
import { Badge, isCounted } from '@/components/cards/Badge';
import { Icons } from '@/components/Icons';
import { Text } from '@/components/Text';
import { TouchableOpacityEm } from '@/components/TouchableOpacityEm';
import { color, size } from '@/components/theme';
import { grayArrowSvg } from '@/icons/arrows';
import type { GridItem } from './GridItem';

interface Props {
  data: readonly GridItem[];
  /**
   * Without a handler a press does nothing.
   */
  onPress?: (item: GridItem) => void;
}

/** The service user's tiles, one row each. */
export function MenuList({ data, onPress }: Props) {
  // The `url` is the key, so no two tiles of a list may share one. The icon lies outside the touch
  // area and does not react to a press.
  return (
    <View style={styles.list}>
      {data.map((item) => (
        <View key={item.url} style={styles.row}>
          <View style={styles.iconBox}>{item.icon}</View>
          <TouchableOpacityEm aria-label={item.text} onPress={() => onPress?.(item)} style={styles.touchArea}>
            <Text style={styles.text}>{item.text}</Text>
            {isCounted(item.tipNum) ? <Badge number={item.tipNum} style={styles.badge} /> : null}
            <Icons xml={grayArrowSvg} size={15} />
          </TouchableOpacityEm>
        </View>
      ))}
    </View>
  );
}

/**
 * The gap of 1 lets the background through as a divider, and the hidden overflow clips the square
 * rows to the rounded corners.
 */
const styles = StyleSheet.create({
  list: { gap: 1, borderRadius: 10, overflow: 'hidden' },
  row: {
    flexDirection: 'row',
    gap: 20,
    paddingVertical: 22,
    paddingLeft: 11,
    paddingRight: 15,
    backgroundColor: color.background.blockBg,
  },
  iconBox: {
    width: 64,
    height: 64,
    borderRadius: 8,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#F1F1F3',
  },
  touchArea: { flex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  text: { fontSize: size.main, fontWeight: size.midWeight, color: color.label.main },
  badge: { top: 25, right: 20 },
});

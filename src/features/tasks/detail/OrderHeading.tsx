/*
 * Draws the top of an order's detail page: the order number, then the schedule with a status
 * badge, then a round map button for internal orders. The badge sits inside the schedule's row, so
 * an order without a schedule shows no status even when it has one. Pressing the map button only
 * calls `onMap`; the caller holds the drawer's state.
 */
import { StyleSheet, View } from 'react-native';
import { Badge } from '@/components/kit/Badge';
import { Glyph } from '@/components/kit/Glyph';
import { Text } from '@/components/Text';
import { TouchableOpacityEm } from '@/components/TouchableOpacityEm';
import { color, size } from '@/components/theme';
import { isInternalOrder, scheduleOf } from '../rules';
import type { Order } from '../types';

export function OrderHeading({ order, onMap }: { order: Order; onMap: () => void }) {
  const schedule = scheduleOf(order);
  return (
    <View style={styles.heading}>
      <Text style={styles.number}>{`运输凭单号：${order.id ?? ''}`}</Text>
      {schedule ? (
        <View style={styles.row}>
          <Text style={styles.schedule}>{schedule}</Text>
          {order.transportStatus ? <Badge text={order.transportStatus.value} /> : null}
        </View>
      ) : null}
      {isInternalOrder(order) ? (
        <TouchableOpacityEm aria-label="地图" style={styles.mapButton} onPress={onMap}>
          <Glyph name="environment" size={22} color={color.icon.light} />
        </TouchableOpacityEm>
      ) : null}
    </View>
  );
}

/**
 * The button is positioned absolutely and takes no room in the layout, so the right padding keeps
 * text from running under it: 16 margin + 44 button + 8 gap = 68. The minimum height of 48 holds
 * its 2 + 44 when only the number is shown.
 */
const styles = StyleSheet.create({
  heading: { minHeight: 48, gap: 4, paddingLeft: 16, paddingRight: 68, paddingBottom: 6 },
  mapButton: {
    position: 'absolute',
    top: 2,
    right: 16,
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 22,
    backgroundColor: color.font.textWarn,
  },
  number: { fontSize: size.minor, color: color.font.textInBg },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  schedule: { flexShrink: 1, fontSize: size.H3, fontWeight: 'bold', color: color.font.textInBg },
});

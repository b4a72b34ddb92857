/*
 * Draws one bill as a block of the receipt: who refuelled and when, then a label and value per
 * entry of LINES.
 */
import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/Text';
import { color, size } from '@/components/theme';
import { RECEIPT_MARGIN } from './Sawtooth';
import type { Bill } from './types';

/**
 * Label, field of Bill, unit, in display order. The const assertion keeps the field names literal,
 * so bill[field] is type-checked. A cost of 0 still prints as 0元, since only null and undefined
 * become empty text.
 */
const LINES = [
  ['金额', 'cost', '元'],
  ['单价', 'unitPrice', '元/升'],
  ['加油升数', 'number', '升'],
  ['车牌号', 'carId', ''],
  ['发生地点', 'happenPlace', ''],
] as const;

export function DataFlatListItem({ bill }: { bill: Bill }) {
  return (
    <View style={styles.bill}>
      <View style={styles.line}>
        <Text style={styles.operator}>{bill.externalUserName}</Text>
        <Text style={styles.tip}>{bill.happenTime}</Text>
      </View>
      {LINES.map(([label, field, unit]) => (
        <View key={field} style={styles.line}>
          <Text style={styles.tip}>{label}</Text>
          <Text style={styles.value}>{`${bill[field] ?? ''}${unit}`}</Text>
        </View>
      ))}
    </View>
  );
}

/**
 * Shares RECEIPT_MARGIN with the header and the torn edge, so that they line up as one sheet.
 */
const styles = StyleSheet.create({
  bill: { marginHorizontal: RECEIPT_MARGIN, padding: 16, gap: 8, backgroundColor: color.background.blockBg },
  line: { flexDirection: 'row', justifyContent: 'space-between', gap: 16 },
  operator: { flexShrink: 1, fontWeight: size.midWeight },
  tip: { fontSize: size.minor, color: color.font.textTips },
  value: { flex: 1, fontSize: size.minor, textAlign: 'right' },
});

/*
 * Shows the provider's name and totals above the receipt's head, where the filter button and the
 * listed range stand. Everything is read from the serviceBill store, so it needs no props and can
 * be handed to the list as a component. It shares the receipt's drawing with ServiceBillScreen:
 * with no bills the torn edge comes right below the head, otherwise the screen puts it after the
 * last bill.
 */
import { StyleSheet, View } from 'react-native';
import { Glyph } from '@/components/kit/Glyph';
import { Text } from '@/components/Text';
import { TouchableOpacityEm } from '@/components/TouchableOpacityEm';
import { color, fontSize, size } from '@/components/theme';
import { formatTime } from '@/core/helpers/time';
import { useModel } from '@/core/store/hooks';
import { serviceBill } from './model';
import { RECEIPT_MARGIN, Sawtooth } from './Sawtooth';
import type { BillTotals } from './types';

/** The provider's totals, and the head of the receipt. */
export function DataFlatListHeader() {
  // These show times are the range of the last page that loaded, not the one just chosen, so the
  // dates match the bills on display while a new choice loads.
  const { serviceData, serviceBillList, showStartTime, showEndTime } = useModel(serviceBill, (state) => state);
  // Gives, for instance, 2025.01.01-2025.01.15. Before a first page has loaded both times are
  // empty, which is why the text is rendered only when showStartTime is set.
  const range = [showStartTime, showEndTime].map((time) => formatTime(time, 'YYYY.MM.DD')).join('-');

  return (
    <View>
      <Text style={styles.provider}>{serviceData.servicerName}</Text>
      <View style={styles.totals}>
        <Total label="总计加油金额：" value={serviceData.totalCost} unit="元" />
        <Total label="总计加油升数：" value={serviceData.totalNumber} unit="升" />
      </View>
      <View style={styles.head}>
        <TouchableOpacityEm
          aria-label="筛选"
          style={styles.filter}
          onPress={() => serviceBill.update({ showDrawer: true })}
        >
          <Text style={styles.filterLabel}>筛选</Text>
          <Glyph name="caret-down" size={12} color={color.icon.iconMain} />
        </TouchableOpacityEm>
        <Text style={styles.title}>账单明细</Text>
        <Text style={styles.range}>{showStartTime ? range : ''}</Text>
      </View>
      {serviceBillList.length === 0 ? <Sawtooth /> : null}
    </View>
  );
}

/**
 * Null, undefined, empty text and the number 0 all show as "--", which also covers the time before
 * the totals arrive, when serviceData is an empty object. The text "0" is kept.
 */
function Total({ label, value, unit }: { label: string; value: BillTotals['totalCost']; unit: string }) {
  return (
    <View style={styles.total}>
      <Text style={styles.caption}>{label}</Text>
      <Text numberOfLines={1} adjustsFontSizeToFit style={styles.figure}>
        {value || '--'}
      </Text>
      <Text style={[styles.caption, styles.unit]}>{unit}</Text>
    </View>
  );
}

/**
 * The minimum heights of provider and range hold a line's room while their texts are empty, so
 * what is below moves less when the answer arrives. Only the head's top corners are rounded,
 * because the bills continue it downwards.
 */
const styles = StyleSheet.create({
  provider: {
    minHeight: 22,
    marginHorizontal: RECEIPT_MARGIN,
    marginTop: 4,
    fontWeight: 'bold',
    color: color.font.textInBg,
  },
  totals: { margin: RECEIPT_MARGIN, flexDirection: 'row', gap: 12 },
  total: { flex: 1, padding: 12, gap: 4, borderRadius: 8, backgroundColor: 'rgba(255,255,255,0.16)' },
  caption: { fontSize: size.tips, color: color.font.textInBg },
  figure: { fontSize: 24, fontWeight: 'bold', color: color.font.textInBg },
  unit: { textAlign: 'right' },
  head: {
    marginHorizontal: RECEIPT_MARGIN,
    padding: 12,
    alignItems: 'center',
    borderTopLeftRadius: 8,
    borderTopRightRadius: 8,
    backgroundColor: color.background.blockBg,
  },
  filter: { alignSelf: 'flex-end', flexDirection: 'row', alignItems: 'center', gap: 2 },
  filterLabel: { fontSize: size.minor },
  title: { fontSize: fontSize.big, fontWeight: 'bold' },
  range: { minHeight: 18, marginTop: 4, fontSize: size.tips, color: color.font.textTips },
});

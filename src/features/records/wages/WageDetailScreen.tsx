/*
 * Shows one month's pay: the net sum on a blue block, and below it the items that make it up. The
 * route gives the `id`, the look-up reads the detail, and `Salary` is drawn once there is data.
 * Without data the empty component is given the look-up itself, so it can tell how the reading
 * stands.
 */
import { StyleSheet, View } from 'react-native';
import { ListEmptyComponent } from '@/components/list/ListEmptyComponent';
import { ScreenRoot } from '@/components/ScreenRoot';
import { ScrollView } from '@/components/ScrollView';
import { Text } from '@/components/Text';
import { cardSurface, color, flexStyles, size } from '@/components/theme';
import { isPending, useLookUp } from '@/core/hooks/useLookUp';
import type { ScreenProps } from '@/core/navigation/types';
import { selectSalaryDetail } from './api';
import { PAY_BLUE } from './payBlue';
import { compositionRows } from './rules';
import type { SalaryDetail } from './types';

export default function WageDetailScreen({ route }: ScreenProps<'WageDetail'>) {
  const { id } = route.params;
  const reading = useLookUp(selectSalaryDetail, { id });

  // The data is tested first, so `Salary` can count on a detail being there and needs no checks of
  // its own for a missing one.
  return (
    <ScreenRoot noHeader barStyle="light-content" loading={isPending(reading)}>
      {reading.data ? <Salary salary={reading.data} /> : <ListEmptyComponent load={reading} />}
    </ScreenRoot>
  );
}

/**
 * A missing year or month becomes empty text instead of the word "undefined": year 2024 with no
 * month reads "2024年月". The rows come from `compositionRows`, which has already dropped empty and
 * zero items, and their titles double as keys, so two pay items must not share a title.
 */
function Salary({ salary }: { salary: SalaryDetail }) {
  return (
    <ScrollView>
      <View style={styles.top}>
        <View style={styles.monthLine}>
          <Text style={styles.small}>{`${salary.year ?? ''}年${salary.month ?? ''}月`}</Text>
          <Text style={styles.small}>单位：元</Text>
        </View>
        <Text numberOfLines={1} adjustsFontSizeToFit style={styles.netPay}>
          {salary.actSalary}
        </Text>
        <Text style={styles.caption}>实发工资</Text>
        <Text style={styles.notice}>
          本月薪资已正常发放，如有异议请在 10 天内反馈车队长，逾期未反馈则默认当月薪资无误
        </Text>
      </View>
      <View style={styles.composition}>
        <Text role="heading" style={styles.heading}>
          工资构成
        </Text>
        {compositionRows(salary).map(({ title, num }) => (
          <View key={title} style={[styles.row, flexStyles.commonThinBorderTop]}>
            <Text style={styles.label}>{title}</Text>
            <Text style={styles.amount}>{num}</Text>
          </View>
        ))}
      </View>
    </ScrollView>
  );
}

/**
 * `as const` keeps `'center'` a literal type; widened to `string`, it would not be accepted as a
 * `textAlign` once spread into the styles below.
 */
const white = { color: color.font.textInBg, textAlign: 'center' } as const;

/**
 * In `netPay`, `minHeight` equals `lineHeight`, so the block keeps its 72 points when
 * `adjustsFontSizeToFit` shrinks a long sum. `label` and `amount` divide a row three to one.
 */
const styles = StyleSheet.create({
  top: { padding: 16, backgroundColor: PAY_BLUE },
  monthLine: { flexDirection: 'row', justifyContent: 'space-between' },
  small: { ...white, fontSize: size.tips },
  netPay: { ...white, minHeight: 72, marginTop: 12, fontSize: 56, lineHeight: 72 },
  caption: { ...white, fontSize: size.minor },
  // Red on the blue itself could not be read.
  notice: {
    marginTop: 16,
    padding: 8,
    borderRadius: 8,
    textAlign: 'center',
    fontSize: size.tips,
    color: color.font.textEmphasisTips,
    backgroundColor: color.background.blockBg,
  },
  composition: { ...cardSurface, margin: 12, paddingHorizontal: 16 },
  heading: { paddingVertical: 14, fontSize: size.main, fontWeight: size.midWeight },
  row: { paddingVertical: 12, flexDirection: 'row' },
  label: { flex: 3, fontSize: size.minor, color: color.font.textTips },
  amount: { flex: 1, textAlign: 'right', fontSize: size.minor },
});

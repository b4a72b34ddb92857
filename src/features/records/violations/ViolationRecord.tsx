/*
 * Shows one violation as rows of label and value, followed by its photos when it has any. The
 * record goes through `rowsOf`, which fixes the order, wrapping and styling of the rows, and each
 * result is spread onto a list item. Nothing is fetched and no state is kept here, so the view
 * follows from the `record` prop alone.
 */
import { StyleSheet } from 'react-native';
import { ScrollView } from '@/components/ScrollView';
import { color, size } from '@/components/theme';
import { hasContentArray } from '@/core/helpers/values';
import { PhotoStrip } from '@/media/photo/PhotoStrip';
import { TulvList } from './TulvList';
import type { Violation } from './types';

/**
 * `styles` is a const declared further down, which works because this body runs at render, after
 * the module has loaded. Labels must stay unique, since they also serve as React keys.
 */
const rowsOf = (record: Violation) => [
  { label: '车牌号', extra: record.carId, extraTextStyle: styles.plate },
  { label: '违法时间', extra: record.violationTime, extraTextStyle: styles.time },
  { label: '违法行为', extra: record.violations, wrap: true },
  { label: '记分值', extra: record.score },
  { label: '罚款金额', extra: record.fine },
  { label: '违法地点', extra: record.address, wrap: true },
  { label: '违法性质', extra: record.natureType?.value },
  { label: '逾期天数', extra: record.overDays },
  { label: '处理状态', extra: record.handleType?.value },
  { label: '缴费状态', extra: record.fineType?.value },
];

export function ViolationRecord({ record }: { record: Violation }) {
  return (
    <ScrollView>
      <TulvList>
        {rowsOf(record).map(({ label, ...item }) => (
          <TulvList.Item key={label} {...item}>
            {label}
          </TulvList.Item>
        ))}
      </TulvList>
      {hasContentArray(record.documentIds) ? <PhotoStrip fileIds={record.documentIds} style={styles.pictures} /> : null}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  plate: { fontSize: size.H3, fontWeight: 'bold' },
  time: { color: color.font.textTips },
  pictures: { marginVertical: 10, marginHorizontal: 15, gap: 6 },
});

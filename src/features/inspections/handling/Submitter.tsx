/*
 * Draws the closing block of a viewed inspection: who submitted it, who inspected alongside and
 * when it was submitted.
 */
import { StyleSheet, View } from 'react-native';
import { DashLine } from '@/components/cards/DashLine';
import { LabelledValue } from '@/components/list/LabelledValue';
import { Text } from '@/components/Text';
import { fontSize } from '@/components/theme';
import { companionNames } from '../records/rules';
import type { RecordRow } from '../types';

export function Submitter({ record }: { record: RecordRow }) {
  // Each key serves as the visible label and as the React key, so labels must differ. The rows
  // appear in the order written here, as objects keep the insertion order of such keys.
  const rows = { 提交人: record.createName, 同行巡检人: companionNames(record, '、'), 提交时间: record.createTime };
  return (
    <View style={styles.block}>
      <Text style={styles.heading}>巡检</Text>
      <DashLine />
      {Object.entries(rows).map(([label, value]) => (
        <LabelledValue key={label} label={label} value={value} style={styles.row} valueStyle={styles.value} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  block: { marginTop: 12, padding: 12, gap: 12 },
  heading: { fontSize: fontSize.big, fontWeight: 'bold' },
  row: { gap: 16 },
  value: { textAlign: 'right' },
});

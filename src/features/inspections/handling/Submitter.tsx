import { StyleSheet, View } from 'react-native';
import { DashLine } from '@/components/cards/DashLine';
import { Text } from '@/components/Text';
import { color, fontSize, size } from '@/components/theme';
import { companionNames } from '../records/rules';
import type { RecordRow } from '../types';

export function Submitter({ record }: { record: RecordRow }) {
  const rows = { 提交人: record.createName, 同行巡检人: companionNames(record, '、'), 提交时间: record.createTime };
  return (
    <View style={styles.block}>
      <Text style={styles.heading}>巡检</Text>
      <DashLine />
      {Object.entries(rows).map(([label, value]) => (
        <View key={label} style={styles.row}>
          <Text style={styles.label}>{label}</Text>
          <Text style={styles.value}>{value}</Text>
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  block: { marginTop: 12, padding: 12, gap: 12 },
  heading: { fontSize: fontSize.big, fontWeight: 'bold' },
  row: { flexDirection: 'row', gap: 16 },
  label: { fontSize: size.minor, color: color.font.textTips },
  value: { flex: 1, fontSize: size.minor, textAlign: 'right' },
});

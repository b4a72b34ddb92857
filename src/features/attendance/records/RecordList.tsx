/*
 * Shows the attendance records held in the model under the title stored beside them. It fetches
 * nothing: it follows the model's fields and the loading flags of the two effects that read
 * records, and each row gets its wording from `recordTexts`.
 */
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { Text } from '@/components/Text';
import { color, size } from '@/components/theme';
import { useLoading, useModel } from '@/core/store/hooks';
import { driverAttendance } from '../model';
import type { AttendanceRecord } from '../types';
import { recordTexts } from './recordTexts';

/**
 * Draws one record as a title with its note in smaller type, then the time, then the remarks.
 * Empty remarks are left out as a whole, since their padding and background would otherwise show
 * as a blank box.
 */
function RecordRow({ record }: { record: AttendanceRecord }) {
  const { title, titleNote, when, remarks } = recordTexts(record);
  return (
    <View role="listitem" style={styles.row}>
      <Text style={styles.title}>
        {title}
        <Text style={styles.note}>{titleNote}</Text>
      </Text>
      <Text style={styles.note}>{when}</Text>
      {remarks ? <Text style={styles.remarks}>{remarks}</Text> : null}
    </View>
  );
}

export function RecordList() {
  const { recordTitle, applyList, isListLost } = useModel(
    driverAttendance,
    ({ recordTitle, applyList, isListLost }) => ({ recordTitle, applyList, isListLost }),
  );
  // Sick leave is read by an effect of its own, so both are watched. The spinner replaces the
  // whole card, title included, on a reload too.
  const loading = useLoading(driverAttendance, 'getAttendanceApplyList', 'getAttendanceApplySickList');
  if (loading) return <ActivityIndicator aria-label="加载中" size="large" color={color.navy} style={styles.spinner} />;

  // An empty list says that there are no records only if it was not lost; a lost one shows just
  // the title and any rows still held.
  return (
    <View testID="attendance-records" style={styles.card}>
      <Text role="heading" style={styles.heading}>
        {recordTitle}
      </Text>
      {applyList.length === 0 && !isListLost ? <Text style={[styles.row, styles.note]}>暂无记录</Text> : null}
      {applyList.map((record, position) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: records carry no id, and the list is only ever replaced whole
        <RecordRow key={position} record={record} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  spinner: { marginVertical: 30 },
  card: { margin: 14, paddingHorizontal: 16, borderRadius: 4, backgroundColor: color.background.blockBg },
  heading: { paddingVertical: 12, fontSize: size.main, fontWeight: 'bold' },
  row: { gap: 4, paddingVertical: 12, borderTopWidth: size.hairlineWidth, borderTopColor: color.border.split },
  title: { fontSize: size.main, color: color.font.textMain },
  note: { fontSize: size.minor, color: color.font.textTips },
  remarks: {
    padding: 8,
    borderRadius: 4,
    fontSize: 13,
    lineHeight: 20,
    color: color.font.textMain,
    backgroundColor: color.background.pageBg,
  },
});

/*
 * Lists the stop records from the attendance model, one card each with the site name, a time line
 * and a place line. It only reads the store, which useStopAttendance has filled; with an empty
 * list just the heading is left.
 */
import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/Text';
import { cardSurface, color, size } from '@/components/theme';
import { useModel } from '@/core/store/hooks';
import { attendance } from './model';

export function StopClockRecords() {
  const records = useModel(attendance, (state) => state.appOrderRecordVos);
  return (
    <View style={styles.section}>
      <Text role="heading" style={styles.title}>
        打卡记录
      </Text>
      {records.map(({ locationName, information }, position) => {
        // The entries are told apart by position alone, time first and place second. A null list
        // gives two undefined ones, and each line then shrinks to its full-width colon.
        const [time, place] = information ?? [];
        return (
          // biome-ignore lint/suspicious/noArrayIndexKey: records have no id, and a site can come twice
          <View key={position} style={styles.card}>
            <Text style={styles.title}>{locationName}</Text>
            <Text style={styles.line}>{`${time?.remarks ?? ''}：${time?.eventTime ?? ''}`}</Text>
            <Text style={styles.line}>{`${place?.remarks ?? ''}：${place?.locationName ?? ''}`}</Text>
          </View>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  section: { gap: 10, padding: 14 },
  card: { ...cardSurface, gap: 6, padding: 14 },
  title: { fontWeight: size.midWeight },
  line: { fontSize: size.minor, color: color.font.textTips },
});

/*
 * Shows the attendance days of one month as a grid, with a header that opens the month picker. The
 * shown month is local state, while the days live in the shared model: a change of month triggers
 * a read, and the grid draws what the model holds for that month. The picker keeps its own year
 * and month, so only a pressed month reaches this view.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Glyph } from '@/components/kit/Glyph';
import { Touchable } from '@/components/kit/Touchable';
import { ScrollView } from '@/components/ScrollView';
import { Text } from '@/components/Text';
import { color, fontSize, size } from '@/components/theme';
import { useUser } from '@/core/hooks/useUser';
import { useModel } from '@/core/store/hooks';
import { driverAttendance } from '../model';
import { daysOf, thisMonth } from './calendar';
import { MonthYearPicker } from './MonthYearPicker';

/** One month of the driver's attendance, day by day. */
export function StatisticsDrawer({ onClose }: { onClose: () => void }) {
  const [{ year, month }, setShown] = useState(thisMonth);
  const [isPicking, setPicking] = useState(false);
  const user = useUser();
  // These may still be the days of the month shown before. `daysOf` filters them below, so the
  // grid stays empty until the right ones arrive instead of showing old days under a new heading.
  const held = useModel(driverAttendance, (state) => state.curMonthAttendanceDetails);

  // Runs on mount and whenever year or month changes. Picking the month already shown sets equal
  // values, so it starts no new read.
  useEffect(() => {
    void driverAttendance.getStatisticData({ year, month });
  }, [year, month]);

  return (
    <View style={styles.drawer}>
      <Touchable aria-label="返回" style={styles.back} onPress={() => onClose()}>
        <Glyph name="left" size={22} />
      </Touchable>
      <Touchable
        aria-label="选择月份"
        aria-valuetext={`${month}月`}
        style={styles.header}
        onPress={() => setPicking(true)}
      >
        <Text style={styles.month}>{`${month}月`}</Text>
        <Glyph name="caret-down" size={14} />
        <Text style={styles.user}>{[user?.userName, user?.code].filter(Boolean).join(' ')}</Text>
      </Touchable>
      <ScrollView contentContainerStyle={styles.grid}>
        {daysOf({ year, month }, held).map(({ date, number, isToday, driverAttendanceStatus }) => (
          <View key={date} testID={`day-${date}`} style={styles.slot}>
            <View style={[styles.cell, isToday && styles.today]}>
              <Text style={styles.number}>{number}</Text>
              <Text style={styles.status}>{driverAttendanceStatus}</Text>
            </View>
          </View>
        ))}
      </ScrollView>
      <MonthYearPicker
        isShow={isPicking}
        close={() => setPicking(false)}
        onChangeMonth={({ key }, chosenYear) => {
          // Year and month are set together, so one read is made for the pair and none for a mix
          // of old and new.
          setShown({ year: chosenYear, month: key });
          setPicking(false);
        }}
      />
    </View>
  );
}

/**
 * Slots are 16.66% wide, which puts six days in a row, so the columns do not stand for weekdays.
 */
const styles = StyleSheet.create({
  drawer: { flex: 1, paddingHorizontal: 12 },
  back: { alignSelf: 'flex-start' },
  header: { flexDirection: 'row', alignItems: 'center', gap: 4, paddingVertical: 16, paddingHorizontal: 4 },
  month: { fontSize: size.H3, fontWeight: 'bold' },
  user: { flex: 1, textAlign: 'right', fontSize: size.minor, color: color.font.textTips },
  grid: { flexDirection: 'row', flexWrap: 'wrap' },
  slot: { width: '16.66%', padding: 2 },
  cell: {
    height: 68,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: 4,
    borderColor: '#cccccc',
  },
  today: { borderColor: color.theme },
  number: { fontSize: size.main },
  status: {
    position: 'absolute',
    right: 3,
    bottom: 2,
    textAlign: 'right',
    fontSize: fontSize.smaller,
    fontWeight: 'bold',
  },
});

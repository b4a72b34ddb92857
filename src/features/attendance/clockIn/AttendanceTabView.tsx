/*
 * Puts together the clock-in page of one kind: today's time, the driver's status, the button and a
 * line of explanation. Mounting it starts the loading of records and the position check, which
 * write to the driverAttendance model; the view reads the results back from there. Whether the
 * button works is left to canClockIn, and the press and its progress belong to the parent.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Glyph } from '@/components/kit/Glyph';
import { Text } from '@/components/Text';
import { color, fontSize } from '@/components/theme';
import { useModel } from '@/core/store/hooks';
import { steadyNow } from '@/platform/steadyClock';
import { driverAttendance } from '../model';
import { useRecords } from '../records/useRecords';
import { clockStateOf, LOADING_MESSAGE } from '../state';
import type { ClockType } from '../types';
import { AttendanceButton } from './AttendanceButton';
import { CLOCK_KINDS } from './kinds';
import { canClockIn, statusLine } from './rules';
import { usePositionCheck } from './usePositionCheck';

/**
 * The parent keeps the clock-in flow, so a clock-in under way does not depend on this view staying
 * mounted.
 */
export interface ClockViewProps {
  applyType: ClockType;
  onPress: (applyType: ClockType) => void;
  isClockingIn: (applyType: ClockType) => boolean;
}

/**
 * Keyed by the clock's status: 0 is the grey cross, 1 the green tick set after a passed position
 * check.
 */
const RANGE_MARKS = {
  0: { name: 'circle-close', color: '#cccccc' },
  1: { name: 'circle-check', color: '#3a9a1c' },
} as const;

/** The clock-in view of either kind. */
export function AttendanceTabView({ applyType, onPress, isClockingIn }: ClockViewProps) {
  // Passing the function itself makes React read the clock once, at the first render, so later
  // renders do not restart the button's minimum second.
  const [startTime] = useState(steadyNow);
  const clock = useModel(driverAttendance, (state) => clockStateOf(state, applyType));
  const status = useModel(driverAttendance, (state) => state.attendanceStatusEnum);
  useRecords(applyType);
  usePositionCheck(applyType);
  // Null when there is nothing to announce, which leaves the headline out.
  const announcement = statusLine(applyType, status);

  // The mark beside the message is left out while the check runs and once there is a time, because
  // the status then says nothing the driver needs.
  return (
    <View style={styles.view}>
      <View style={styles.headlines}>
        {clock.time ? <Text style={styles.headline}>{clock.time}</Text> : null}
        {announcement ? <Text style={styles.headline}>{announcement}</Text> : null}
      </View>
      <AttendanceButton
        buttonText={CLOCK_KINDS[applyType].buttonText}
        renderStartTime={startTime}
        loading={clock.loading}
        busy={isClockingIn(applyType)}
        disable={!canClockIn(applyType, clock, status)}
        onPress={() => onPress(applyType)}
      />
      <View testID="clock-message" style={styles.line}>
        {clock.time || clock.message === LOADING_MESSAGE ? null : <Glyph size={14} {...RANGE_MARKS[clock.status]} />}
        <Text style={styles.message}>{clock.message}</Text>
      </View>
    </View>
  );
}

/**
 * The minimum heights hold the room for headlines and message, so the button moves less as they
 * come and go.
 */
const styles = StyleSheet.create({
  view: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: 32, padding: 16 },
  headlines: { minHeight: 26, alignItems: 'center', gap: 8 },
  headline: { fontSize: fontSize.big, fontWeight: 'bold' },
  line: { minHeight: 20, maxWidth: '100%', flexDirection: 'row', alignItems: 'center', gap: 4 },
  message: { flexShrink: 1, fontSize: fontSize.small, color: color.font.textTips },
});

/*
 * Shows two tabs for one clock kind, the clock-in first and the make-up application second. Labels
 * and make-up type come from CLOCK_KINDS, and the clock-in props pass through untouched.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Pressable } from '@/components/kit/Pressable';
import { Text } from '@/components/Text';
import { color, size } from '@/components/theme';
import { AttendanceAfterTabView } from '../makeUp/AttendanceAfterTabView';
import { AttendanceTabView, type ClockViewProps } from './AttendanceTabView';
import { CLOCK_KINDS } from './kinds';

/** Switches between a kind's clock-in and its make-up application. */
export function ClockTabView({ applyType, ...clocking }: ClockViewProps) {
  // The make-up form works with its own type, for instance ADD_ATTENDANCE for ATTENDANCE.
  const { subTabs, makeUpType } = CLOCK_KINDS[applyType];
  // An index into subTabs, so the order of the labels must match the views below. Only the chosen
  // view is mounted: coming back to the clock-in starts its position check and minimum second
  // anew.
  const [chosen, setChosen] = useState(0);
  return (
    <>
      <View role="tablist" style={styles.row}>
        {subTabs.map((label, position) => (
          <Pressable
            key={label}
            role="tab"
            aria-label={label}
            aria-selected={position === chosen}
            style={[styles.tab, position === chosen && styles.chosen]}
            onPress={() => setChosen(position)}
          >
            <Text style={styles.label}>{label}</Text>
          </Pressable>
        ))}
      </View>
      {chosen === 0 ? (
        <AttendanceTabView applyType={applyType} {...clocking} />
      ) : (
        <AttendanceAfterTabView applyType={makeUpType} />
      )}
    </>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  tab: { flex: 1, height: 50, alignItems: 'center', justifyContent: 'center', backgroundColor: '#f4f4f4' },
  chosen: { backgroundColor: color.background.blockBg },
  label: { fontSize: size.main },
});

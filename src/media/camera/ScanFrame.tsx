/*
 * Draws the aiming part of a scanner as one row: a shaded side, a clear square with four corner
 * marks, and another shaded side. The sweeping bar is a component of its own, so its looping
 * animation is mounted only while `showScanBar` is true. `SHADE` is exported so that areas outside
 * this row can be given the same darkness.
 */
import type { ReactNode } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { useLoopingProgress } from '@/components/hooks/useLoopingProgress';

const FRAME_SIDE = 230;
export const SHADE = 'rgba(0,0,0,0.45)';

const SWEEP_MS = 2000;
const GREEN = '#22E05A';
const MARK = 3;

const CORNERS = [
  { top: 0, left: 0, borderTopWidth: MARK, borderLeftWidth: MARK },
  { top: 0, right: 0, borderTopWidth: MARK, borderRightWidth: MARK },
  { bottom: 0, left: 0, borderBottomWidth: MARK, borderLeftWidth: MARK },
  { bottom: 0, right: 0, borderBottomWidth: MARK, borderRightWidth: MARK },
];

function ScanBar() {
  // Progress 0, 0.5 and 1 gives offsets 8, 220 and 8, so one loop is a sweep down and a sweep
  // back. Ending where it began keeps the bar from jumping when the loop starts over.
  const translateY = useLoopingProgress(2 * SWEEP_MS).interpolate({
    inputRange: [0, 0.5, 1],
    outputRange: [8, FRAME_SIDE - 10, 8],
  });
  return <Animated.View testID="scan-bar" style={[styles.bar, { transform: [{ translateY }] }]} />;
}

/** The clear square to aim with, between two shaded sides. */
export function ScanFrame({ showScanBar, children }: { showScanBar: boolean; children?: ReactNode }) {
  // The sides share what the square leaves: a row 360 wide gives each 65. The marks and the bar
  // are absolutely placed, so only `children` are centred by the frame.
  return (
    <View style={styles.row}>
      <View style={styles.side} />
      <View style={styles.frame}>
        {CORNERS.map((corner) => (
          <View key={Object.keys(corner).join()} style={[styles.corner, corner]} />
        ))}
        {showScanBar ? <ScanBar /> : null}
        {children}
      </View>
      <View style={styles.side} />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  side: { flex: 1, backgroundColor: SHADE },
  frame: { width: FRAME_SIDE, height: FRAME_SIDE, alignItems: 'center', justifyContent: 'center' },
  corner: { position: 'absolute', width: 24, height: 24, borderColor: GREEN },
  bar: { position: 'absolute', top: 0, left: 10, right: 10, height: 2, borderRadius: 1, backgroundColor: GREEN },
});

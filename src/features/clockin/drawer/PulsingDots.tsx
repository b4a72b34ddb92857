/*
 * Draws four dots in a row that swell and shrink one after another, all driven by one looping
 * progress that each dot reads with its own phase shift.
 */
import { Animated, StyleSheet, View } from 'react-native';
import { useLoopingProgress } from '@/components/hooks/useLoopingProgress';
import { color } from '@/components/theme';

const CYCLE_MS = 1200;
const DELAYS_MS = [0, 150, 300, 450];

export function PulsingDots() {
  const progress = useLoopingProgress(CYCLE_MS);
  return (
    <View style={styles.row}>
      {DELAYS_MS.map((delay) => {
        const start = delay / CYCLE_MS;
        // A delay of 150 gives a start of 0.125 and inputs -0.875, -0.375, 0.125, 0.625 and 1.125.
        // The wave repeats every 1, so the scale is the same at progress 0 and 1 and the loop
        // shows no jump.
        const scale = progress.interpolate({
          inputRange: [-1, -0.5, 0, 0.5, 1].map((phase) => start + phase),
          outputRange: [0.5, 1.2, 0.5, 1.2, 0.5],
        });
        return <Animated.View key={delay} style={[styles.dot, { transform: [{ scale }] }]} />;
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 8 },
  dot: { width: 8, height: 8, borderRadius: 4, backgroundColor: color.font.textInBg },
});

/*
 * Shows the mark, the title and the time of a successful clock-in, and pops the block in from
 * nothing when it mounts.
 */
import { useEffect, useState } from 'react';
import { Animated, StyleSheet } from 'react-native';
import { Icons } from '@/components/Icons';
import { Text } from '@/components/Text';
import { color, size } from '@/components/theme';
import { hasNativeDriver } from '@/platform/nativeDriver';
import { successMark } from './pictures';
import { timeOfDay } from './timeOfDay';
import type { ClockIn } from './useClockIn';

interface Props {
  clockIn: ClockIn;
  /** The scale that the block grows to before it settles. */
  peak?: number;
}

/**
 * An empty `confirmedTime` falls back to `punchTime`, so a time can be shown without a confirmed
 * one.
 */
export function PunchSuccess({ clockIn: { confirmedTime, punchTime }, peak = 1 }: Props) {
  // Created once by the lazy initialiser, so that a re-render does not reset the animation to 0.
  const [scale] = useState(() => new Animated.Value(0));

  useEffect(() => {
    const to = (toValue: number, duration: number) =>
      Animated.timing(scale, { toValue, duration, useNativeDriver: hasNativeDriver });
    // A peak of 1.2 grows the block to 1.2 in 300 ms and shrinks it to 1 in 200 ms. With the
    // default peak the second step changes nothing.
    const pop = Animated.sequence([to(peak, 300), to(1, 200)]);
    pop.start();
    // Runs on removal and before a changed peak starts its own sequence, so two never drive the
    // same value.
    return () => pop.stop();
  }, [scale, peak]);

  return (
    <Animated.View style={[styles.block, { transform: [{ scale }] }]}>
      <Icons xml={successMark} size={96} />
      <Text style={styles.title}>打卡成功</Text>
      <Text style={styles.time}>时间：{timeOfDay(confirmedTime || punchTime)}</Text>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  block: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 10, pointerEvents: 'none' },
  title: { fontSize: size.H3, fontWeight: size.midWeight },
  time: { fontSize: size.minor, color: color.font.textTips },
});

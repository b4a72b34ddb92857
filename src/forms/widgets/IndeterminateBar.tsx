/*
 * Draws a rounded track and slides a runner a third of its width across it in an endless loop.
 */
import { Animated, StyleSheet, View } from 'react-native';
import { useLoopingProgress } from '@/components/hooks/useLoopingProgress';

interface Props {
  width: number;
  height?: number;
  tint?: string;
}

/** A progress bar for work of unknown length. */
export function IndeterminateBar({ width, height = 6, tint = '#fff' }: Props) {
  const runner = width / 3;
  // With a width of 200 the runner is about 67 wide and moves from -67 to 200. It is wholly
  // outside the track at both ends, where `overflow: 'hidden'` clips it, so the restart of the
  // loop is not seen.
  const translateX = useLoopingProgress(1200).interpolate({ inputRange: [0, 1], outputRange: [-runner, width] });

  return (
    <View role="progressbar" style={[styles.track, { width, height }]}>
      <Animated.View style={[styles.runner, { width: runner, backgroundColor: tint, transform: [{ translateX }] }]} />
    </View>
  );
}

const styles = StyleSheet.create({
  track: { borderRadius: 3, overflow: 'hidden', backgroundColor: 'rgba(255,255,255,0.35)' },
  runner: { flex: 1, borderRadius: 3 },
});

/*
 * Draws the round clock-in button and decides which of its faces shows. While positioning it
 * carries a turning ring and cannot be pressed; afterwards it shows the caller's text over the
 * running time, grey if disabled. A clock-in on its way brings the ring back but leaves the button
 * pressable, so the caller has to handle a second press.
 */
import dayjs from 'dayjs';
import { useEffect, useState } from 'react';
import { Animated, StyleSheet } from 'react-native';
import { useLoopingProgress } from '@/components/hooks/useLoopingProgress';
import { Touchable } from '@/components/kit/Touchable';
import { Text } from '@/components/Text';
import { color, size } from '@/components/theme';
import { steadyNow } from '@/platform/steadyClock';
import { CLOCK_BLUE } from './colors';

const MIN_POSITIONING_MS = 1000;
const TURN_MS = 2000;
const DIAMETER = 168;

const timeNow = () => dayjs().format('HH:mm:ss');

function RealtimeSystemTime() {
  const [time, setTime] = useState(timeNow);
  useEffect(() => {
    // Runs on each frame, but the text changes once a second and React skips an update to an equal
    // string.
    let frame = requestAnimationFrame(function tick() {
      setTime(timeNow());
      frame = requestAnimationFrame(tick);
    });
    // The variable holds the latest request, so this stops the loop wherever it stands.
    return () => cancelAnimationFrame(frame);
  }, []);
  return <Text style={styles.time}>{time}</Text>;
}

function TurningRing() {
  // 0deg and 360deg look the same, so the ring does not jump when the progress starts over.
  const rotate = useLoopingProgress(TURN_MS).interpolate({ inputRange: [0, 1], outputRange: ['0deg', '360deg'] });
  return <Animated.View style={[styles.ring, { transform: [{ rotate }] }]} />;
}

/** True for at least a second from `startTime` and until `loading` has first been false; never again afterwards. */
function usePositioning(loading: boolean, startTime?: number) {
  const [hasLoaded, setLoaded] = useState(false);
  const [positioning, setPositioning] = useState(true);
  // Set during render and guarded by hasLoaded, so it happens once; a later loading phase does not
  // undo it.
  if (!loading && !hasLoaded) setLoaded(true);

  useEffect(() => {
    if (!hasLoaded) return;
    // If loading ends 300 ms after the start, 700 ms remain; after 1500 ms the wait is 0. Without
    // a start time the full second begins here.
    const shownFor = startTime === undefined ? 0 : steadyNow() - startTime;
    const timer = setTimeout(() => setPositioning(false), Math.max(0, MIN_POSITIONING_MS - shownFor));
    return () => clearTimeout(timer);
  }, [hasLoaded, startTime]);
  return positioning;
}

interface Props {
  buttonText?: string;
  /**
   * Must be a steadyNow reading, since it is subtracted from one.
   */
  renderStartTime?: number;
  /**
   * Defaults to true, so a caller that leaves it out keeps the button positioning for good.
   */
  loading?: boolean;
  /** A clock-in is on its way. */
  busy?: boolean;
  disable?: boolean;
  onPress?: () => void;
}

export function AttendanceButton({
  buttonText = '出勤打卡',
  renderStartTime,
  loading = true,
  busy = false,
  disable = false,
  onPress,
}: Props) {
  const positioning = usePositioning(loading, renderStartTime);
  const title = positioning ? '定位中' : buttonText;
  return (
    <Touchable
      aria-label={title}
      aria-busy={busy}
      disabled={positioning || disable}
      style={[styles.circle, !positioning && disable && styles.grey]}
      onPress={() => onPress?.()}
    >
      <Text style={styles.title}>{title}</Text>
      {positioning || busy ? <TurningRing /> : <RealtimeSystemTime />}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  circle: {
    width: DIAMETER,
    height: DIAMETER,
    borderRadius: DIAMETER / 2,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    backgroundColor: CLOCK_BLUE,
    boxShadow: '0 0 6px 10px rgba(55,138,247,0.2)',
  },
  grey: { backgroundColor: '#A19EA0' },
  // The gap in the ring is what shows it turning.
  ring: {
    position: 'absolute',
    inset: 8,
    borderRadius: DIAMETER / 2,
    borderWidth: 3,
    borderColor: color.font.textInBg,
    borderTopColor: 'transparent',
    opacity: 0.3,
  },
  title: { fontSize: size.H3, color: color.font.textInBg },
  time: { fontSize: 15, fontVariant: ['tabular-nums'], color: '#F5F5F5' },
});

/*
 * Draws how much of a video has played and turns touches along the bar into times to seek to. A
 * touch is reported as a start, then a time for the first contact and for each move, then a
 * completion. The bar keeps only its measured width: fill and thumb move when the holder passes a
 * new `currentTime`.
 */
import { useRef } from 'react';
import { type GestureResponderEvent, StyleSheet, View, type ViewProps } from 'react-native';
import { Text } from '../Text';
import { clamp, timeLabel } from './playerTime';

interface Props {
  currentTime: number;
  duration: number;
  fullscreen: boolean;
  disableSeek: boolean;
  onSlideStart: () => void;
  onSlideComplete: () => void;
  onSlideCapture: (event: { seekTime: number }) => void;
}

export function ProgressBar({ currentTime, duration, fullscreen, disableSeek, ...slide }: Props) {
  // Starts at 1 so that a touch before the first layout does not divide by zero. A ref is enough,
  // as fill and thumb are placed by percentage.
  const width = useRef(1);
  // A duration of 0 or NaN becomes 1, which keeps the divisions below finite.
  const maximum = duration > 0 ? duration : 1;
  const position = clamp(currentTime, maximum);
  const played = `${(position / maximum) * 100}%` as const;

  // On a bar 200 wide for 100 seconds, a touch at 131 gives 65.5, rounded to 66. Clamping comes
  // after rounding, because 99.6 would otherwise round to 100, past the end.
  function capture({ nativeEvent }: GestureResponderEvent) {
    slide.onSlideCapture({ seekTime: clamp(Math.round((nativeEvent.locationX / width.current) * maximum), maximum) });
  }

  const slider: ViewProps = {
    role: 'slider',
    // Claiming the touch at its start makes a simple tap seek too.
    onStartShouldSetResponder: () => true,
    // Refuses to hand a running drag to a parent that asks for it, such as a scroll view.
    onResponderTerminationRequest: () => false,
    // The start goes out first, so the holder knows of the slide before it gets a time.
    onResponderGrant: (event) => {
      slide.onSlideStart();
      capture(event);
    },
    onResponderMove: capture,
    onResponderRelease: () => slide.onSlideComplete(),
    // The system can still take the touch away. Without this, such a slide would never be reported
    // as ended.
    onResponderTerminate: () => slide.onSlideComplete(),
  };

  return (
    <View style={[styles.bar, !fullscreen && styles.timesAbove]}>
      <View
        accessible
        role="progressbar"
        aria-label="播放进度"
        aria-valuemin={0}
        aria-valuemax={Math.ceil(maximum)}
        aria-valuenow={Math.floor(position)}
        style={styles.touchArea}
        onLayout={(event) => {
          width.current = event.nativeEvent.layout.width || 1;
        }}
        {...(disableSeek ? {} : slider)}
      >
        <View style={styles.track}>
          <View style={[styles.fill, { width: played }]} />
          {disableSeek ? null : <View style={[styles.thumb, { left: played }]} />}
        </View>
      </View>
      <View style={styles.times}>
        <Text style={styles.time}>{timeLabel(position)}</Text>
        <Text style={styles.time}>{timeLabel(duration)}</Text>
      </View>
    </View>
  );
}

const RED = '#F44336';

const styles = StyleSheet.create({
  bar: { paddingHorizontal: 14, paddingBottom: 4 },
  timesAbove: { flexDirection: 'column-reverse' },
  touchArea: { height: 28, justifyContent: 'center' },
  // Touches must land on the touch area itself, since positions are counted from what was touched.
  track: { height: 4, backgroundColor: '#fff', pointerEvents: 'none' },
  fill: { height: 4, backgroundColor: RED },
  thumb: {
    position: 'absolute',
    top: -5,
    width: 14,
    height: 14,
    marginLeft: -7,
    borderRadius: 7,
    backgroundColor: RED,
  },
  times: { flexDirection: 'row', justifyContent: 'space-between' },
  time: { color: '#fff' },
});

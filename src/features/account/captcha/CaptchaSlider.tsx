/*
 * Turns a horizontal drag on a square thumb into a value from 0 to 1. The position belongs to the
 * caller: each move is reported through `onDrag` and shows only when it comes back as `value`.
 */
import { useRef } from 'react';
import { type GestureResponderEvent, StyleSheet, View } from 'react-native';
import { Glyph } from '@/components/kit/Glyph';

export const THUMB_SIZE = 40;

interface Props {
  width: number;
  /** From 0 to 1. */
  value: number;
  /**
   * Also called with 0 when the system takes the gesture away; `onRelease` is not called then.
   */
  onDrag(value: number): void;
  onRelease(value: number): void;
}

export function CaptchaSlider({ width, value, onDrag, onRelease }: Props) {
  // The thumb's left edge can move this far: a width of 300 leaves 260, so a value of 0.5 puts it
  // at 130.
  const travel = width - THUMB_SIZE;
  // A ref, because each drag redraws the component and a plain variable would lose the start of
  // the gesture.
  const origin = useRef(0);
  const valueAt = ({ nativeEvent }: GestureResponderEvent) =>
    Math.min(1, Math.max(0, (nativeEvent.pageX - origin.current) / travel));

  return (
    <View
      accessible
      role="slider"
      aria-label="滑块"
      style={[styles.thumb, { left: value * travel }]}
      onStartShouldSetResponder={() => true}
      onResponderTerminationRequest={() => false}
      onResponderGrant={({ nativeEvent }) => {
        // The page position at which the value would be 0. Grabbed at 100 with value 0, a finger
        // at 230 gives (230 - 100) / 260 = 0.5 for a width of 300.
        origin.current = nativeEvent.pageX - value * travel;
        // Keeps the scroll view around it from taking the gesture on Android.
        return true;
      }}
      onResponderMove={(event) => onDrag(valueAt(event))}
      onResponderRelease={(event) => onRelease(valueAt(event))}
      onResponderTerminate={() => onDrag(0)}
    >
      <Glyph name="right" size={20} color="#fff" />
    </View>
  );
}

const styles = StyleSheet.create({
  thumb: {
    position: 'absolute',
    width: THUMB_SIZE,
    height: THUMB_SIZE,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#2B2F3A',
  },
});

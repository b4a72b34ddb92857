/*
 * Holds the sheet's state and its one animated position, which goes from 0 when open, through
 * `COLLAPSED`, to the window's height when closed. `show` brings the layer up and then moves it;
 * `hide` moves first and takes the layer away on arrival.
 */
import { useEffect, useRef, useState } from 'react';
import { Animated } from 'react-native';
import { windowHeight } from '@/components/dimensions';
import { hasNativeDriver } from '@/platform/nativeDriver';

/** The sheet's position while only its top line shows; 0 is fully open. */
export const COLLAPSED = 400;
const MOVE_MS = 300;
const HIDE_MS = 220;

/** The movement of the in-transit sheet. `onClosed` is called whenever its layer has gone. */
export function useSheet(onClosed: () => void) {
  const [visible, setVisible] = useState(false);
  const [expanded, setExpanded] = useState(true);
  const [position] = useState(() => new Animated.Value(windowHeight));
  const animating = useRef(false);

  useEffect(() => () => position.stopAnimation(), [position]);

  function moveTo(toValue: number, duration: number, onArrival?: () => void) {
    position.stopAnimation();
    animating.current = true;
    // A stopped move reports `finished` as false. Leaving early then means that a hide cut short
    // by `show` does not close the layer.
    Animated.timing(position, { toValue, duration, useNativeDriver: hasNativeDriver }).start(({ finished }) => {
      if (!finished) return;
      animating.current = false;
      onArrival?.();
    });
  }

  function show(open = true) {
    setVisible(true);
    setExpanded(open);
    moveTo(open ? 0 : COLLAPSED, MOVE_MS);
  }

  function closeAtOnce() {
    // Leaves the sheet below the window, where the next `show` starts its slide.
    position.setValue(windowHeight);
    setVisible(false);
    onClosed();
  }

  return {
    visible,
    expanded,
    position,
    show,
    closeAtOnce,
    hide: () => moveTo(windowHeight, HIDE_MS, closeAtOnce),
    toggle() {
      // A press during a move is ignored, so it cannot turn a closing sheet back.
      if (!animating.current) show(!expanded);
    },
  };
}

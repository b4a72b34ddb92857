/*
 * Turns touches into a zoom for the current photo, a position for the row of pages, and calls for
 * taps and page turns. The handlers and animated values are created once; the handlers read the
 * current options through `latest` and keep the running gesture in a ref, so moving a finger
 * causes no render. Grant resets the gesture, move updates it, and release or termination settles
 * the row on a page.
 */
import { useRef, useState } from 'react';
import { Animated, type GestureResponderEvent, PanResponder } from 'react-native';
import { useLatest } from '@/core/hooks/useLatest';
import { followFingers, NO_ZOOM, type Point, pageAfterSwipe } from './zoom';

interface Options {
  frame: { width: number; height: number };
  page: number;
  pageCount: number;
  onPage(page: number): void;
  onTap(): void;
}

const TAP_SLOP = 8;

/** Two fingers zoom; one finger moves an enlarged photo, or else swipes to the next. */
export function useZoomGestures(options: Options) {
  const latest = useLatest(options);
  const gesture = useRef({ zoom: NO_ZOOM, fingers: [] as Point[], isTap: true, isSwipe: true });

  const [controls] = useState(() => {
    const scale = new Animated.Value(1);
    const offset = new Animated.ValueXY();
    /** Where the row of pages stands, in pages. */
    const position = new Animated.Value(options.page);

    function fingersOf({ nativeEvent }: GestureResponderEvent): Point[] {
      const { width, height } = latest.current.frame;
      // Measured from the middle of the frame: in 400 by 800, a touch at (300, 400) becomes (100,
      // 0).
      return nativeEvent.touches.map(({ pageX, pageY }) => ({ x: pageX - width / 2, y: pageY - height / 2 }));
    }

    function settleOn(page: number) {
      latest.current.onPage(page);
      Animated.timing(position, { toValue: page, duration: 180, useNativeDriver: false }).start();
    }

    const { panHandlers } = PanResponder.create({
      onStartShouldSetPanResponder: () => true,
      onPanResponderTerminationRequest: () => false,
      onPanResponderGrant(event) {
        const { zoom } = gesture.current;
        // Zoom carries over between gestures, but a swipe needs scale 1. Pages therefore turn only
        // while unenlarged, and the next photo needs no reset.
        gesture.current = { zoom, fingers: fingersOf(event), isTap: true, isSwipe: zoom.scale === 1 };
      },
      onPanResponderMove(event, { dx, dy }) {
        const { frame, page } = latest.current;
        const now = gesture.current;
        const fingers = fingersOf(event);
        // Neither flag is set back before the next grant, so lifting one finger of a pinch starts
        // no swipe and closes nothing.
        if (fingers.length > 1) now.isSwipe = false;
        if (fingers.length > 1 || Math.hypot(dx, dy) > TAP_SLOP) now.isTap = false;
        // When a finger is added or lifted the centre jumps, so that step only records the new
        // fingers.
        if (fingers.length > 0 && fingers.length === now.fingers.length) {
          now.zoom = followFingers(now.zoom, now.fingers, fingers, frame);
        }
        now.fingers = fingers;
        // Dragging left moves forward: page 1 with dx -100 in a width of 400 stands at 1.25.
        position.setValue(now.isSwipe ? page - dx / frame.width : page);
        scale.setValue(now.zoom.scale);
        offset.setValue(now.zoom);
      },
      onPanResponderRelease(event, { dx }) {
        // A browser would follow the closing tap with a click on whatever lies under the viewer.
        event.preventDefault();
        const { page, pageCount, onTap } = latest.current;
        if (gesture.current.isTap) onTap();
        else settleOn(gesture.current.isSwipe ? pageAfterSwipe(page, pageCount, dx) : page);
      },
      onPanResponderTerminate: () => settleOn(latest.current.page),
    });

    return { panHandlers, position, zoomTransform: [...offset.getTranslateTransform(), { scale }] };
  });

  return controls;
}

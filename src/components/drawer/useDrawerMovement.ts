import { useEffect, useRef, useState } from 'react';
import { Animated } from 'react-native';
import { useEvent } from '@/core/hooks/useEvent';

/** Springs `progress` between 0 (closed) and 1 (open) as `isOpen` changes, and reports the end of each movement. */
export function useDrawerMovement(isOpen: boolean, onEnd: (open: boolean) => void) {
  const [progress] = useState(() => new Animated.Value(0));
  const [inView, setInView] = useState(false);
  const heading = useRef(false);
  const dismissing = useRef(false);
  const wanted = useRef(false);
  const removed = useRef(false);
  const reportEnd = useEvent(onEnd);

  const move = useEvent((open: boolean) => {
    heading.current = open;
    Animated.spring(progress, {
      toValue: open ? 1 : 0,
      speed: 16,
      overshootClamping: true,
      useNativeDriver: true,
    }).start(({ finished }) => {
      if (!open) dismissing.current = false;
      // Reporting a closing that a new opening cut short would close the drawer again.
      if (removed.current || (!open && heading.current)) return;
      reportEnd(open);
      if (finished && !open) setInView(false);
    });
    if (open) setInView(true);
  });

  useEffect(() => {
    removed.current = false;
    return () => {
      removed.current = true;
    };
  }, []);

  useEffect(() => {
    if (wanted.current === isOpen) return;
    wanted.current = isOpen;
    move(isOpen);
  }, [isOpen, move]);

  return {
    progress,
    /** From the start of an opening to the end of the next closing. */
    shown: isOpen || inView,
    /** Slides out although `isOpen` is still set. If the holder leaves it set, the next call asks again. */
    dismiss: () => {
      if (dismissing.current) return;
      dismissing.current = true;
      move(false);
    },
  };
}

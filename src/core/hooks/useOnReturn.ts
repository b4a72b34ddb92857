import { useRef } from 'react';
import { useOnFocus } from './useOnFocus';

/** Runs each time the screen regains the focus after having lost it. */
export function useOnReturn(action: () => unknown) {
  const hasLeft = useRef(false);
  useOnFocus(() => {
    if (hasLeft.current) void action();
    return () => {
      hasLeft.current = true;
    };
  });
}

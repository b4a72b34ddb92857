import { useRef } from 'react';
import { useEvent } from './useEvent';

/** Runs `action` at once, and drops the calls that come within `milliseconds` of that run. */
export function useThrottled<Args extends unknown[]>(action: (...args: Args) => unknown, milliseconds: number) {
  const lastRun = useRef(Number.NEGATIVE_INFINITY);
  return useEvent((...args: Args) => {
    if (Date.now() - lastRun.current < milliseconds) return;
    lastRun.current = Date.now();
    void action(...args);
  });
}

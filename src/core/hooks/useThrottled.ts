import { useRef } from 'react';
import { steadyNow } from '@/platform/steadyClock';
import { useEvent } from './useEvent';

/** Runs `action` at once, and drops the calls that come within `milliseconds` of that run. */
export function useThrottled<Args extends unknown[]>(action: (...args: Args) => unknown, milliseconds: number) {
  const lastRun = useRef(Number.NEGATIVE_INFINITY);
  return useEvent((...args: Args) => {
    if (steadyNow() - lastRun.current < milliseconds) return;
    lastRun.current = steadyNow();
    void action(...args);
  });
}

import { useRef } from 'react';
import { useEvent } from './useEvent';

/** Runs `action` at once, unless the call before came less than `milliseconds` ago. Ignored calls count as calls. */
export function useLeadingDebounce<Args extends unknown[]>(action: (...args: Args) => unknown, milliseconds: number) {
  const lastCall = useRef(Number.NEGATIVE_INFINITY);
  return useEvent((...args: Args) => {
    const quiet = Date.now() - lastCall.current >= milliseconds;
    lastCall.current = Date.now();
    if (quiet) void action(...args);
  });
}

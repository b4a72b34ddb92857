import { useRef } from 'react';
import { useEvent } from './useEvent';

/** Runs `action` at once, unless the call before came less than `milliseconds` ago. Ignored calls count as calls. */
export function useLeadingDebounce(action: () => unknown, milliseconds: number) {
  const lastCall = useRef(Number.NEGATIVE_INFINITY);
  return useEvent(() => {
    const quiet = Date.now() - lastCall.current >= milliseconds;
    lastCall.current = Date.now();
    if (quiet) void action();
  });
}

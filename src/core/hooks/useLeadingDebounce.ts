import { useRef } from 'react';
import { steadyNow } from '@/platform/steadyClock';
import { useEvent } from './useEvent';

/**
 * Runs `action` at once, unless the call before came less than `milliseconds` ago. Ignored calls count as calls; `explain`
 * tells the user of them.
 */
export function useLeadingDebounce<Args extends unknown[]>(
  action: (...args: Args) => unknown,
  milliseconds: number,
  explain?: () => void,
) {
  const lastCall = useRef(Number.NEGATIVE_INFINITY);
  return useEvent((...args: Args) => {
    const quiet = steadyNow() - lastCall.current >= milliseconds;
    lastCall.current = steadyNow();
    if (quiet) void action(...args);
    else explain?.();
  });
}

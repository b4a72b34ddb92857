/*
 * Keeps a component's outstanding timers in one set, which scheduling fills and unmounting
 * cancels.
 */
import { useCallback, useEffect, useRef } from 'react';

/** Gives a `setTimeout` whose steps never run once the component has gone. */
export function useSafeTimeout() {
  const timers = useRef<Set<ReturnType<typeof setTimeout>>>(undefined);

  useEffect(() => {
    const pending = new Set<ReturnType<typeof setTimeout>>();
    timers.current = pending;
    return () => {
      for (const timer of pending) clearTimeout(timer);
      timers.current = undefined;
    };
  }, []);

  return useCallback((step: () => void, delay: number) => {
    // The set exists only between mounting and unmounting, so a call outside that span schedules
    // nothing.
    if (!timers.current) return;
    const timer = setTimeout(() => {
      timers.current?.delete(timer);
      step();
    }, delay);
    timers.current.add(timer);
  }, []);
}

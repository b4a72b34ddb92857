import { useCallback, useInsertionEffect, useRef } from 'react';

/** A function of stable identity that runs the latest `handler`: for timers, listeners and memoised rows. */
export function useEvent<Args extends unknown[], Result>(handler: (...args: Args) => Result) {
  const latest = useRef(handler);
  useInsertionEffect(() => {
    latest.current = handler;
  });
  return useCallback((...args: Args) => latest.current(...args), []);
}

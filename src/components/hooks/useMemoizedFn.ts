import { useCallback, useInsertionEffect, useRef } from 'react';

/** A function that keeps its identity and calls the one given in the latest render. */
export function useMemoizedFn<Args extends unknown[], Result>(fn: (...args: Args) => Result) {
  const latest = useRef(fn);
  // Runs before any other effect of the commit, a child's included.
  useInsertionEffect(() => {
    latest.current = fn;
  });
  return useCallback((...args: Args) => latest.current(...args), []);
}

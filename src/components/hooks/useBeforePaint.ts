import { type DependencyList, useLayoutEffect, useReducer } from 'react';

/**
 * Lets a screen clear what its models hold from an earlier visit before any of it is painted. A layout effect alone
 * does not do: a new component hears of the store's changes only after its first paint, so it is drawn again here.
 */
export function useBeforePaint(write: () => void, dependencies: DependencyList) {
  const [, drawAgain] = useReducer((draws: number) => draws + 1, 0);
  useLayoutEffect(() => {
    write();
    drawAgain();
    // biome-ignore lint/correctness/useExhaustiveDependencies: the caller names them
  }, dependencies);
}

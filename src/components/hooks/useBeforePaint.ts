import { type DependencyList, type EffectCallback, useReducer } from 'react';
import { useLastingLayoutEffect } from '@/core/hooks/lasting';

/**
 * Lets a screen clear what its models hold from an earlier visit before any of it is painted. A layout effect alone
 * does not do: a new component hears of the store's changes only after its first paint, so it is drawn again here.
 * A function that `write` returns runs before the next write, and when the screen is gone.
 */
export function useBeforePaint(write: EffectCallback, dependencies: DependencyList) {
  const [, drawAgain] = useReducer((draws: number) => draws + 1, 0);
  useLastingLayoutEffect(() => {
    drawAgain();
    return write();
  }, dependencies);
}

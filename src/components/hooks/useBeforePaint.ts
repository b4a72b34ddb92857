import { type DependencyList, type EffectCallback, useEffect, useLayoutEffect, useReducer, useRef } from 'react';

/**
 * Lets a screen clear what its models hold from an earlier visit before any of it is painted. `write` runs when the
 * dependencies change; a function that it returns runs before the next write, and when the screen is gone.
 *
 * A layout effect alone does not do. A new component hears of the store's changes only after its first paint, so it is
 * drawn again here. And Android freezes a covered screen, whose layout effects React then ends, and repeats on thawing.
 */
export function useBeforePaint(write: EffectCallback, dependencies: DependencyList) {
  const [, drawAgain] = useReducer((draws: number) => draws + 1, 0);
  const last = useRef<{ dependencies: DependencyList; undo: ReturnType<EffectCallback> }>(undefined);

  useLayoutEffect(() => {
    if (last.current?.dependencies.every((value, index) => Object.is(value, dependencies[index]))) return;
    last.current?.undo?.();
    last.current = { dependencies, undo: write() };
    drawAgain();
  });

  useEffect(
    () => () => {
      last.current?.undo?.();
      last.current = undefined;
    },
    [],
  );
}

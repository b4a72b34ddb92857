import { useEffect, useRef, useState } from 'react';
import { shallowEqual } from 'react-redux';

/**
 * A list whose holder keeps the rows never sees the answer, so it judges a fetch by its result. The returned
 * function runs a fetch and tells whether the rows differ afterwards.
 */
export function useHeldRows(rows: readonly unknown[]) {
  const drawnRows = useRef(rows);
  const awaitingDraw = useRef<(() => void)[]>([]);
  const mounted = useRef(true);
  const [, requestDraw] = useState({});

  useEffect(() => {
    drawnRows.current = rows;
    for (const resolve of awaitingDraw.current.splice(0)) resolve();
  });

  useEffect(() => {
    mounted.current = true;
    return () => {
      mounted.current = false;
      for (const resolve of awaitingDraw.current.splice(0)) resolve();
    };
  }, []);

  return async (fetch: () => unknown) => {
    const before = drawnRows.current;
    await fetch();
    if (!mounted.current) return false;
    // The holder's new rows only arrive with the next drawing.
    await new Promise<void>((resolve) => {
      awaitingDraw.current.push(resolve);
      requestDraw({});
    });
    return !shallowEqual(before, drawnRows.current);
  };
}

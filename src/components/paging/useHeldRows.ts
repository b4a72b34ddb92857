import { useEffect, useRef, useState } from 'react';
import { shallowEqual } from 'react-redux';
import { useMounted } from '@/core/hooks/useMounted';
import { type Answer, isAnswered } from '@/core/http/envelope';
import type { PageOutcome } from '@/core/paging/Pager';

/**
 * A holder that keeps a list's rows may drop an answer, so the list judges an answered fetch by its result. The returned
 * function runs the fetch of a page and tells whether it arrived: page 1 changes the rows, a further page adds to
 * them. A holder whose rows also change otherwise, as by a poll, resolves its fetch to true or false instead.
 */
export function useHeldRows(rows: readonly unknown[]) {
  const drawnRows = useRef(rows);
  const awaitingDraw = useRef<(() => void)[]>([]);
  const mounted = useMounted();
  const [, requestDraw] = useState({});

  useEffect(() => {
    drawnRows.current = rows;
    for (const resolve of awaitingDraw.current.splice(0)) resolve();
  });

  useEffect(() => {
    return () => {
      for (const resolve of awaitingDraw.current.splice(0)) resolve();
    };
  }, []);

  return async (page: number, fetch: () => Promise<Answer | boolean>): Promise<PageOutcome> => {
    const before = drawnRows.current;
    const verdict = await fetch();
    if (!mounted.current) return false;
    // The holder's new rows only arrive with the next drawing.
    await new Promise<void>((resolve) => {
      awaitingDraw.current.push(resolve);
      requestDraw({});
    });
    if (typeof verdict === 'boolean') return verdict;
    if (!isAnswered(verdict)) return 'lost';
    return page === 1 ? !shallowEqual(before, drawnRows.current) : drawnRows.current.length > before.length;
  };
}

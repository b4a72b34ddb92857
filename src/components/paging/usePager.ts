import { useEffect, useRef, useState, useSyncExternalStore } from 'react';
import { isStartedQuietly } from '@/core/async/quietly';
import { useOnShownAgain } from '@/core/navigation/shownAgain';
import { type PageLoad, Pager } from '@/core/paging/Pager';
import { useListEnd } from './useListEnd';

const END_SIGNAL_GAP_MS = 1000;

/** `firstLoad` stands for any time at which no record is known to exist. */
export type LoadState = 'firstLoad' | 'waiting' | 'allLoaded';

interface Held<Row> {
  /** A server that does not page sends them all at once. */
  rows: readonly Row[];
  total: number;
  pageSize: number;
}

function loadStateOf(page: number, { total, pageSize, rows }: Held<unknown>): LoadState {
  if (total === 0) return 'firstLoad';
  return rows.length >= total || page >= Math.ceil(total / pageSize) ? 'allLoaded' : 'waiting';
}

interface PagerOptions<Row> extends Held<Row> {
  restartKey: unknown;
  load: PageLoad;
}

/** Binds a pager to a list's life, its total and its end, and gives the rows to show. */
export function usePager<Row>({ restartKey, load, ...held }: PagerOptions<Row>) {
  const [pager] = useState(() => new Pager());
  const state = useSyncExternalStore(pager.subscribe, pager.getState);
  const lastRestartKey = useRef(restartKey);

  useEffect(() => {
    if (Object.is(lastRestartKey.current, restartKey)) return;
    lastRestartKey.current = restartKey;
    // A holder may also change the key for the list's own refresh, which must run to its end.
    const { refreshing, rereading } = pager.getState();
    if (!refreshing && !rereading) pager.rewind();
  }, [pager, restartKey]);

  const reread = async () => pager.reread(load);
  useOnShownAgain(reread);

  const loadState = loadStateOf(state.page, held);
  const shown = useRef({ rows: held.rows, loadState });
  if (!state.isPartial) shown.current = { rows: held.rows, loadState };
  const end = useListEnd({
    canLoad: loadState === 'waiting' && !state.refreshing && !state.loadingMore && !state.rereading,
    load: () => pager.loadNext(load),
    arrival: state.arrivals,
    gapMs: END_SIGNAL_GAP_MS,
  });

  return {
    ...state,
    ...shown.current,
    end,
    restart: (loadFirst = load) => (isStartedQuietly() ? reread() : pager.restart(loadFirst)),
    pull: () => void pager.restart(load, { sameQuery: true }),
  };
}

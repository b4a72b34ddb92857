import { useEffect, useRef, useState, useSyncExternalStore } from 'react';
import { useOnShownAgain } from '@/core/navigation/shownAgain';
import { type PageLoad, Pager } from '@/core/paging/Pager';
import { useListEnd } from './useListEnd';

const END_SIGNAL_GAP_MS = 1000;

/** `firstLoad` stands for any time at which no record is known to exist. */
export type LoadState = 'firstLoad' | 'waiting' | 'allLoaded';

interface Counts {
  total: number;
  pageSize: number;
  /** The rows held; a server that does not page sends them all at once. */
  loaded: number;
}

function loadStateOf(page: number, { total, pageSize, loaded }: Counts): LoadState {
  if (total === 0) return 'firstLoad';
  return loaded >= total || page >= Math.ceil(total / pageSize) ? 'allLoaded' : 'waiting';
}

interface PagerOptions extends Counts {
  restartKey: unknown;
  load: PageLoad;
}

/** Binds a pager to a list's life, its total and its end. */
export function usePager({ restartKey, load, ...counts }: PagerOptions) {
  const [pager] = useState(() => new Pager());
  const state = useSyncExternalStore(pager.subscribe, pager.getState);
  const lastRestartKey = useRef(restartKey);

  useEffect(() => {
    if (Object.is(lastRestartKey.current, restartKey)) return;
    lastRestartKey.current = restartKey;
    // A holder may also change the key for the list's own refresh, which must run to its end.
    if (!pager.getState().refreshing) pager.rewind();
  }, [pager, restartKey]);

  useOnShownAgain(pager.reread);

  const loadState = loadStateOf(state.page, counts);
  const end = useListEnd({
    canLoad: loadState === 'waiting' && !state.refreshing && !state.loadingMore,
    load: () => pager.loadNext(load),
    arrival: state.arrivals,
    gapMs: END_SIGNAL_GAP_MS,
  });

  return {
    ...state,
    loadState,
    end,
    restart: (loadFirst = load) => pager.restart(loadFirst),
    pull: () => void pager.restart(load, { sameQuery: true }),
  };
}

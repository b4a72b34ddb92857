import { useEffect, useRef, useState, useSyncExternalStore } from 'react';
import { type PageLoad, Pager } from '@/core/paging/Pager';

const END_SIGNAL_GAP_MS = 1000;

/** `firstLoad` stands for any time at which no record is known to exist. */
export type LoadState = 'firstLoad' | 'waiting' | 'allLoaded';

function loadStateOf(page: number, total: number, pageSize: number): LoadState {
  if (total === 0) return 'firstLoad';
  return page >= Math.ceil(total / pageSize) ? 'allLoaded' : 'waiting';
}

interface PagerOptions {
  total: number;
  pageSize: number;
  restartKey: unknown;
}

/** Binds a pager to a list's life, its total and its end-of-list signals. */
export function usePager({ total, pageSize, restartKey }: PagerOptions) {
  const [pager] = useState(() => new Pager());
  const state = useSyncExternalStore(pager.subscribe, pager.getState);
  const lastEndSignal = useRef(Date.now());
  const lastRestartKey = useRef(restartKey);

  useEffect(() => {
    if (Object.is(lastRestartKey.current, restartKey)) return;
    lastRestartKey.current = restartKey;
    // A holder may also change the key for the list's own refresh, which must run to its end.
    if (!pager.getState().refreshing) pager.rewind();
  }, [pager, restartKey]);

  const loadState = loadStateOf(state.page, total, pageSize);

  function reachEnd(load: PageLoad) {
    if (Date.now() - lastEndSignal.current <= END_SIGNAL_GAP_MS) return;
    lastEndSignal.current = Date.now();
    if (loadState === 'waiting') void pager.loadNext(load);
  }

  return { ...state, loadState, reachEnd, restart: (load: PageLoad) => pager.restart(load) };
}

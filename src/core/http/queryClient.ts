import { QueryClient } from '@tanstack/react-query';
import { BusinessError } from './envelope';

const RETRIES = 3;

/** After a time-out the user has waited long enough: three more would keep his screen loading for two minutes. */
const retry = (failures: number, error: Error) =>
  failures < RETRIES && !(error instanceof BusinessError && error.transportFailure === 'timeout');

/** Shared by both root components. A phone has no window focus or online events, so the browser ignores them too. */
export const globalQueryClient = new QueryClient({
  defaultOptions: {
    queries: { retry, refetchOnWindowFocus: false, refetchOnReconnect: false, networkMode: 'always' },
    mutations: { networkMode: 'always' },
  },
});

/** Set once a send has gone unanswered. Until then nothing is read again unasked. */
let mayBeOutdated = false;

/** What the queries hold, and what those that run now will bring, no longer counts as fresh. */
export function outdateQueries() {
  mayBeOutdated = true;
  for (const query of globalQueryClient.getQueryCache().getAll()) {
    const outdate = () => query.invalidate();
    outdate();
    if (query.state.fetchStatus !== 'idle') query.promise?.then(outdate, outdate);
  }
}

/** Reads the outdated queries of the mounted screens again; they keep their data meanwhile. */
export function rereadQueries() {
  if (!mayBeOutdated) return;
  const filters = {
    type: 'active',
    predicate: ({ state }: { state: { isInvalidated: boolean } }) => state.isInvalidated,
  } as const;
  void globalQueryClient.refetchQueries(filters, { cancelRefetch: false });
}

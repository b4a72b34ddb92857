import { type Query, QueryClient, type QueryKey } from '@tanstack/react-query';
import { quietly } from '../async/quietly';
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

/** Until the first of them nothing is read again unasked. */
let outdatings = 0;

/** What the queries hold, and what those that run now will bring, no longer counts as fresh. */
export function outdateQueries() {
  outdatings += 1;
  for (const query of globalQueryClient.getQueryCache().getAll()) {
    const outdate = () => query.invalidate();
    outdate();
    if (query.state.fetchStatus !== 'idle') query.promise?.then(outdate, outdate);
  }
}

const rereading = new Set<Query>();

/**
 * Past the query's own fetch, which would show: it marks the query as fetching, repeats a failed call, and puts the error in
 * the way of what is held.
 */
async function reread(query: Query) {
  const { queryKey, options, state } = query;
  if (typeof options.queryFn !== 'function' || state.fetchStatus !== 'idle' || rereading.has(query)) return;
  rereading.add(query);
  const knownSends = outdatings;
  const context = { client: globalQueryClient, queryKey, meta: options.meta, signal: new AbortController().signal };
  try {
    const data = await options.queryFn(context);
    // Many functions give null for a failure too, which empties nothing that is in view.
    const isNews = data !== null || state.data == null;
    if (!isNews || query.state.dataUpdateCount !== state.dataUpdateCount) return;
    query.setData(data, { manual: true });
    if (outdatings !== knownSends) query.invalidate();
  } catch {
    // It stays outdated, and so is read again at the next return.
  } finally {
    rereading.delete(query);
  }
}

/** Reads a query again that has an answer, without the user noticing. */
export function refreshQuery(queryKey: QueryKey) {
  const query = globalQueryClient.getQueryCache().find({ queryKey });
  if (query?.state.data) void quietly(() => reread(query));
}

/** Reads the outdated queries of the mounted screens again, without the user noticing. */
export function rereadQueries() {
  if (outdatings === 0) return;
  for (const query of globalQueryClient.getQueryCache().findAll({ type: 'active' })) {
    if (query.state.isInvalidated) void quietly(() => reread(query));
  }
}

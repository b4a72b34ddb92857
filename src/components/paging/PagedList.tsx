/*
 * Connects a holder's rows and `onFetch` to the pager and draws the result with `PagedListView`. A
 * load goes through `arrives`, which also follows the rows, and the pager decides which page is
 * asked for. Mounting starts a refresh, and the handle lets a parent start another.
 */
import type { Ref } from 'react';
import { useLastingHandle } from '@/core/hooks/lasting';
import { useEvent } from '@/core/hooks/useEvent';
import type { Answer } from '@/core/http/envelope';
import { useMount } from '../hooks/useMount';
import { PagedListView } from './PagedListView';
import { DEFAULT_PAGE_SIZE, type HeldRows, type PagedListViewProps, type PageQuery } from './types';
import { useHeldRows } from './useHeldRows';
import { usePager } from './usePager';

export interface PagedListHandle<Extra = object> {
  /** Reloads page 1. The keys go with that one load only. */
  executeRefreshAction: (extra?: Extra) => Promise<void>;
}

interface Props<Row, Extra> extends PagedListViewProps<Row>, HeldRows<Row> {
  /** Must resolve, with the answer, only after the page is in `dataSource`. */
  onFetch: (query: Required<PageQuery> & Partial<Extra>) => Promise<Answer | boolean>;
  ref?: Ref<PagedListHandle<Extra>>;
}

/** A paged list whose holder keeps the rows and the total. */
export function PagedList<Row, Extra extends object = object>(props: Props<Row, Extra>) {
  const { dataSource, total, restartKey, onFetch, ref, pageSize = DEFAULT_PAGE_SIZE, ...view } = props;
  const rows = dataSource ?? [];
  const arrives = useHeldRows(rows);

  // The extra keys are spread last, so one named `page` or `pageSize` would override the pager's
  // value.
  const load = useEvent((page: number, extra: Partial<Extra>) =>
    arrives(page, () => onFetch({ page, pageSize, isRefresh: page === 1, ...extra })),
  );
  const pager = usePager({
    total: total ?? 0,
    pageSize,
    rows,
    restartKey,
    // Further pages go without extra keys; a filter that must hold for them belongs in the
    // holder's `onFetch`.
    load: (page) => load(page, {}),
  });
  // Gives `restart` a loader of its own, which carries the keys of this call.
  const refresh = useEvent((extra?: Extra) => pager.restart((page) => load(page, extra ?? {})));

  useLastingHandle(ref, () => ({ executeRefreshAction: refresh }), [refresh]);
  // Loads page 1 even if the holder already has rows.
  useMount(() => void refresh());

  return (
    <PagedListView
      {...view}
      rows={pager.rows}
      pageSize={pageSize}
      loadState={pager.settled ? pager.loadState : 'firstLoad'}
      refreshing={pager.refreshing}
      loadingMore={pager.loadingMore}
      showEmpty={pager.settled}
      failed={pager.failed}
      lost={pager.lost}
      onPull={pager.pull}
      end={pager.end}
    />
  );
}

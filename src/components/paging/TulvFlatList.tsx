import { type Ref, useEffect, useMemo, useRef, useState } from 'react';
import { useLastingHandle } from '@/core/hooks/lasting';
import { useEvent } from '@/core/hooks/useEvent';
import type { Answer } from '@/core/http/envelope';
import { type PageAnswer, readPage } from '@/core/paging/readPage';
import type { PagedListHandle } from './PagedList';
import { PagedListView } from './PagedListView';
import { DEFAULT_PAGE_SIZE, type HeldRows, type PagedListViewProps, type PageQuery } from './types';
import { useHeldRows } from './useHeldRows';
import { usePager } from './usePager';

/** The keys given to `executeRefreshAction` go with every load until its next call. */
export interface TulvFlatListHandle<Row, Extra = object> extends PagedListHandle<Extra> {
  readonly dataSource: readonly Row[];
  readonly total: number;
  /** The last answer to a load of page 1, while there is one. Only an uncontrolled list has it. */
  readonly firstPage: PageAnswer<Row>;
}

interface CommonProps<Row, Extra> extends PagedListViewProps<Row>, HeldRows<Row> {
  /** Turns the rows that an uncontrolled list holds into the rows it shows. */
  formatDataSource?: (rows: Row[]) => Row[];
  /** Takes the place of the list's own answer to a pull. */
  onRefresh?: () => void;
  /** False holds the first load back until it turns true or the handle asks. */
  mountLimitFetch?: boolean;
  ref?: Ref<TulvFlatListHandle<Row, Extra>>;
}

type Props<Row, Extra> = CommonProps<Row, Extra> &
  (
    | { uncontrolled?: false; onFetch: (query: PageQuery & Partial<Extra>) => Promise<Answer | boolean> }
    | { uncontrolled: true; onFetch: (query: PageQuery & Partial<Extra>) => Promise<PageAnswer<Row>> }
  );

/** A paged list that shows its holder's rows or, when `uncontrolled`, keeps the rows that its fetch answers. */
export function TulvFlatList<Row, Extra extends object = object>(props: Props<Row, Extra>) {
  const { uncontrolled, formatDataSource, restartKey, mountLimitFetch = true, pageSize = DEFAULT_PAGE_SIZE } = props;
  const [own, setOwn] = useState<{ rows: Row[]; total: number }>({ rows: [], total: 0 });
  const ownRows = useMemo(() => formatDataSource?.(own.rows) ?? own.rows, [formatDataSource, own.rows]);
  const rows = uncontrolled ? ownRows : (props.dataSource ?? []);
  const total = uncontrolled ? own.total : (props.total ?? 0);

  const arrives = useHeldRows(rows);
  const extraKeys = useRef<Partial<Extra>>({});
  const firstPage = useRef<PageAnswer<Row>>(undefined);

  async function fetchOwn(page: number) {
    if (!props.uncontrolled) return props.onFetch({ page, pageSize, isRefresh: page === 1, ...extraKeys.current });
    if (page === 1) firstPage.current = undefined;
    const answer = await props.onFetch({ page, pageSize, ...extraKeys.current });
    if (page === 1) firstPage.current = answer;
    const arrived = readPage(answer);
    if (arrived) setOwn((held) => (page === 1 ? arrived : { ...arrived, rows: [...held.rows, ...arrived.rows] }));
    return arrived ? true : answer;
  }
  const load = useEvent((page: number) => arrives(page, () => fetchOwn(page)));
  const pager = usePager({ rows, total, pageSize, restartKey, load });
  const refresh = useEvent(() => pager.restart());

  // A total that the holder still has from an earlier visit must not keep the first display from loading.
  const knowsRecords = useRef(false);
  useEffect(() => {
    if (mountLimitFetch && !knowsRecords.current) void refresh();
  }, [mountLimitFetch, refresh]);
  useEffect(() => {
    if (total !== 0) knowsRecords.current = true;
  }, [total]);

  // Row renderers read the handle while the list draws, so it answers with the rows being drawn.
  const shown = useRef({ rows: pager.rows, total });
  shown.current = { rows: pager.rows, total };
  useLastingHandle(
    props.ref,
    () => ({
      executeRefreshAction(extra) {
        extraKeys.current = extra ?? {};
        return refresh();
      },
      get dataSource() {
        return shown.current.rows;
      },
      get total() {
        return shown.current.total;
      },
      get firstPage() {
        return firstPage.current;
      },
    }),
    [refresh],
  );

  return (
    <PagedListView
      renderItem={props.renderItem}
      keyExtractor={props.keyExtractor}
      emptyView={props.emptyView}
      ListHeaderComponent={props.ListHeaderComponent}
      ItemSeparatorComponent={props.ItemSeparatorComponent}
      style={props.style}
      rows={pager.rows}
      pageSize={pageSize}
      loadState={pager.loadState}
      refreshing={pager.refreshing}
      loadingMore={pager.loadingMore}
      showEmpty={!pager.refreshing}
      failed={pager.failed}
      lost={pager.lost}
      onPull={props.onRefresh ?? pager.pull}
      end={pager.end}
    />
  );
}

/*
 * Provides the paged order list that both task tabs and the finished screen share. OrderList holds
 * no data itself: rows, paging state and loader come from the caller, and the same loader serves
 * refresh, next page and retry. FinishedList ties it to the finishTask model.
 */
import type { ReactElement } from 'react';
import { List } from '@/components/list/List';
import { ListEmptyComponent } from '@/components/list/ListEmptyComponent';
import { LoadingFooter } from '@/components/list/LoadingFooter';
import { useListEnd } from '@/components/paging/useListEnd';
import { lostIf } from '@/core/hooks/useLookUp';
import { canLoadMore, type PagingFields } from '@/core/paging/selectPage';
import { useLoading, useModel } from '@/core/store/hooks';
import { finishTask, ORDER_PAGE_SIZE } from '../model';
import type { OrderListRow } from '../types';

type RenderCard = (order: OrderListRow, index: number) => ReactElement;

interface Props {
  list: PagingFields & { listData: OrderListRow[] };
  busy: boolean;
  /**
   * Ongoingtask passes its busy flag here too, while FinishedList passes the model's own
   * isRefreshing.
   */
  refreshing: boolean;
  threshold: number;
  load: (page: number) => unknown;
  renderCard: RenderCard;
  /** Takes the place of the empty list's text. */
  whenEmpty?: ReactElement;
}

export function OrderList({ list, busy, refreshing, threshold, load, renderCard, whenEmpty }: Props) {
  const hasRows = list.listData.length > 0;
  const end = useListEnd({
    canLoad: !busy && canLoadMore(list),
    // The stored page number is requested as it stands, with nothing added, so moving it on is up
    // to the model.
    load: () => load(list.page),
    arrival: list.listData,
    threshold,
  });
  // A pull to refresh during a running load is ignored. For an empty list, whenEmpty wins unless
  // the reading failed; then the standard text comes with a way to load page one again.
  return (
    <List
      data={list.listData}
      keyExtractor={({ id }) => String(id)}
      renderItem={({ item, index }) => renderCard(item, index)}
      refreshing={refreshing}
      onRefresh={() => busy || load(1)}
      {...end}
      ListEmptyComponent={
        (!list.isListLost && whenEmpty) || (
          <ListEmptyComponent isRefreshing={refreshing} load={lostIf(list.isListLost, () => load(1))} />
        )
      }
      ListFooterComponent={<LoadingFooter showFootType={list.showFoot} isHasList={hasRows} />}
    />
  );
}

/**
 * Shared with the screens that read the list again, so they use the same page size as the list
 * itself.
 */
export const loadFinishedPage = (page: number) => finishTask.selectCarryOutOrder({ page, pageSize: ORDER_PAGE_SIZE });

export function FinishedList({ renderCard }: { renderCard: RenderCard }) {
  const list = useModel(finishTask, (state) => state);
  const busy = useLoading(finishTask, 'selectCarryOutOrder');
  return (
    <OrderList
      list={list}
      busy={busy}
      refreshing={list.isRefreshing}
      threshold={0.1}
      load={loadFinishedPage}
      renderCard={renderCard}
    />
  );
}

/*
 * Draws a paged list of inventory tasks from the state that useTaskList returns, and leaves the
 * look of each row to the caller's renderCard. Pulling down calls refresh, reaching the end goes
 * through useListEnd to loadMore, and the footer tells the reader how far the paging has come.
 */
import type { ReactElement } from 'react';
import { StyleSheet } from 'react-native';
import { List } from '@/components/list/List';
import { ListEmptyComponent } from '@/components/list/ListEmptyComponent';
import { LoadingFooter, NoMoreData } from '@/components/list/LoadingFooter';
import { useListEnd } from '@/components/paging/useListEnd';
import { ShowFoot } from '@/core/paging/selectPage';
import type { InventoryTask } from '../types';
import type { TaskListState } from './useTaskList';

interface Props {
  list: TaskListState;
  renderCard(task: InventoryTask): ReactElement;
}

/**
 * With 25 rows in pages of 10, pageCount is 3: pages 1 and 2 show the loading footer and page 3
 * ends in NoMoreData. An empty list has pageCount 0 while page is 1, so it gets no footer.
 */
function Footer({ page, pageCount, loading }: TaskListState) {
  if (pageCount > page) return <LoadingFooter showFootType={ShowFoot.loadingMore} />;
  // The spinner's place is kept while the last page loads, or that page would be asked for again as soon as it fails.
  if (loading && page > 1) return <LoadingFooter showFootType={ShowFoot.idle} />;
  return !loading && pageCount === page ? <NoMoreData /> : null;
}

export function TaskList({ list, renderCard }: Props) {
  // canLoad is false during a load, because loadMore raises page before its rows have arrived.
  const end = useListEnd({
    canLoad: !list.loading && list.page < list.pageCount,
    load: list.loadMore,
    arrival: list.dataSource,
  });
  return (
    <List
      data={list.dataSource}
      renderItem={({ item }) => renderCard(item)}
      keyExtractor={({ id }) => String(id)}
      refreshing={list.loading}
      onRefresh={list.refresh}
      {...end}
      ListEmptyComponent={<ListEmptyComponent isRefreshing={list.loading} load={list.listLoad} />}
      ListFooterComponent={<Footer {...list} />}
      contentContainerStyle={styles.content}
    />
  );
}

const styles = StyleSheet.create({ content: { paddingBottom: 12 } });

import type { ReactElement } from 'react';
import { StyleSheet } from 'react-native';
import { List } from '@/components/list/List';
import { ListEmptyComponent } from '@/components/list/ListEmptyComponent';
import { LoadingFooter, NoMoreData } from '@/components/list/LoadingFooter';
import { ShowFoot } from '@/core/paging/selectPage';
import type { InventoryTask } from '../types';
import type { TaskListState } from './useTaskList';

interface Props {
  list: TaskListState;
  renderCard(task: InventoryTask): ReactElement;
}

function Footer({ page, pageCount, loading }: TaskListState) {
  if (pageCount > page) return <LoadingFooter showFootType={ShowFoot.loadingMore} />;
  // The spinner's place is kept while the last page loads, or that page would be asked for again as soon as it fails.
  if (loading && page > 1) return <LoadingFooter showFootType={ShowFoot.idle} />;
  return !loading && pageCount === page ? <NoMoreData /> : null;
}

export function TaskList({ list, renderCard }: Props) {
  return (
    <List
      data={list.dataSource}
      renderItem={({ item }) => renderCard(item)}
      keyExtractor={({ id }) => String(id)}
      refreshing={list.loading}
      onRefresh={list.refresh}
      onEndReached={list.loadMore}
      onEndReachedThreshold={0.1}
      ListEmptyComponent={<ListEmptyComponent isRefreshing={list.loading} />}
      ListFooterComponent={<Footer {...list} />}
      contentContainerStyle={styles.content}
    />
  );
}

const styles = StyleSheet.create({ content: { paddingBottom: 12 } });

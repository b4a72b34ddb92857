import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { ListEmptyComponent } from '../list/ListEmptyComponent';
import { NoMoreData } from '../list/LoadingFooter';
import { VirtualList } from '../list/VirtualList';
import type { PagedListViewProps } from './types';
import type { LoadState } from './usePager';

interface Props<Row> extends PagedListViewProps<Row> {
  rows: readonly Row[];
  loadState: LoadState;
  refreshing: boolean;
  loadingMore: boolean;
  showEmpty: boolean;
  onPull: () => void;
  onEndReached: () => void;
}

const defaultEmptyView = () => <ListEmptyComponent />;

function Footer({ loadState, loadingMore }: { loadState: LoadState; loadingMore: boolean }) {
  if (loadState === 'waiting') {
    return <ActivityIndicator size="large" color="#000" aria-label="加载更多" style={styles.spinner} />;
  }
  return loadState === 'allLoaded' && !loadingMore ? <NoMoreData /> : null;
}

export function PagedListView<Row>({ emptyView = defaultEmptyView, keyExtractor, rows, ...props }: Props<Row>) {
  return (
    <VirtualList
      data={rows}
      extraData={rows}
      renderItem={props.renderItem}
      keyExtractor={(row, index) => String(keyExtractor(row, index) ?? index)}
      initialNumToRender={props.pageSize}
      refreshing={props.refreshing}
      onRefresh={() => {
        if (!props.loadingMore) props.onPull();
      }}
      onEndReached={props.onEndReached}
      onEndReachedThreshold={0.1}
      ListHeaderComponent={props.ListHeaderComponent}
      ItemSeparatorComponent={props.ItemSeparatorComponent}
      ListEmptyComponent={props.showEmpty && rows.length === 0 && emptyView ? <View>{emptyView()}</View> : null}
      ListFooterComponent={<Footer loadState={props.loadState} loadingMore={props.loadingMore} />}
      style={props.style}
    />
  );
}

const styles = StyleSheet.create({
  spinner: { marginVertical: 10 },
});

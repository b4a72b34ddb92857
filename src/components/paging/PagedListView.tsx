/*
 * Draws the rows and paging state that `PagedList` and `TulvFlatList` work out, and keeps no state
 * itself. Pulls go back through `onPull`, and the props in `end` are spread on the list. The
 * footer follows the load state, while the empty view depends on whether the last load was lost.
 */
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { lostIf } from '@/core/hooks/useLookUp';
import { ListEmptyComponent } from '../list/ListEmptyComponent';
import { NoMoreData } from '../list/LoadingFooter';
import { VirtualList } from '../list/VirtualList';
import type { PagedListViewProps } from './types';
import type { ListEnd } from './useListEnd';
import type { LoadState } from './usePager';

interface FooterProps {
  loadState: LoadState;
  loadingMore: boolean;
  failed: boolean;
}

interface Props<Row> extends PagedListViewProps<Row>, FooterProps {
  rows: readonly Row[];
  refreshing: boolean;
  showEmpty: boolean;
  lost: boolean;
  onPull: () => void;
  end: ListEnd;
}

const defaultEmptyView = () => <ListEmptyComponent />;

function Footer({ loadState, loadingMore, failed }: FooterProps) {
  if (loadState === 'waiting') {
    // A stopped spinner keeps its room: a list whose length changes signals its end again.
    return (
      <ActivityIndicator animating={!failed} size="large" color="#000" aria-label="加载更多" style={styles.spinner} />
    );
  }
  // While a further page is still running, the list does not yet claim that there is no more data.
  return loadState === 'allLoaded' && !loadingMore ? <NoMoreData /> : null;
}

export function PagedListView<Row>({ emptyView = defaultEmptyView, keyExtractor, rows, ...props }: Props<Row>) {
  // After a lost load the holder's `emptyView` is passed over, since nobody knows whether the list
  // is empty; the view shown instead gets `onPull` for another try.
  const whenEmpty = props.lost ? () => <ListEmptyComponent load={lostIf(true, props.onPull)} /> : emptyView;
  return (
    <VirtualList
      data={rows}
      extraData={rows}
      renderItem={props.renderItem}
      keyExtractor={(row, index) => String(keyExtractor(row, index) ?? index)}
      initialNumToRender={props.pageSize}
      refreshing={props.refreshing}
      onRefresh={() => {
        // A pull during the load of a further page is dropped, not queued.
        if (!props.loadingMore) props.onPull();
      }}
      {...props.end}
      ListHeaderComponent={props.ListHeaderComponent}
      ItemSeparatorComponent={props.ItemSeparatorComponent}
      ListEmptyComponent={props.showEmpty && rows.length === 0 && whenEmpty ? <View>{whenEmpty()}</View> : null}
      ListFooterComponent={<Footer loadState={props.loadState} loadingMore={props.loadingMore} failed={props.failed} />}
      style={props.style}
    />
  );
}

const styles = StyleSheet.create({
  spinner: { marginVertical: 10 },
});

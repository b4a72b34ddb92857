/*
 * Shows the bind records held in the trailer model, ten to a page. Page 1 is read on mount and
 * again when the driver pulls the list down; reaching the end asks for the page number the model
 * holds. The model also supplies the flags for the footer, the empty state and a lost list.
 */
import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { AboveBar } from '@/components/kit/AboveBar';
import { List } from '@/components/list/List';
import { ListEmptyComponent } from '@/components/list/ListEmptyComponent';
import { LoadingFooter } from '@/components/list/LoadingFooter';
import { useListEnd } from '@/components/paging/useListEnd';
import { color } from '@/components/theme';
import { lostIf } from '@/core/hooks/useLookUp';
import { canLoadMore } from '@/core/paging/selectPage';
import { useReadAgain } from '@/core/send/useReadAgain';
import { useLoading, useModel } from '@/core/store/hooks';
import { trailer } from '@/features/trailers/binding/model';
import { BindRecordCard } from './BindRecordCard';

const load = (page: number) => trailer.selectPageList({ page, pageSize: 10 });

/** The driver's bind and unbind records. */
export default function TrailerScreen() {
  const list = useModel(trailer, (state) => state);
  const loading = useLoading(trailer, 'selectPageList');
  // The end of the list loads nothing while a page is under way, since the same page could
  // otherwise be asked for twice.
  const end = useListEnd({
    canLoad: !loading && canLoadMore(list),
    load: () => load(list.page),
    arrival: list.listData,
  });

  // The effect below depends on this function, so a changed identity would run its cleanup and
  // read page 1 again. The pull to refresh uses it too, but is ignored during a load.
  const reload = useReadAgain(() => load(1));
  useEffect(() => {
    void reload();
    return () => trailer.resetState('page', 'showFoot', 'total');
  }, [reload]);

  return (
    <AboveBar style={styles.page}>
      <List
        data={list.listData}
        keyExtractor={({ id }) => String(id)}
        renderItem={({ item }) => <BindRecordCard record={item} />}
        refreshing={list.isRefreshing}
        onRefresh={() => loading || reload()}
        {...end}
        ListEmptyComponent={
          <ListEmptyComponent isRefreshing={list.isRefreshing} load={lostIf(list.isListLost, () => load(1))} />
        }
        ListFooterComponent={<LoadingFooter showFootType={list.showFoot} isHasList={list.listData.length > 0} />}
      />
    </AboveBar>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: color.background.pageBg } });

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
import { useLoading, useModel } from '@/core/store/hooks';
import { trailer } from '@/features/trailers/binding/model';
import { BindRecordCard } from './BindRecordCard';

const load = (page: number) => void trailer.selectPageList({ page, pageSize: 10 });

/** The driver's bind and unbind records. */
export default function TrailerScreen() {
  const list = useModel(trailer, (state) => state);
  const loading = useLoading(trailer, 'selectPageList');
  const end = useListEnd({
    canLoad: !loading && canLoadMore(list),
    load: () => load(list.page),
    arrival: list.listData,
  });

  useEffect(() => {
    load(1);
    return () => trailer.resetState('page', 'showFoot', 'total');
  }, []);

  return (
    <AboveBar style={styles.page}>
      <List
        data={list.listData}
        keyExtractor={({ id }) => String(id)}
        renderItem={({ item }) => <BindRecordCard record={item} />}
        refreshing={list.isRefreshing}
        onRefresh={() => loading || load(1)}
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

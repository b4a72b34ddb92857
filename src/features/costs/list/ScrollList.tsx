/*
 * Shows a paged list whose rows, page and loading state live in the cost model, not in the
 * component. Mounting reads page 1, reaching the end reads on, and unmounting closes the list in
 * the model. Drivers and service staff use different requests, but both answers arrive through the
 * same model fields. The kind built here goes down to each card, so the card follows the same
 * rules as the request.
 */
import { useEffect } from 'react';
import { View } from 'react-native';
import { List } from '@/components/list/List';
import { ListEmptyComponent } from '@/components/list/ListEmptyComponent';
import { LoadingFooter } from '@/components/list/LoadingFooter';
import { useListEnd } from '@/components/paging/useListEnd';
import { common } from '@/components/theme';
import { lostIf } from '@/core/hooks/useLookUp';
import { users } from '@/core/models/users';
import { canLoadMore } from '@/core/paging/selectPage';
import { useReadAgain } from '@/core/send/useReadAgain';
import { useLoading, useModel } from '@/core/store/hooks';
import { costApply, FIRST_PAGE } from '../report/model';
import { CostCard } from './CostCard';
import { CostFilter } from './CostFilter';
import { loadServiceList } from './listState';
import type { ListKind } from './rules';

interface Props {
  sign: ListKind['sign'];
  whetherSupplement?: boolean;
  /** The reports whose photos must be replaced. */
  allowModifyPicture?: boolean;
  /** Has a filter panel, which the host opens by setting `filterVisible`. */
  needFilter?: boolean;
}

/** The paged list of cost records. Its rows are the model's, so only one may be mounted at a time. */
export function ScrollList({ sign, whetherSupplement = false, allowModifyPicture = false, needFilter = false }: Props) {
  const isDriver = useModel(users, (state) => state.identity === 'driver');
  const list = useModel(costApply, ({ costList, isRefreshing, isListLost, showFoot, page }) => ({
    costList,
    isListLost,
    isRefreshing,
    showFoot,
    page,
  }));
  const isBusy = useLoading(costApply, 'selectServiceCarCostApplyAppList');
  const kind = { sign, isDriver, whetherSupplement, allowModifyPicture };
  const hasRows = list.costList.length > 0;

  function fetchPage(page: number): Promise<unknown> {
    // Read from the store at the time of the call, not at drawing, so a reload right after a new
    // filter choice already uses it.
    const filter = needFilter ? costApply.getState().queryData : {};
    // The order of the spreads matters: paging values override anything of the same name in the
    // filter, and page overrides the first page's number.
    if (isDriver) return costApply.selectDriverCarCostApplyAppList({ ...filter, ...FIRST_PAGE, page, sign });
    return loadServiceList(kind, page);
  }
  const reload = useReadAgain(() => fetchPage(1));

  useEffect(() => {
    void reload();
    // Closing on unmount matters because the next list to mount uses the same model fields.
    return () => void costApply.closeList();
  }, [reload]);

  const end = useListEnd({
    canLoad: hasRows && canLoadMore(list) && !isBusy,
    // The model's page is passed on without adding one, so it has to be the number of the page to
    // load next.
    load: () => fetchPage(list.page),
    arrival: list.costList,
  });

  return (
    <View style={common.flex1}>
      <List
        data={list.costList}
        keyExtractor={({ id }) => String(id)}
        renderItem={({ item, index }) => <CostCard row={item} index={index} kind={kind} />}
        refreshing={list.isRefreshing}
        onRefresh={() => {
          // Pulling down during a load starts no second request.
          if (!isBusy) void reload();
        }}
        {...end}
        ListEmptyComponent={
          <ListEmptyComponent isRefreshing={list.isRefreshing} load={lostIf(list.isListLost, reload)} />
        }
        ListFooterComponent={<LoadingFooter showFootType={list.showFoot} isHasList={hasRows} />}
      />
      {needFilter ? <CostFilter onQuery={reload} /> : null}
    </View>
  );
}

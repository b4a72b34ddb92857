/*
 * Lists the driver's months of pay and leads from each to its detail or to the card drawer. Rows,
 * loss and footer state come from the `wage` model, which is read on mounting, on pulling down and
 * through the list's end handler. The drawer sits beside the list and reads the same model, so a
 * row opens it by writing to the store.
 */
import { useEffect } from 'react';
import { useListEnd } from '@/components/paging/useListEnd';
import { ScreenRoot } from '@/components/ScreenRoot';
import { lostIf } from '@/core/hooks/useLookUp';
import type { ScreenProps } from '@/core/navigation/types';
import { ShowFoot } from '@/core/paging/selectPage';
import { useReadAgain } from '@/core/send/useReadAgain';
import { useModel, useOwnLoading } from '@/core/store/hooks';
import { List, ListEmptyComponent, LoadingFooter } from '@/newcomponents';
import { ChangeCardDrawer } from './ChangeCardDrawer';
import { wage } from './model';
import { canChangeCard, payNoticeText, payStatusText } from './rules';
import type { PayRecord } from './types';

export default function WageScreen({ navigation }: ScreenProps<'Wage'>) {
  const listData = useModel(wage, (state) => state.listData);
  const isListLost = useModel(wage, (state) => state.isListLost);
  const showFoot = useModel(wage, (state) => state.showFoot);
  const loading = useOwnLoading(wage, 'fetchList');
  const reload = useReadAgain(wage.fetchList);
  // Loading from the end needs rows on screen, an idle footer and no reading under way, so an
  // empty list does not set it off.
  const end = useListEnd({
    canLoad: listData.length > 0 && showFoot === ShowFoot.idle && !loading,
    load: reload,
    // The list has one page, so its arrival leaves nothing to ask for.
    arrival: showFoot,
  });

  // The model outlives this screen, so the cleanup shuts the drawer and drops the chosen month;
  // otherwise a return would find it still open. The cleanup also runs whenever `reload` changes
  // identity, which would close a drawer in use.
  useEffect(() => {
    void reload();
    return () => wage.update({ showFoot: ShowFoot.idle, drawVisible: false, cardInfo: {} });
  }, [reload]);

  const renderMonth = ({ item }: { item: PayRecord }) => (
    <List.Item
      title={`${item.year ?? ''}年${item.month ?? ''}月实发工资`}
      noticeTitle={payStatusText(item)}
      noticeDesc={payNoticeText(item)}
      descData={[
        { label: '到账银行: ', value: item.bankName?.value },
        { label: '卡号: ', value: item.bankAccount },
      ]}
      btns={[
        {
          label: '更换工资卡',
          hide: !canChangeCard(item),
          // Both fields go in one update, so the drawer opens with its month already set.
          onPress: () => wage.update({ drawVisible: true, cardInfo: item }),
        },
        { label: '查看工资明细', onPress: () => navigation.push('WageDetail', { id: item.id }) },
      ]}
    />
  );

  return (
    <ScreenRoot noHeader>
      <List
        data={listData}
        keyExtractor={({ id }) => String(id)}
        renderItem={renderMonth}
        refreshing={loading}
        onRefresh={reload}
        {...end}
        ListEmptyComponent={<ListEmptyComponent isRefreshing={loading} load={lostIf(isListLost, reload)} />}
        ListFooterComponent={<LoadingFooter showFootType={showFoot} isHasList={listData.length > 0} />}
      />
      <ChangeCardDrawer />
    </ScreenRoot>
  );
}

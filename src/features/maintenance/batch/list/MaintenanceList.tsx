/*
 * Lists the batch repairs of one tab page by page and draws each as a card that leads to its
 * details. The paging list holds the rows itself; this component tells it how to fetch and when to
 * start over. That happens on return to the screen and when the filter in the batchMaintenance
 * model changes.
 */
import { useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { List } from '@/components/list/List';
import { TulvFlatList, type TulvFlatListHandle } from '@/components/paging/TulvFlatList';
import type { PageQuery } from '@/components/paging/types';
import { color } from '@/components/theme';
import { formatTime, SHOWN_TIME } from '@/core/helpers/time';
import { useOnReturn } from '@/core/hooks/useOnReturn';
import { useUser } from '@/core/hooks/useUser';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';
import { useModel } from '@/core/store/hooks';
import { selectByCondition, selectListForStayMaintain } from '../api';
import { batchMaintenance } from '../model';
import { distinctRows, rowKey } from '../rules';
import type { BatchRepairRow } from '../types';

export interface BatchTab {
  key: 'WAIT_MAINTENANCE' | 'WAIT_PUT_FORWARD' | 'FINISH';
  title: string;
}

/** The list of the tab `route`. It first loads when that is the selected tab, `fatherRoute`. */
export function MaintenanceList({ route: { key }, fatherRoute }: { route: BatchTab; fatherRoute?: BatchTab }) {
  const list = useRef<TulvFlatListHandle<BatchRepairRow>>(null);
  const servicerId = useUser()?.siteId;
  const searchForm = useModel(batchMaintenance, (state) => state.searchForm);

  // Work on another screen can move a vehicle out of the first two tabs, so these reload on
  // return. The finished list keeps its rows.
  useOnReturn(() => {
    if (key !== 'FINISH') void list.current?.executeRefreshAction();
  });

  // Compared as text, because applying a filter creates a new object even when its values are the
  // same. batchFilter writes its keys in a fixed order, so equal filters give equal text: an empty
  // one is "{}" before and after and causes no reload.
  const filter = JSON.stringify(searchForm);
  // Starts with the filter of the first render, so the effect does not add a refresh to the list's
  // own first load.
  const loadedFilter = useRef(filter);
  useEffect(() => {
    // Effects run after the render, by which time the list has been given a fetchPage that holds
    // the new searchForm.
    if (filter !== loadedFilter.current) void list.current?.executeRefreshAction();
    loadedFilter.current = filter;
  }, [filter]);

  // Waiting vehicles have an endpoint of their own. The other two tabs share one, with the tab key
  // as repairStatus, so those keys must stay the server's status values.
  const fetchPage = ({ page, pageSize }: PageQuery) =>
    key === 'WAIT_MAINTENANCE'
      ? selectListForStayMaintain({ page, pageSize, queryData: { servicerId, ...searchForm } })
      : selectByCondition({ page, pageSize, queryData: { servicerId, repairStatus: key, ...searchForm } });

  return (
    <TulvFlatList<BatchRepairRow>
      ref={list}
      uncontrolled
      mountLimitFetch={fatherRoute?.key === key}
      onFetch={fetchPage}
      formatDataSource={distinctRows}
      keyExtractor={rowKey}
      renderItem={({ item }) => <BatchCard tab={key} row={item} />}
    />
  );
}

function BatchCard({ tab, row }: { tab: BatchTab['key']; row: BatchRepairRow }) {
  const navigation = useAppNavigation();
  const { carId = '', batchRepairName } = row;

  function open() {
    if (tab === 'WAIT_MAINTENANCE') navigation.navigate('ViewBatchMaintenance', row);
    if (tab === 'WAIT_PUT_FORWARD')
      navigation.navigate('EditBatchMaintenance', { carId, batchRepairName, status: tab });
  }

  // For the two later tabs. A waiting row shows its batchRepairName alone.
  const reported = [
    { label: '提报人', value: row.createName },
    { label: '名称', value: batchRepairName },
  ];
  return (
    <List.Item
      icon={<View style={styles.dot} />}
      headerTitle={carId}
      headerStyle={styles.header}
      contentTitle={row.repairStatus?.value}
      contentSubTitle={formatTime(row.createTime, SHOWN_TIME)}
      contentData={tab === 'WAIT_MAINTENANCE' ? [{ label: batchRepairName }] : reported}
      btns={[{ label: '查看详情', onPress: open }]}
    />
  );
}

const styles = StyleSheet.create({
  header: { gap: 14 },
  dot: { width: 25, height: 25, borderRadius: 13, backgroundColor: color.theme },
});

/*
 * Shows batch repairs in three tabs by status, with header tools to filter them or to open the
 * editor for a scanned vehicle. The filter drawer and the lists meet only in the batchMaintenance
 * model: the drawer writes searchForm there and each MaintenanceList watches it. That state
 * outlives the screen, so unmounting clears the filter and the drawer flag; otherwise the next
 * visit would start with the old filter.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { FilterIcon } from '@/components/list/FilterIcon';
import { ScreenRoot } from '@/components/ScreenRoot';
import { Text } from '@/components/Text';
import { TouchableOpacityEm } from '@/components/TouchableOpacityEm';
import { color, size } from '@/components/theme';
import { useDebounced } from '@/core/hooks/useDebounced';
import type { ScreenProps } from '@/core/navigation/types';
import { useLoading, useModel } from '@/core/store/hooks';
import { FormDrawer } from '@/forms/FormDrawer';
import { ThirdTabs } from '../../shared/ThirdTabs';
import { usePlateSearch } from '../../shared/usePlateSearch';
import { batchMaintenance } from '../model';
import { batchFilter, type FilterValues } from '../rules';
import { type BatchTab, MaintenanceList } from './MaintenanceList';

const TABS: BatchTab[] = [
  { key: 'WAIT_MAINTENANCE', title: '待维修' },
  { key: 'WAIT_PUT_FORWARD', title: '进行中' },
  { key: 'FINISH', title: '已完成' },
];

/**
 * Reads the flag at the time of the press, so the screen needs no subscription to the model for
 * it.
 */
const toggleFilter = () => batchMaintenance.update({ drawerVisible: !batchMaintenance.getState().drawerVisible });

export default function BatchMaintenanceScreen({ navigation }: ScreenProps<'BatchMaintenance'>) {
  const [tab, setTab] = useState(0);

  useEffect(() => {
    // Runs once per mount and sends nothing when the model's count is 0. The count is read here
    // without subscribing, so one that rises later does not trigger the call during this visit.
    if (batchMaintenance.getState().stayMaintainNum > 0) void batchMaintenance.updateReceive();
    return () => void batchMaintenance.update({ searchForm: {}, drawerVisible: false });
  }, []);

  const scan = () =>
    navigation.navigate('ScanPage', {
      manual: true,
      scanType: 'carId',
      // An unsuccessful scan changes nothing. A successful one passes only carId, so the editor
      // starts without a batchRepairName until the user picks one.
      onResult({ success, data }) {
        // The scanner closes itself after this call, and must not take the editor with it.
        if (success) setTimeout(() => navigation.navigate('EditBatchMaintenance', { carId: data }), 1);
      },
    });

  const tools = (
    <View style={styles.tools}>
      <FilterIcon onPress={toggleFilter} />
      <TouchableOpacityEm aria-label="扫码维修" onPress={scan} style={styles.scan}>
        <Text style={styles.plus}>+</Text>
      </TouchableOpacityEm>
    </View>
  );

  return (
    <ScreenRoot title="批量维修" headerRight={tools}>
      <ThirdTabs<BatchTab>
        routes={TABS}
        fontSize={size.tips}
        index={tab}
        onIndexChange={setTab}
        renderScene={({ route }) => <MaintenanceList route={route} fatherRoute={TABS[tab]} />}
      />
      <Filter />
    </ScreenRoot>
  );
}

/**
 * Has its own subscription, so opening the drawer or receiving new name options renders this
 * component again and not the tabs beside it.
 */
function Filter() {
  const { isOpen, names } = useModel(batchMaintenance, (state) => ({
    isOpen: state.drawerVisible,
    names: state.batchRepairNameList,
  }));
  const loading = useLoading(batchMaintenance, 'selectBatchRepairNameLike');
  // The debounce saves requests while the user types. It does not order the answers; latestOnly in
  // the model drops those that come too late.
  const searchNames = useDebounced((batchRepairName: string) =>
    batchMaintenance.selectBatchRepairNameLike({ batchRepairName }),
  );
  const plateField = usePlateSearch('filter');

  return (
    <FormDrawer<FilterValues>
      isOpen={isOpen}
      drawerTitle="筛选"
      closeDrawer={() => batchMaintenance.update({ drawerVisible: false })}
      datas={[
        {
          type: 'searchBar',
          label: '批量维修名称',
          name: 'batchRepairName',
          placeholder: '请选择',
          options: names,
          loading,
          showClear: true,
          // An empty search on focus offers names before anything is typed and replaces the
          // options left by an earlier search.
          onFocus: () => searchNames(''),
          onChangeText: searchNames,
        },
        { ...plateField, placeholder: '请选择车牌号', showClear: true },
        { type: 'periodDateTime', label: '日期', name: 'date', placeholder: '请选择时间', showClear: true },
      ]}
      onChange={(values) => batchMaintenance.update({ searchForm: batchFilter(values), drawerVisible: false })}
    />
  );
}

const styles = StyleSheet.create({
  tools: { width: 80, height: 44, flexDirection: 'row' },
  scan: { width: 40, alignItems: 'center', justifyContent: 'center' },
  plus: { fontSize: size.H2, lineHeight: 32, color: color.font.textMain },
});

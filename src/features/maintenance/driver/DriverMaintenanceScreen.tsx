/*
 * Shows a driver's repairs and maintenance tasks in two tabs, with a header button to apply for a
 * new repair. Each list draws the rows and total held in its own model and uses that model's page
 * loader to fetch. Changing the tab calls the loader of the new tab for page 1, so it does not
 * rest on rows from an earlier look.
 */
import { StyleSheet } from 'react-native';
import { Icons } from '@/components/Icons';
import { Glyph } from '@/components/kit/Glyph';
import { List } from '@/components/list/List';
import { PagedList } from '@/components/paging/PagedList';
import { ScreenRoot } from '@/components/ScreenRoot';
import { TouchableOpacityEm } from '@/components/TouchableOpacityEm';
import { Tab } from '@/components/tabs/Tab';
import type { ScreenProps } from '@/core/navigation/types';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';
import { useModel } from '@/core/store/hooks';
import { repairTask } from '@/features/repair/orders/model';
import { RepairCard } from '@/features/repair/shared/RepairCard';
import { garyReportSvg } from '@/icons/records';
import { maintenanceTask } from '../tasks/model';

/**
 * Repairs and Maintenances can be used above their definitions because function declarations are
 * hoisted. Each `load` is the effect that the same tab's list takes as onFetch, so both ways of
 * loading go through one model.
 */
const SCENES = [
  { key: 'repair', title: '维修', Records: Repairs, load: repairTask.driverRepairSelectPage },
  { key: 'maintenance', title: '保养', Records: Maintenances, load: maintenanceTask.driverSelectPage },
];

export default function DriverMaintenanceScreen({ navigation }: ScreenProps<'DriverMaintenance'>) {
  // The ApplyRepair screen serves two cases: type 'add' without an id from here, and type 'update'
  // with a repairId from a repair card.
  const apply = (
    <TouchableOpacityEm
      aria-label="申请维修"
      style={styles.apply}
      onPress={() => navigation.navigate('ApplyRepair', { type: 'add' })}
    >
      <Glyph name="plus" size={20} color="#000" />
    </TouchableOpacityEm>
  );
  return (
    <ScreenRoot title="维修保养" headerRight={apply}>
      <Tab
        scenes={SCENES}
        onIndexChange={(index) => SCENES[index]?.load({ page: 1 })}
        renderScene={({ route }) => <route.Records />}
      />
    </ScreenRoot>
  );
}

function Repairs() {
  const navigation = useAppNavigation();
  // Spread into PagedList, so the keys must be its prop names. The spelling "dirver" is that of
  // the model's state and has to be kept.
  const held = useModel(repairTask, (state) => ({
    dataSource: state.dirverDatas,
    total: state.dirverTotal,
    restartKey: state.driverReloads,
  }));
  return (
    <PagedList
      {...held}
      onFetch={repairTask.driverRepairSelectPage}
      keyExtractor={(order) => order.repairId}
      renderItem={({ item }) => (
        <RepairCard
          order={item}
          onOpen={() => navigation.navigate('ApplyRepair', { repairId: item.repairId, type: 'update' })}
        />
      )}
    />
  );
}

/**
 * Takes carMaintainId out of the row because the detail screen is given the id alone and loads the
 * task itself.
 */
function Maintenances() {
  const navigation = useAppNavigation();
  // Same shape as in Repairs, but this model keeps its reload value under reloads.dirver and not
  // in a field of its own.
  const held = useModel(maintenanceTask, (state) => ({
    dataSource: state.dirverDatas,
    total: state.dirverTotal,
    restartKey: state.reloads.dirver,
  }));
  return (
    <PagedList
      {...held}
      onFetch={maintenanceTask.driverSelectPage}
      keyExtractor={(task) => task.carMaintainId}
      renderItem={({ item: { carMaintainId, ...task } }) => (
        <List.Item
          contentTag={task.receiveTaskTime}
          icon={<Icons xml={garyReportSvg} size={18} />}
          headerTitle="维保业务"
          contentTitle={task.carId}
          contentData={[
            { label: '服务商', value: task.servicerName },
            { label: '负责人', value: task.managerName },
            { label: '负责人电话', value: task.managerPhoneNo },
          ]}
          btns={[
            { label: '查看详情', onPress: () => navigation.navigate('DriverMaintenanceDetail', { carMaintainId }) },
          ]}
        />
      )}
    />
  );
}

const styles = StyleSheet.create({
  apply: { flex: 1, minWidth: 44, alignItems: 'center', justifyContent: 'center' },
});

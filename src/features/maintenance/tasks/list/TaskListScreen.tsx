import { useEffect, useState } from 'react';
import { FilterIcon } from '@/components/list/FilterIcon';
import { List } from '@/components/list/List';
import { TulvFlatList } from '@/components/paging/TulvFlatList';
import { ScreenRoot } from '@/components/ScreenRoot';
import { Tab } from '@/components/tabs/Tab';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';
import { useModel } from '@/core/store/hooks';
import { maintenanceTask } from '../model';
import type { MaintainTask, TaskFilter } from '../types';
import { Search } from './Search';

const SCENES = [
  { key: 'unfinish', title: '未完成', load: maintenanceTask.selectUnfinishPage },
  { key: 'finish', title: '已完成', load: maintenanceTask.selectFinishPage },
] as const;

export default function TaskListScreen() {
  const [isFilterOpen, setFilterOpen] = useState(false);
  const [tab, setTab] = useState(0);
  useEffect(() => () => void maintenanceTask.update({ queryData: {} }), []);

  function showTab(index: number) {
    setTab(index);
    void SCENES[index]?.load();
  }

  function applyFilter(queryData: TaskFilter) {
    setFilterOpen(false);
    maintenanceTask.update({ queryData });
    void SCENES[tab]?.load();
  }

  return (
    <ScreenRoot title="保养任务" headerRight={<FilterIcon onPress={() => setFilterOpen(!isFilterOpen)} />}>
      <Tab scenes={SCENES} onIndexChange={showTab} renderScene={({ route }) => <Tasks scene={route} />} />
      <Search isOpen={isFilterOpen} onClose={() => setFilterOpen(false)} onFilter={applyFilter} />
    </ScreenRoot>
  );
}

function Tasks({ scene: { key, load } }: { scene: (typeof SCENES)[number] }) {
  const held = useModel(maintenanceTask, (state) => ({
    dataSource: state[`${key}Datas`],
    total: state[`${key}Total`],
    restartKey: state.reloads[key],
  }));
  return (
    <TulvFlatList<MaintainTask>
      {...held}
      onFetch={load}
      keyExtractor={(task) => task.carMaintainId}
      renderItem={({ item }) => <TaskCard task={item} />}
    />
  );
}

function TaskCard({ task }: { task: MaintainTask }) {
  const navigation = useAppNavigation();
  const open = () => navigation.navigate('MaintenanceTaskDetail', { carMaintainId: task.carMaintainId });
  return (
    <List.Item
      contentTag={task.noticeTime}
      headerTitle="保养业务"
      contentTitle={task.servicerStatus?.value}
      contentData={[
        { label: '车牌号', value: task.carId },
        { label: '需保养时间', value: task.adviceTime },
        { label: '超时未领取', value: task.isOvertime?.value },
      ]}
      btns={[{ label: '查看详情', onPress: open }]}
    />
  );
}

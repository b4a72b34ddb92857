/*
 * Shows the provider's tasks in two tabs, unfinished and finished, with a shared filter. Rows,
 * totals and the filter live in the `maintenanceTask` store; each tab's list reads its own part
 * and fetches through its scene's `load`. Changing tab or filter reloads only the tab in view,
 * through that list's handle.
 */
import { type Ref, useEffect, useRef, useState } from 'react';
import { FilterIcon } from '@/components/list/FilterIcon';
import { List } from '@/components/list/List';
import { TulvFlatList, type TulvFlatListHandle } from '@/components/paging/TulvFlatList';
import { ScreenRoot } from '@/components/ScreenRoot';
import { Tab } from '@/components/tabs/Tab';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';
import { useModel } from '@/core/store/hooks';
import { maintenanceTask } from '../model';
import type { MaintainTask, TaskFilter } from '../types';
import { Search } from './Search';

/**
 * The keys are more than labels: `Tasks` builds the store's field names from them, so `finish`
 * reads `finishDatas`, `finishTotal` and `reloads.finish`. Renaming a key means renaming those
 * fields.
 */
const SCENES = [
  { key: 'unfinish', title: '未完成', load: maintenanceTask.selectUnfinishPage },
  { key: 'finish', title: '已完成', load: maintenanceTask.selectFinishPage },
] as const;

type ListHandle = TulvFlatListHandle<MaintainTask>;

export default function TaskListScreen() {
  const [isFilterOpen, setFilterOpen] = useState(false);
  const [tab, setTab] = useState(0);
  const lists = { unfinish: useRef<ListHandle>(null), finish: useRef<ListHandle>(null) };
  // The store outlives the screen. Without this clean-up the next visit would start with the old
  // filter.
  useEffect(() => () => void maintenanceTask.update({ queryData: {} }), []);

  // Through the list, which must know that its rows may be those of another filter.
  function reload(index: number) {
    const scene = SCENES[index];
    // A list that isn't mounted has a null handle and is passed over.
    if (scene) void lists[scene.key].current?.executeRefreshAction();
  }

  function showTab(index: number) {
    setTab(index);
    reload(index);
  }

  // The filter must be in the store before the reload, because the loaders read `queryData` there
  // when they fetch. The other tab still holds rows of the former filter, and is reloaded by
  // `showTab` when the user turns to it.
  function applyFilter(queryData: TaskFilter) {
    setFilterOpen(false);
    maintenanceTask.update({ queryData });
    reload(tab);
  }

  return (
    <ScreenRoot title="保养任务" headerRight={<FilterIcon onPress={() => setFilterOpen(!isFilterOpen)} />}>
      <Tab
        scenes={SCENES}
        onIndexChange={showTab}
        renderScene={({ route }) => <Tasks ref={lists[route.key]} scene={route} />}
      />
      <Search isOpen={isFilterOpen} onClose={() => setFilterOpen(false)} onFilter={applyFilter} />
    </ScreenRoot>
  );
}

function Tasks({ scene: { key, load }, ref }: { scene: (typeof SCENES)[number]; ref: Ref<ListHandle> }) {
  const held = useModel(maintenanceTask, (state) => ({
    dataSource: state[`${key}Datas`],
    total: state[`${key}Total`],
    restartKey: state.reloads[key],
  }));
  return (
    <TulvFlatList<MaintainTask>
      ref={ref}
      {...held}
      onFetch={load}
      keyExtractor={(task) => task.carMaintainId}
      renderItem={({ item }) => <TaskCard task={item} />}
    />
  );
}

function TaskCard({ task }: { task: MaintainTask }) {
  const navigation = useAppNavigation();
  // Only the id travels; the detail screen reads the full task itself.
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

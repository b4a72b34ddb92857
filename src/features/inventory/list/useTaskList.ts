import { useHardwareBackPress } from '@/components/hooks/useHardwareBackPress';
import { useMount } from '@/components/hooks/useMount';
import { appConfig } from '@/core/config';
import { lostIf, requireAnswers } from '@/core/hooks/useLookUp';
import { isSuccess } from '@/core/http/envelope';
import { AMapGeolocation } from '@/core/location/AMapGeolocation';
import { smartGoBack } from '@/core/navigation/goBack';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';
import { useReadAgain } from '@/core/send/useReadAgain';
import { useLoading, useModel } from '@/core/store/hooks';
import { type ListModel, reloadList } from '../modelParts';
import { inventoryTurnToDo } from '../transfer/model';
import type { InventoryTask, TaskId } from '../types';

interface Options {
  /** The task to open as soon as the list has loaded. */
  linkedId?: TaskId;
  openTask(id: TaskId): void;
  /** Empties the form's record and closes its drawer. */
  dropTask(): void;
}

export type TaskListState = ReturnType<typeof useTaskList>;

/** The loading, the paging and the back key of a screen that lists inventory tasks. */
export function useTaskList(model: ListModel, { linkedId, openTask, dropTask }: Options) {
  const navigation = useAppNavigation();
  const { dataSource, page, pageCount, isListLost } = useModel(
    model,
    ({ dataSource, page, total, pageSize, isListLost }) => ({
      isListLost,
      dataSource,
      page,
      pageCount: Math.ceil(total / pageSize),
    }),
  );
  const loading = useLoading(model, 'fetchCarTrailerInventory');

  const refresh = useReadAgain(() => reloadList(model));
  const listLoad = lostIf(isListLost, refresh);

  /** A transfer whose answer was lost may have arrived, so the list must be known before the next. */
  function transfer(task: InventoryTask) {
    if (requireAnswers(listLoad)) inventoryTurnToDo.update({ queryInfo: task, drawVisible: true });
  }

  function loadMore() {
    model.update({ page: page + 1, isRefresh: false });
    void model.fetchCarTrailerInventory();
  }

  useMount(async () => {
    if (appConfig.mapKey) AMapGeolocation.setApiKey(appConfig.mapKey.android);
    if (isSuccess(await refresh()) && linkedId && navigation.isFocused()) openTask(linkedId);
  });

  function closeDrawers() {
    dropTask();
    inventoryTurnToDo.resetState('queryInfo', 'drawVisible');
  }

  // The header's arrow leaves with a drawer open too, which must not greet the next visit of either list.
  useMount(() => closeDrawers);

  useHardwareBackPress('hardwareBackPress', () => {
    closeDrawers();
    smartGoBack(navigation);
  });

  return { dataSource, page, pageCount, loading, listLoad, refresh, loadMore, transfer };
}

import { latestOnly } from '@/core/async/latestOnly';
import { dataOf, isAnswered } from '@/core/http/envelope';
import type { Id } from '@/core/id';
import { pageLoader } from '@/core/paging/pageLoader';
import { defineModel } from '@/core/store/defineModel';
import * as api from '../tasks/api';
import type { MaintainTask, TaskRef, TaskSave } from '../tasks/types';

interface ListQuery {
  page: number;
  pageSize: number;
  isRefresh?: boolean;
  id?: Id;
}

/** The vehicles that are due for upkeep, and the one opened last. */
export const upKeep = defineModel('upKeep', {
  state: {
    dataSource: [] as MaintainTask[],
    total: 0,
    pageSize: 10,
    reloads: 0,
    record: {} as MaintainTask,
    /** The task opened last, while it could not be loaded. */
    lostTask: undefined as TaskRef | undefined,
    /** The proof photos of `record`, which stay on the phone until the task is ended. */
    requestParams: {} as Partial<TaskSave>,
  },
  effects: ({ update, getState }) => {
    const loadPage = pageLoader<MaintainTask>({
      read: () => ({ rows: getState().dataSource, reloads: getState().reloads }),
      write: ({ rows, ...counts }) => update({ dataSource: rows, ...counts }),
    });
    const loadList = ({ isRefresh, ...query }: ListQuery) =>
      loadPage(() => api.selectPage({ ...query, queryData: {} }), isRefresh);

    const isOpen = (task: TaskRef) => String(getState().record.carMaintainId) === String(task.carMaintainId);
    const loadTask = latestOnly(async (task: TaskRef, isCurrent) => {
      if (!isOpen(task)) update({ record: {}, requestParams: {}, lostTask: undefined });
      const answer = await api.selectId(task);
      const record = dataOf(answer);
      if (record && isCurrent()) update({ record });
      if (!isAnswered(answer) && !isOpen(task) && isCurrent()) update({ lostTask: task });
      return answer;
    });

    return {
      getCarMaintainMonitorList: loadList,
      getCarMaintainMonitorById: loadTask,
      /** After a change. Another task may have been opened since. */
      rereadTask: async ({ carMaintainId }: TaskRef) =>
        isOpen({ carMaintainId }) ? loadTask({ carMaintainId }) : undefined,
      reloadList: () => loadList({ isRefresh: true, page: 1, pageSize: getState().pageSize }),
    };
  },
});

import { latestOnly } from '@/core/async/latestOnly';
import { byBody, singleFlight } from '@/core/async/singleFlight';
import { Autosaves } from '@/core/autosave/Autosaves';
import { type Answer, dataOf, isAnswered, isSuccess, type Page } from '@/core/http/envelope';
import { pageLoader } from '@/core/paging/pageLoader';
import { withData } from '@/core/paging/readPage';
import { defineModel } from '@/core/store/defineModel';
import { toast } from '@/platform/toast';
import * as api from './api';
import { asEntered } from './rules';
import type { MaintainTask, PartQuery, PartsChange, TaskFilter, TaskRef, TaskSave, TaskSubmission } from './types';

const pageSize = 10;

export const taskSaves = new Autosaves(api.updateEnd, ({ carMaintainId }) => carMaintainId);

/** The upkeep tasks of a service provider, and those of a driver's vehicles. */
export const maintenanceTask = defineModel('maintenanceTask', {
  state: {
    unfinishDatas: [] as MaintainTask[],
    unfinishTotal: 0,
    finishDatas: [] as MaintainTask[],
    finishTotal: 0,
    queryData: {} as TaskFilter,
    serviceTaskInfo: {} as MaintainTask,
    /** The last read of a task got no answer, so the one held may be older than what has been saved. */
    isTaskLost: false,
    drawerVisible: false,
    taskStayNum: 0,
    dirverTaskInfo: {} as MaintainTask,
    dirverTasks: [] as MaintainTask[],
    dirverDatas: [] as MaintainTask[],
    dirverTotal: 0,
    /** How often each list has been replaced: its paged list's `restartKey`. */
    reloads: { unfinish: 0, finish: 0, dirver: 0 },
    /** The submission that waits for the vehicle check. */
    presentInfo: {} as Partial<TaskSubmission>,
  },
  effects: ({ update, getState }) => {
    function listLoader(
      list: 'unfinish' | 'finish' | 'dirver',
      fetchPage: (page: number) => Promise<Answer<Page<MaintainTask>>>,
    ) {
      const load = pageLoader<MaintainTask>({
        read: () => ({ rows: getState()[`${list}Datas`], reloads: getState().reloads[list] }),
        write: ({ rows, total, reloads }) =>
          update({
            [`${list}Datas`]: rows,
            [`${list}Total`]: total,
            reloads: { ...getState().reloads, [list]: reloads },
          }),
      });
      return ({ page = 1 }: { page?: number } = {}) => load(() => fetchPage(page).then(withData), page === 1);
    }
    const providerPage = (sign: number) => (page: number) =>
      api.selectPage({ page, pageSize, queryData: { sign, ...getState().queryData } });

    /** Another task never stands in for the one asked for; a failed re-read keeps it. */
    const taskLoader = (field: 'serviceTaskInfo' | 'dirverTaskInfo', fetchTask: typeof api.selectId) =>
      latestOnly(async ({ carMaintainId }: TaskRef, isCurrent) => {
        if (String(getState()[field].carMaintainId) !== String(carMaintainId)) update({ [field]: {} });
        update({ isTaskLost: false });
        const takeUnsaved = taskSaves.reading(carMaintainId);
        const answer = await fetchTask({ carMaintainId });
        if (!isCurrent()) return;
        update({ isTaskLost: !isAnswered(answer) });
        if (isSuccess(answer)) update({ [field]: asEntered(answer.data ?? {}, takeUnsaved()) });
      });
    const selectById = taskLoader('serviceTaskInfo', api.selectId);

    const isOpen = ({ carMaintainId }: Partial<TaskRef>) =>
      String(getState().serviceTaskInfo.carMaintainId) === String(carMaintainId);

    /** Re-reads a task that the server has changed, unless another has been opened since. */
    function accepted(answer: Answer, { carMaintainId }: Partial<TaskRef>, { quiet = false } = {}) {
      if (!isSuccess(answer)) return false;
      if (answer.message && !quiet) toast.success(answer.message);
      if (carMaintainId !== undefined && isOpen({ carMaintainId })) void selectById({ carMaintainId });
      return true;
    }

    return {
      selectUnfinishPage: listLoader('unfinish', providerPage(1)),
      selectFinishPage: listLoader('finish', providerPage(0)),
      driverSelectPage: listLoader('dirver', (page) => api.driverSelectPage({ page, pageSize, queryData: {} })),
      selectById,
      driverSelectId: taskLoader('dirverTaskInfo', api.driverSelectId),

      updateReceive: singleFlight(async (task: TaskRef) => void accepted(await api.updateReceive(task), task), byBody),
      updateReturn: singleFlight(async (task: TaskRef) => void accepted(await api.updateReturn(task), task), byBody),

      /** `isCache` marks the automatic save, which shows nothing. True when accepted. */
      async updateEnd({ isCache = false, ...save }: TaskSave & { isCache?: boolean }) {
        return accepted(await taskSaves.save(save), save, { quiet: isCache });
      },

      /** True when accepted. */
      updateEndPresent: singleFlight(async (body: Partial<TaskSubmission>) => {
        const send = () => api.updateEndPresent(body);
        const answer = await (body.carMaintainId ? taskSaves.submit(body.carMaintainId, send) : send());
        const isAccepted = accepted(answer, body);
        if (isAccepted && isOpen(body)) update({ drawerVisible: false });
        return isAccepted;
      }, byBody),

      async selectPartModelList(part: PartQuery) {
        const models = dataOf(await api.selectPartModelList(part));
        return Array.isArray(models) ? models : (models?.rows ?? []);
      },

      updatePartModel: singleFlight(async (change: PartsChange) => {
        const answer = await api.updatePartModel(change);
        accepted(answer, change);
        return answer;
      }, byBody),

      async selectStayNum() {
        const answer = await api.selectStayNum();
        if (isSuccess(answer)) update({ taskStayNum: answer.data ?? 0 });
      },

      async driverSelectList() {
        const answer = await api.driverSelectList();
        if (isSuccess(answer)) update({ dirverTasks: answer.data ?? [] });
      },
    };
  },
});

import { latestOnly } from '@/core/async/latestOnly';
import { keepQuiet, watchForNews } from '@/core/async/quietly';
import { type Answer, dataOf, isAnswered, isSuccess, type Page } from '@/core/http/envelope';
import { pageLoader } from '@/core/paging/pageLoader';
import { withData } from '@/core/paging/readPage';
import { sendUnpressed } from '@/core/send/pendingSends';
import { noteUnansweredSend } from '@/core/send/unansweredSends';
import { defineModel } from '@/core/store/defineModel';
import { toast } from '@/platform/toast';
import * as api from './api';
import { asEntered } from './rules';
import { reportTask, taskSaves } from './sending';
import type { MaintainTask, PartQuery, TaskFilter, TaskRef, TaskSubmission } from './types';

const pageSize = 10;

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
    presentInfo: undefined as TaskSubmission | undefined,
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

    /** Another task never stands in for the one asked for; a re-read that fails or brings nothing keeps it. */
    const taskLoader = (field: 'serviceTaskInfo' | 'dirverTaskInfo', fetchTask: typeof api.selectId) =>
      latestOnly(async ({ carMaintainId }: TaskRef, isCurrent) => {
        if (String(getState()[field].carMaintainId) !== String(carMaintainId)) update({ [field]: {} });
        update({ isTaskLost: false });
        const isNews = watchForNews();
        const start = keepQuiet();
        const takeUnsaved = await taskSaves.reading(carMaintainId);
        const answer = await start(() => fetchTask({ carMaintainId }));
        if (!isNews(answer) || !isCurrent()) return answer;
        update({ isTaskLost: !isAnswered(answer) });
        const task = dataOf(answer);
        if (task) update({ [field]: asEntered(task, takeUnsaved()) });
        return answer;
      });
    const selectById = taskLoader('serviceTaskInfo', api.selectId);

    /** After a change. Another task may have been opened since. */
    const rereadTask = async ({ carMaintainId }: TaskRef) =>
      String(getState().serviceTaskInfo.carMaintainId) === String(carMaintainId)
        ? selectById({ carMaintainId })
        : undefined;

    return {
      selectUnfinishPage: listLoader('unfinish', providerPage(1)),
      selectFinishPage: listLoader('finish', providerPage(0)),
      driverSelectPage: listLoader('dirver', (page) => api.driverSelectPage({ page, pageSize, queryData: {} })),
      selectById,
      rereadTask,
      driverSelectId: taskLoader('dirverTaskInfo', api.driverSelectId),

      /** For the vehicle check, which sends the report that has waited for it. True when accepted. */
      async updateEndPresent(report: TaskSubmission | undefined) {
        if (!report) return false;
        const answer = await sendUnpressed(reportTask, report, { about: report.carMaintainId });
        if (!isAnswered(answer)) noteUnansweredSend();
        if (!isSuccess(answer)) return false;
        if (answer.message) toast.success(answer.message);
        if (String(getState().serviceTaskInfo.carMaintainId) === String(report.carMaintainId))
          update({ drawerVisible: false });
        void rereadTask(report);
        return true;
      },

      async selectPartModelList(part: PartQuery) {
        const models = dataOf(await api.selectPartModelList(part));
        return Array.isArray(models) ? models : (models?.rows ?? []);
      },

      async selectStayNum() {
        const answer = await api.selectStayNum();
        if (isSuccess(answer)) update({ taskStayNum: answer.data ?? 0 });
      },

      async driverSelectList() {
        const answer = await api.driverSelectList();
        if (isSuccess(answer)) update({ dirverTasks: answer.data ?? [] });
        return answer;
      },
    };
  },
});

/*
 * Lets a driver list, accept and carry out trailer move tasks. A task goes from waiting to
 * executing when accepted, then through its steps to finished, or back to waiting when given up.
 * After acceptance, changes are allowed only to the driver who runs the task, and running checks
 * this before each of them. All handlers work on the same task objects.
 */
import type { BindInfo, ExceptionReport, SortType, TaskId, TaskPageQuery } from '@/features/trailers/moveTasks/types';
import { allSites } from '../../fleet/sites';
import { refuse } from '../../framework/answers';
import { enumOf } from '../../framework/enums';
import { defineEndpoints } from '../../framework/feature';
import { paged } from '../../framework/rows';
import type { User } from '../../framework/User';
import { changeTask, type MoveTask, moveExceptions, moveStatus, moveSteps, moveTaskState } from './moveTaskState';

type Order = (a: MoveTask, b: MoveTask) => number;
interface OfTask {
  taskId?: TaskId;
}

const { WAITING, EXECUTING, FINISHED } = moveStatus;

/**
 * The list holds no one else's running tasks, so this puts the user's own on top and leaves the
 * rest in their order.
 */
const executingFirst: Order = (a, b) => Number(b.status === EXECUTING) - Number(a.status === EXECUTING);
/**
 * Keyed by the sort type sent by the client: 2 is oldest first, 3 is ascending priority key, 4 is
 * most urged first. A missing priority or count is taken as 0, which puts it first under 3 and
 * last under 4.
 */
const ORDERS: Record<SortType, Order> = {
  2: (a, b) => a.createTime.localeCompare(b.createTime),
  3: (a, b) => (a.priority?.key ?? 0) - (b.priority?.key ?? 0),
  4: (a, b) => (b.urgeCount ?? 0) - (a.urgeCount ?? 0),
};

export const moveTaskEndpoints = defineEndpoints(({ json, use, clock }) => {
  const { tasks, crew } = use(moveTaskState);

  const isRunBy = (task: MoveTask, user: User) => task.status === EXECUTING && task.driver === user.loginName;
  // filter makes a new array, so the sorting done for a page doesn't reorder the shared tasks.
  const openTo = (user: User) => tasks.filter((task) => task.status === WAITING || isRunBy(task, user));
  const find = ({ taskId }: OfTask) => tasks.find((task) => task.taskId === taskId) ?? refuse('任务不存在');
  // Guards the changes to an accepted task. An unknown id, a task in another state and a task run
  // by someone else are all refused, the last two with the same message.
  function running(body: OfTask, user: User) {
    const task = find(body);
    return isRunBy(task, user) ? task : refuse('任务不在执行中');
  }

  json('/api/bindTrailer/checkMoveTrailerDriver', (_, { user }) => crew.includes(user.loginName));
  json('/api/bindTrailer/checkMoveTrailerDriverWithLocation', (_, { user }) =>
    allSites.some(({ code }) => code === user.siteCode),
  );

  // The waiting count is the same for all users; the executing count covers just the user's own.
  json('/api/bindTrailer/selectHome', (_, { user }) => ({
    waitingAcceptCount: tasks.filter(({ status }) => status === WAITING).length,
    executingCount: tasks.filter((task) => isRunBy(task, user)).length,
  }));
  // Without a sort type, running tasks come first. The request's rows is passed on as the page
  // size.
  json<TaskPageQuery>('/api/bindTrailer/selectPage', ({ page, rows, queryData: { sortType } }, { user }) =>
    paged(openTo(user).sort(sortType ? ORDERS[sortType] : executingFirst), { page, pageSize: rows }),
  );
  json<OfTask>('/api/bindTrailer/selectTaskDetail', find);

  json<OfTask>('/api/bindTrailer/acceptTask', (body, { user }) => {
    const task = find(body);
    // Must be checked before the change, or a second driver would take over a task that is already
    // running.
    if (task.status !== WAITING) refuse('该任务已被接受或已取消');
    return changeTask(task, { status: EXECUTING, driver: user.loginName });
  });
  // Sets whichever step is named, without asking whether it follows the present one.
  json<OfTask & { targetStep: string }>('/api/bindTrailer/setStep', (body, { user }) =>
    changeTask(running(body, user), { currentStep: enumOf(moveSteps, body.targetStep) }),
  );
  json<OfTask & BindInfo>('/api/bindTrailer/updateTrailerInfo', (body, { user }) => {
    changeTask(running(body, user), { trailerId: body.trailerId, platformImage: body.platformImage });
  });
  json<ExceptionReport>('/api/bindTrailer/updateException', (report, { user }) => {
    const task = running(report, user);
    // A version differing from the stored one means the task was changed after the client loaded
    // it. If the client sends 2 while the task is at 3, nothing is saved and the current task goes
    // back with the answer; sending again with forceSubmit saves it regardless. The driver's own
    // changes raise the version too.
    if (report.version !== task.version && !report.forceSubmit)
      return { versionChanged: true, latestDetail: task, message: '指令内容已被发起人修改' };
    const { exceptionDesc, exceptionImage } = report;
    changeTask(task, {
      exceptionType: enumOf(moveExceptions, report.exceptionType),
      exceptionDesc,
      exceptionImage,
      exceptionTime: clock.time(),
    });
    return { versionChanged: false };
  });
  json<OfTask>('/api/bindTrailer/cancelProcess', (body, { user }) => {
    // Clears the driver and all progress, so the task is open to anyone again and the next driver
    // starts at the first step. The version still goes up and doesn't return to 1.
    changeTask(running(body, user), {
      status: WAITING,
      driver: undefined,
      currentStep: moveSteps.INIT,
      trailerId: '',
      platformImage: [],
    });
  });
  json<OfTask>('/api/bindTrailer/updateFinish', (body, { user }) => {
    const task = running(body, user);
    // Compared by identity, which works because currentStep is set from the moveSteps members.
    if (task.currentStep !== moveSteps.QR_BOUND) refuse('请先完成全部步骤');
    // A finished task is neither waiting nor running, so it drops out of the list and both counts,
    // though its detail can still be read.
    changeTask(task, { status: FINISHED });
  });
});

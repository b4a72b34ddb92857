/*
 * Answers the maintenance-task calls of the app from one list of tasks held in memory. A stage
 * change goes through one guarded helper, which checks the task's present stage before it writes
 * the next one; report submissions first merge their photos and then use that same helper. Reads
 * filter and page the same list, so a change shows in the next query. Driver screens see a
 * narrower view, picked by the signed-in user's driver name.
 */
import type { PartQuery, PartsChange, TaskFilter, TaskSave } from '@/features/maintenance/tasks/types';
import { driverOf } from '../../fleet/people';
import { refuse } from '../../framework/answers';
import { defineEndpoints } from '../../framework/feature';
import { byId, like, type PageQuery, paged } from '../../framework/rows';
import type { User } from '../../framework/User';
import { costOf, maintainTaskState, partModels, type StoredTask, statusesAt, type TaskStage } from './taskState';

const isAt = (task: StoredTask, ...stages: TaskStage[]) => stages.some((stage) => task.servicerStatus.name === stage);

const isOpen = (task: StoredTask) => !isAt(task, 'MAINTAIN_FINISHED', 'MAINTAIN_RETURNED');

export const maintainTaskEndpoints = defineEndpoints(({ json, form, none, use, clock }) => {
  const { tasks } = use(maintainTaskState);

  // The stage check runs before anything is written, so a refused call leaves the task as it was.
  // The fields from statusesAt are assigned last and win over equal names in changes.
  function move(id: unknown, from: TaskStage[], to: TaskStage, changes: Partial<StoredTask> = {}) {
    const task = byId(tasks, id);
    if (!isAt(task, ...from)) refuse('任务状态已变更，请刷新后重试');
    Object.assign(task, changes, statusesAt(to));
  }

  function storeReport(
    { carMaintainId, attachInfo, remark, servicerZoneId, servicerSiteName }: TaskSave,
    to: TaskStage,
  ) {
    const report = { remark, servicerZoneId, servicerSiteName };
    // Photos merge key by key: stored a and b with sent b and c gives the old a, the new b and c.
    // The three report fields are plainly overwritten instead.
    const photos = { ...byId(tasks, carMaintainId).attachInfo, ...attachInfo };
    move(carMaintainId, ['STAY_MAINTAIN', 'STAY_REPORT', 'FLEET_REJECT', 'MANAGE_REJECT'], to, {
      ...report,
      attachInfo: photos,
    });
  }

  json<PageQuery & { queryData?: TaskFilter & { sign?: number } }>('/api/carMaintainMonitor/selectPage', (query) => {
    const { sign, carId, servicerStatus, maintainTimeLeft, maintainTimeRight } = query.queryData ?? {};
    // An absent filter lets all rows through. A sign of 1 keeps open tasks and any other number
    // the closed ones. The time bounds are inclusive and compared as text, so both sides need the
    // same sortable format; a task without adviceTime drops out once a left bound is set.
    const rows = like(tasks, carId, 'carId')
      .filter((task) => sign === undefined || isOpen(task) === (sign === 1))
      .filter((task) => !servicerStatus || task.servicerStatus.name === servicerStatus)
      .filter(
        ({ adviceTime = '' }) =>
          adviceTime >= (maintainTimeLeft || '') && adviceTime <= (maintainTimeRight || adviceTime),
      );
    return paged(rows, query);
  });
  form('/api/carMaintainMonitor/selectId', ({ carMaintainId }) => byId(tasks, carMaintainId));
  none('/api/carMaintainMonitor/selectStayNum', () => tasks.filter((task) => isAt(task, 'STAY_RECEIVED')).length);

  // A returned task can be received again, which puts it back into maintenance with a new receive
  // time.
  form('/api/carMaintainMonitor/updateReceive', ({ carMaintainId }) =>
    move(carMaintainId, ['STAY_RECEIVED', 'MAINTAIN_RETURNED'], 'STAY_MAINTAIN', { receiveTaskTime: clock.time() }),
  );
  form('/api/carMaintainMonitor/updateReturn', ({ carMaintainId }) =>
    move(carMaintainId, ['STAY_RECEIVED', 'STAY_MAINTAIN'], 'MAINTAIN_RETURNED'),
  );
  // The upkeep screens send no state, and end the task with this call.
  json<TaskSave>('/api/carMaintainMonitor/updateEnd', (save) =>
    storeReport(save, save.servicerStatus ? 'STAY_REPORT' : 'MAINTAIN_FINISHED'),
  );
  json<TaskSave>('/api/carMaintainMonitor/updateEndPresent', (report) => storeReport(report, 'FLEET_CHECKING'));

  json<PartQuery>('/api/carMaintainMonitor/selectPartModelList', ({ partName = '' }) =>
    (partModels[partName] ?? []).map((partModel) => ({ partModel })),
  );
  json<PartsChange>('/api/carMaintainMonitor/updatePartModel', ({ carMaintainId, maintainDetailList }) => {
    const task = byId(tasks, carMaintainId);
    // Rows are matched by maintainDetailId. A part with no sent row stays unchanged, because
    // Object.assign ignores undefined, and a sent row with no stored part adds nothing.
    for (const part of task.maintainDetailList ?? []) {
      Object.assign(
        part,
        maintainDetailList.find((row) => row.maintainDetailId === part.maintainDetailId),
      );
    }
    // The cost must follow the loop, since it is computed from the merged parts.
    task.cost = costOf(task.maintainDetailList);
  });

  // A task counts as the driver's own only once it has a receive time.
  const tasksOf = (user: User) =>
    tasks.filter((task) => task.receiveTaskTime && task.driverName === driverOf(user)?.driverName);

  form('/api/carMaintainMonitor/driver/selectId', ({ carMaintainId }) => byId(tasks, carMaintainId));
  none('/api/carMaintainMonitor/driver/selectList', (_, { user }) =>
    tasksOf(user).filter((task) => isAt(task, 'STAY_MAINTAIN')),
  );
  json<PageQuery>('/api/carMaintainMonitor/driver/selectPage', (query, { user }) => paged(tasksOf(user), query));
});

import { dayRange, type Period } from '../shared/dayRange';
import type { MaintainTask, TaskFilter, TaskSave } from './types';

export interface TaskAction {
  title: string;
  does: 'return' | 'receive' | 'openReport';
}

interface Offers {
  /** The action bar, from left to right. */
  actions: readonly TaskAction[];
  report?: 'editable' | 'readOnly';
  canEditParts?: boolean;
}

const RETURN: TaskAction = { title: '退回任务', does: 'return' };

const REPORTING: Offers = {
  actions: [
    { title: '保存', does: 'openReport' },
    { title: '提报', does: 'openReport' },
  ],
  report: 'editable',
  canEditParts: true,
};

const UNDER_REVIEW: Offers = { actions: [], report: 'readOnly' };

const OFFERS: Partial<Record<string, Offers>> = {
  STAY_RECEIVED: { actions: [RETURN, { title: '领取保养任务', does: 'receive' }] },
  STAY_MAINTAIN: { actions: [RETURN, { title: '保养完成', does: 'openReport' }], report: 'editable' },
  STAY_REPORT: REPORTING,
  FLEET_REJECT: REPORTING,
  MANAGE_REJECT: REPORTING,
  FLEET_CHECKING: UNDER_REVIEW,
  MANAGE_CHECKING: UNDER_REVIEW,
};

export const offersOf = (task: MaintainTask): Offers => OFFERS[task.servicerStatus?.name ?? ''] ?? { actions: [] };

/** A task just read, with the entries that the server did not have yet, as long as it can be reported. */
export function asEntered(task: MaintainTask, unsaved: TaskSave | undefined): MaintainTask {
  if (!unsaved || offersOf(task).report !== 'editable') return task;
  const { servicerStatus: _, ...entries } = unsaved;
  return { ...task, ...entries };
}

const NO_TASK: MaintainTask = {};

/** The held task if it is the one asked for; on a screen's first display the model still holds the one before. */
export const taskWithId = (held: MaintainTask, carMaintainId: MaintainTask['carMaintainId']) =>
  String(held.carMaintainId) === String(carMaintainId) ? held : NO_TASK;

export interface FilterValues {
  carId?: string | null;
  date?: Period;
  servicerStatus?: string[] | '' | null;
}

export const RESET_FILTER: TaskFilter = {
  carId: '',
  maintainTimeLeft: '',
  maintainTimeRight: '',
  servicerStatus: null,
};

export function taskFilter({ carId, date, servicerStatus }: FilterValues): TaskFilter {
  const { start = null, end = null } = dayRange(date);
  return {
    carId: carId ?? '',
    maintainTimeLeft: start,
    maintainTimeRight: end,
    servicerStatus: servicerStatus?.[0] ?? null,
  };
}

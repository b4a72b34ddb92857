/*
 * Holds the inventory rules that need no state: what a status key allows, what a card shows, and
 * how a task is turned into form values. Lists build their cards from `cardOf` and `cardButtons`,
 * while `prepareTask` turns a task into the `OpenTask` a form starts from. Server fields may be
 * null, an empty text or, for some enums, a plain string, and the helpers level these differences
 * out.
 */
import { WHETHER_YES, WHETHER_YES_KEY } from '@/core/enums';
import { enumOption, type SelectOption } from '@/core/helpers/options';
import { formatTime } from '@/core/helpers/time';
import type { ScanPageParams } from '@/core/scanPage';
import type { UploadedIdx } from '@/forms/uploadedIdx';
import type { InventoryTask, PhotoMap } from './types';

export const BUSINESS_STATUS_GROUP = 46400;

/** The status name under which a task's plate is settled and cannot be scanned again. */
export const AWAITING_AUDIT = 'AUDITSTATUS_WAIT';

const NOT_TAKEN_KEYS = [46201, 46202];
const INVENTORIED_KEY = 46203;
const REJECTED_KEY = 46204;
const THUMBNAILS = 4;

export const VEHICLE_SCAN: ScanPageParams = {
  tag: '请扫描车头/车挂号',
  manual: false,
  scanType: 'carId',
  useRedavOzur: true,
};

/**
 * Flattens the slots in object order and skips empty ones: `{ a: ['1', '2'], b: null }` gives
 * `['1', '2']`. Missing photos give an empty list.
 */
export const idsIn = (photos: PhotoMap | null | undefined) => Object.values(photos ?? {}).flatMap((ids) => ids || []);

export const isInventoried = ({ status }: InventoryTask) => status?.key === INVENTORIED_KEY;
/** Nobody has taken it yet. */
export const isDue = ({ status }: InventoryTask) => NOT_TAKEN_KEYS.some((key) => key === status?.key);
export const isRejected = ({ status }: InventoryTask) => status?.key === REJECTED_KEY;

/** What the cards of both lists have in common. */
export const cardOf = (task: InventoryTask) => ({
  title: `${task.month ?? ''}月份${task.inventoryType?.value || '--'}盘点`,
  status: task.status?.value || '--',
  thumbnails: (task.annexList || []).slice(0, THUMBNAILS),
});

export interface TaskActions {
  open(task: InventoryTask): void;
  transfer(task: InventoryTask): void;
}

/**
 * Only an untaken task can be handed on. Key 46202 gives 去盘点 and 转办, 46203 gives 去编辑 alone, and
 * 46204 gives 去盘点 alone.
 */
export function cardButtons(task: InventoryTask, actions: TaskActions) {
  const open = { label: isInventoried(task) ? '去编辑' : '去盘点', onPress: () => actions.open(task) };
  const transfer = { label: '转办', onPress: () => actions.transfer(task) };
  return isDue(task) ? [open, transfer] : [open];
}

/**
 * Reduces both forms of an enum to its name. A record with the yes key gets the name from
 * `WHETHER_YES` even if its own is missing; empty input and a record without a name give
 * undefined.
 */
export function getEnumName(value: InventoryTask['whetherSimplify']) {
  if (!value) return undefined;
  if (typeof value === 'string') return value;
  return value.key === WHETHER_YES_KEY ? WHETHER_YES.name : value.name || undefined;
}

export const isSimplified = (task: InventoryTask) => getEnumName(task.whetherSimplify) === WHETHER_YES.name;

/**
 * Either mark is enough, so a task with only one of the two fields filled in is still recognised.
 */
export const isTrailerTask = (task: InventoryTask) =>
  task.inventoryType?.name === 'HANGING' || task.carKind?.name === 'CAR_KIND3';

/** A task as a form holds it. */
export interface OpenTask {
  queryInfo: InventoryTask;
  uploadedIdx: UploadedIdx;
  /** The business-status picker's preset. */
  defaultOption: Partial<SelectOption>;
  defaultSelections: Record<string, string>;
}

export const NO_OPEN_TASK: OpenTask = { queryInfo: {}, uploadedIdx: {}, defaultOption: {}, defaultSelections: {} };

/**
 * Keeps a recorded inventory time and fills in `now` only when there is none. Photos are keyed by
 * position: `['a', 'b']` becomes `{ 0: 'a', 1: 'b' }`.
 */
export function prepareTask(task: InventoryTask, now: Date): OpenTask {
  // `typeof null` is also 'object', so a null status passes through as null. A status that is a
  // plain string gives no preset either.
  const status = typeof task.businessStatus === 'object' ? task.businessStatus : null;
  return {
    queryInfo: { ...task, inventoryTime: task.inventoryTime || formatTime(now) },
    uploadedIdx: Object.fromEntries((task.annexList || []).entries()),
    defaultOption: status ? enumOption(status) : {},
    defaultSelections: status ? { col_1: status.name } : {},
  };
}

/** A picker holds its preset as it is and a choice as a list of one. */
export type Choice = string | readonly string[];

/**
 * Arrays are objects to `typeof`, so a list yields its first entry; an empty list yields
 * undefined, like no choice at all.
 */
export const chosen = (choice: Choice | undefined) => (typeof choice === 'object' ? choice[0] : choice);

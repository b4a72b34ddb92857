/** One value of a server enum. Screens show `value` and send `name`. */
export interface EnumRecord<Name extends string = string> {
  readonly key: number;
  readonly name: Name;
  readonly value: string;
}

/** The server's enum lists by group code. */
export type EnumGroups = Partial<Record<string | number, readonly EnumRecord[]>>;

const record = <Name extends string>(key: number, name: Name, value: string): EnumRecord<Name> => ({
  key,
  name,
  value,
});

export const WHETHER_YES = record(12301, 'WHETHER_YES', '是');
export const WHETHER_NO = record(12302, 'WHETHER_NO', '否');

export const ENABLE = record(48101, 'ENABLE', '启用');
export const DISABLE = record(48102, 'DISABLE', '禁用');

export const MULTIPLE_CHOICE = record(53701, 'MULTIPLE_CHOICE', '多项选择');
export const SINGLE_CHOICE = record(53702, 'SINGLE_CHOICE', '单项选择');

export const CAR_INSPECTION = record(53807, 'CAR_INSPECTION', '车头巡检');
export const TRAILER_INSPECTION = record(53809, 'TRAILER_INSPECTION', '车挂巡检');

export const CAR_TRAILER_INSPECTION = record(53905, 'CAR_TRAILER_INSPECTION', '车辆巡检');
export const DORMITORY_INSPECTION = record(53907, 'DORMITORY_INSPECTION', '宿舍巡检');
export const ALCOHOL_INSPECTION = record(53909, 'ALCOHOL_INSPECTION', '酒精巡检');

export const CHECK_CAR_TRAILER_INSPECTION = record(78231, 'CHECK_CAR_TRAILER_INSPECTION', '车辆巡检');
export const DORMITORY_INSPECTION_CHECK = record(78234, 'DORMITORY_INSPECTION_CHECK', '宿舍巡检');
export const ALCOHOL_INSPECTION_CHECK = record(78235, 'ALCOHOL_INSPECTION_CHECK', '酒精巡检');

export const ALREADY_CLOCK = record(57101, 'ALREADY_CLOCK', '已打卡');

export const PENDING = record(91001, 'PENDING', '待处理');
export const HANDLED = record(91002, 'HANDLED', '已处理');
export const END = record(91003, 'END', '已完结');
/** A pending problem opened for viewing only; the server never sends it. */
export const VIEW_PENDING = record(0, 'VIEW_PENDING', '待处理');

export const OCR = record(76701, 'OCR', '图片识别');
export const QR_CODE = record(76702, 'QR_CODE', '二维码扫描');
export const MANUAL_WRITE = record(76703, 'MANUAL_WRITE', '手工填写');

export const WHETHER_YES_KEY = 12301;
export const WHETHER_NO_KEY = 12302;
export const INTERNAL_ORDER_CODE = 41903;

// Keys of a to-do record's `todoType`.
export const EXPIRE_JOB_CERTIFICATE_CODE = 48301;
export const EXPIRE_DRIVER_LICENSE_CODE = 48302;
export const ADD_JOB_CERTIFICATE_CODE = 48303;
export const ADD_DRIVER_LICENSE_CODE = 48304;
export const TRAILER_INVENTORY_CODE = 48305;
export const CAR_INVENTORY_CODE = 48306;
export const CAR_MAINTAIN_CODE = 48307;
export const EMERGENCY_SUPPLIES_INVENTORY_CODE = 48308;

export const APP_ENVIRONMENT_ENUM = {
  Production: 'Production',
  Staging: 'Staging',
  Test: 'Test',
  Develop: 'Develop',
} as const;

export const TASK_STEP_ENUM = {
  NOT_STARTED: 'NOT_STARTED',
  NOT_FINISHED: 'NOT_FINISHED',
  ALREADY_FINISHED: 'ALREADY_FINISHED',
} as const;

export type TaskStep = keyof typeof TASK_STEP_ENUM;

export const HANDLE_TYPE = { HANDLED: 1, SPOT_CHECK: 2, END: 3, SCENE_HANDLED: 4 } as const;

/** True for a record of exactly the three fields `key`, `name` and `value`. */
export const isEnumRecord = (value: unknown): value is EnumRecord =>
  typeof value === 'object' &&
  value !== null &&
  Object.keys(value).length === 3 &&
  'key' in value &&
  'name' in value &&
  'value' in value;

/** Compares whole records: the same key and name with another display text is a different value. */
export const isSameEnum = (received: unknown, expected: EnumRecord) =>
  isEnumRecord(received) &&
  received.key === expected.key &&
  received.name === expected.name &&
  received.value === expected.value;

/** An enum value as an answer may hold it: the whole record, or only its key (a number or its text) or its name. */
export type LooseEnum = Partial<EnumRecord> | number | string | null | undefined;

/** Whether the received value, in whichever shape it came, stands for that one. */
const isEnumValue = (received: LooseEnum, { key, name }: Pick<EnumRecord, 'key' | 'name'>) =>
  (typeof received === 'object' ? [received?.key, received?.name] : [received]).some(
    (part) => part === name || String(part) === String(key),
  );

/** A missing value is neither yes nor no. */
export const isYes = (received: LooseEnum) => isEnumValue(received, WHETHER_YES);
export const isNo = (received: LooseEnum) => isEnumValue(received, WHETHER_NO);

/** Yes or no, as a request body spells it. */
export type Whether = 'WHETHER_YES' | 'WHETHER_NO';
export const toWhether = (flag: boolean): Whether => (flag ? 'WHETHER_YES' : 'WHETHER_NO');

/*
 * Defines the tabs of the annual inspection list and carries a record through its form and back.
 * recordValues flattens a record into strings for the form, objectionTo looks for the first reason
 * not to send those strings, and toSubmission turns the blanks into null for the request. The key
 * lists at the top drive both conversions, so a field missing from them would be neither loaded
 * nor sent.
 */
import { WHETHER_YES } from '@/core/enums';
import type {
  AnnualCounts,
  AnnualInspectionCost,
  AnnualValues,
  DetailType,
  EnumKey,
  NormalKey,
  StatusFilter,
} from './types';

export const ANNUAL_ORANGE = '#F18700';

export type TabKey = 'pending' | 'abort' | 'pass' | 'abandon';
export type Operation = '删除' | '编辑' | '查看详情';

export interface AnnualTab {
  key: TabKey;
  title: string;
  status: StatusFilter;
  count?: keyof AnnualCounts;
  operations: Operation[];
}

export const TABS: readonly AnnualTab[] = [
  {
    key: 'pending',
    title: '待审核',
    status: 'AUDIT_STATUS_PENDING_TRIAL',
    count: 'pendingCount',
    operations: ['删除', '查看详情'],
  },
  { key: 'abort', title: '已驳回', status: 'AUDIT_STATUS_NO_PASS', count: 'rejectCount', operations: ['删除', '编辑'] },
  { key: 'pass', title: '审核通过', status: 'AUDIT_STATUS_PASS', operations: ['查看详情'] },
  { key: 'abandon', title: '废弃', status: 'AUDIT_STATUS_ABANDON', count: 'abandonCount', operations: ['查看详情'] },
];

/**
 * A record in the pending tab that waits for the second audit level loses 删除 and keeps 查看详情.
 * Otherwise the tab's own array is returned, not a copy, so callers must not change it.
 */
export const operationsOf = ({ key, operations }: AnnualTab, { auditStatus }: AnnualInspectionCost): Operation[] =>
  key === 'pending' && auditStatus?.name === 'WAIT_SECOND_LEVEL_AUDIT' ? ['查看详情'] : operations;

export const titleMap: Record<DetailType, string> = { add: '新增年审', edit: '年审编辑', view: '年审明细' };

/**
 * `as const` keeps the numbers literal, so that `repairItem${n}` is typed as a real key and not as
 * any string.
 */
const ITEM_NUMBERS = [1, 2, 3] as const;

const formNormalKey: NormalKey[] = [
  'carId',
  ...ITEM_NUMBERS.flatMap((n) => [`repairItem${n}`, `repairExp${n}`, `repairAnnex${n}`] as const),
  'vehicleLicenseFirstAnnex',
  'vehicleLicenseSecondAnnex',
];
const formEnumKey: EnumKey[] = ['isContainer', 'isPass'];

export const NEW_VALUES: AnnualValues = { isContainer: WHETHER_YES.name, isPass: WHETHER_YES.name };

/**
 * A null record still yields each key, with '' as its value. Enum fields are reduced to their
 * name, the form in which objectionTo compares them.
 */
export const recordValues = (record: AnnualInspectionCost | null): AnnualValues =>
  Object.fromEntries([
    ...formNormalKey.map((key) => [key, String(record?.[key] ?? '')]),
    ...formEnumKey.map((key) => [key, record?.[key]?.name ?? '']),
  ]);

/**
 * `||` turns '' and undefined alike into null, so a cleared field is sent as null and not left
 * out. A fee of '0' is a non-empty string and stays '0'.
 */
export const toSubmission = (values: AnnualValues): AnnualValues =>
  Object.fromEntries([...formNormalKey, ...formEnumKey].map((key) => [key, values[key] || null]));

const LICENCE_PHOTOS = [
  ['vehicleLicenseFirstAnnex', '行驶证正本照片'],
  ['vehicleLicenseSecondAnnex', '行驶证副本照片'],
] as const;

const warning = (text: string) => ({ kind: 'warning', text }) as const;

/** The first thing that stands in the way of sending, as the toast that tells of it. */
export function objectionTo(values: AnnualValues): { kind: 'warning' | 'error'; text: string } | undefined {
  for (const n of ITEM_NUMBERS) {
    const [name, fee, annex] = [values[`repairItem${n}`], values[`repairExp${n}`], values[`repairAnnex${n}`]];
    // An item is either wholly blank or has both name and fee; the photo is optional but demands
    // the other two. With repairExp2 '5' alone, item 2 is begun but has no name, so the warning
    // names 2. A fee of '0' counts as filled in.
    if ((name || fee || annex) && !(name && fee)) return warning(`请补充整改项目${n}的信息`);
  }

  const names = ITEM_NUMBERS.map((n) => values[`repairItem${n}`]).filter(Boolean);
  // Blank names are filtered out first, so two unused items are no duplicates. Two equal names
  // give a set of size 1 against a length of 2.
  if (new Set(names).size < names.length) return warning('整改项不能重复');

  const passed = values.isPass === WHETHER_YES.name;
  for (const [key, label] of LICENCE_PHOTOS) {
    // A photo must be present exactly when the inspection was passed: if passed, a missing one is
    // asked for; if not, a leftover one must be removed.
    if (Boolean(values[key]) !== passed) return warning(`${passed ? '请补充' : '请删除'}${label}`);
  }

  // A name is enough to count an item here, because the loop above has already turned away
  // incomplete ones.
  if (passed || values.isContainer === WHETHER_YES.name || names.length > 0) return undefined;
  return { kind: 'error', text: '【是否有吊箱】、【整改项目】、【是否年审通过】至少选择一个！' };
}

/*
 * Supplies the choices for the order form's select fields. Some lists are fixed here, while others
 * are built from the enum groups loaded from the server. The group numbers are kept in one table,
 * so the codes the screen asks for and the groups the options are read from cannot drift apart.
 */
import type { EnumGroups } from '@/core/enums';
import { enumToOptions, type SelectOption } from '@/core/helpers/options';

export const BUSINESS_TYPE_OPTIONS: SelectOption[] = [
  { label: '网点业务', value: 'BRANCH_BUSINESS' },
  { label: '外部业务', value: 'OUT_BUSINESS' },
  { label: '放空业务', value: 'EMPTY_BUSINESS' },
];

/**
 * Shares only 'NO' with the list for outside orders; the other values name their own business
 * type, so the two lists are not interchangeable.
 */
export const BRANCH_ORDER_EMPTY_OPTIONS: SelectOption[] = [
  { label: '否', value: 'NO' },
  { label: '网点前放空', value: 'BRANCH_BEFORE_EMPTY' },
  { label: '网点后放空', value: 'BRANCH_AFTER_EMPTY' },
];

export const OUT_ORDER_EMPTY_OPTIONS: SelectOption[] = [
  { label: '否', value: 'NO' },
  { label: '外部业务前放空', value: 'OUT_BEFORE_EMPTY' },
  { label: '外部业务后放空', value: 'OUT_AFTER_EMPTY' },
];

/**
 * The values are strings, so a strict comparison with the number 3 would not match '3'.
 */
export const LOCATION_STATUS_OPTIONS: SelectOption[] = [
  { label: '手动输入地址', value: '3' },
  { label: '选择网点地址', value: '2' },
  { label: '选择分拨地址', value: '1' },
];

const GROUPS = { siteTaskType: '87300', businessCategory: '86000', idlerType: '47000', carFeature: '41700' };

export const ENUM_CODES = Object.values(GROUPS);

/** The empty-run categories that a driver may enter himself. */
const OFFERED_CATEGORIES = [
  'ORDER_VENT_OIL',
  'ORDER_VENT_ACCIDENT',
  'ORDER_VENT_OVERTIME',
  'ORDER_VENT_OTHER_REGULAR_LINE',
  'ORDER_VENT_OTHER_GOODS',
  'ORDER_VENT_REGULAR_LINE',
  'ORDER_VENT_HANGING',
  'ORDER_VENT_RENOVATION',
  'ORDER_VENT_SEND_HANGING',
  'ORDER_VENT_CHANGE',
  'ORDER_VENT_CHANGE_HANGING',
  'ORDER_VENT_EMPTY_GOODS',
  'ORDER_VENT_YEAR_CHECK',
  'ORDER_VENT_REPAIR_MAINTAIL',
  'ORDER_VENT_EXTEND',
];

/** The options that carry the values, in the values' order. */
export const filterEnum = (options: SelectOption[], values?: readonly string[]) =>
  values?.flatMap((wanted) => options.find(({ value }) => value === wanted) ?? []) ?? options;

/**
 * Only the categories are narrowed, and they take the order of `OFFERED_CATEGORIES`. Wanting B, X,
 * A from the options A, B, C gives B, A: X has no option and drops out, and C was not wanted.
 */
export const enumOptionsOf = (groups: EnumGroups) => ({
  siteTaskType: enumToOptions(groups, GROUPS.siteTaskType),
  businessCategory: filterEnum(enumToOptions(groups, GROUPS.businessCategory), OFFERED_CATEGORIES),
  idlerType: enumToOptions(groups, GROUPS.idlerType),
  carFeature: enumToOptions(groups, GROUPS.carFeature),
});

/**
 * Derived from the function, so a group added there reaches the schema's type by itself.
 */
export type EnumOptions = ReturnType<typeof enumOptionsOf>;

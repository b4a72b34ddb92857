import { type EnumGroups, type EnumRecord, isEnumRecord } from '../enums';
import { isObject } from '../json';

export interface SelectOption<Value = string> {
  label: string;
  value: Value;
}

/** An option that stands for the text that it shows. */
export const textOption = (text: string): SelectOption => ({ label: text, value: text });

export const enumOption = ({ name, value }: EnumRecord): SelectOption => ({ label: value, value: name });

export const enumToOptions = (groups: EnumGroups | null | undefined, code: string | number): SelectOption[] =>
  (groups?.[code] ?? []).map(enumOption);

export const renderOptiopns = (code: string | number, groups: EnumGroups | null | undefined) =>
  enumToOptions(groups, code);

const mapFields = (record: object, map: (value: unknown) => unknown) =>
  Object.fromEntries(Object.entries(record).map(([field, value]) => [field, map(value)]));

/** Copies of the rows in which each field that holds an enum-like record holds its name. One level only. */
export const resolveEmunArray = (rows: readonly object[] = []) =>
  rows.map((row) => mapFields(row, (value) => (isObject(value) && value.name && value.value ? value.name : value)));

function withEnumNames(value: unknown): unknown {
  if (isEnumRecord(value)) return value.name;
  if (Array.isArray(value)) return value.map(withEnumNames);
  return isObject(value) ? mapFields(value, withEnumNames) : value;
}

/** Turns what the server sent into what it expects back: every enum record, at any depth, becomes its name. */
export const formatEnum = (value: unknown) =>
  Array.isArray(value) || (isObject(value) && !isEnumRecord(value)) ? withEnumNames(value) : null;

import { findOption, type OptionValue, type SelectOption } from '../options';

export interface PickerColumn {
  key: string;
  items: readonly SelectOption[];
  testID?: string;
}

export type PickerData = readonly SelectOption[] | readonly PickerColumn[];

/** The chosen value by column key. */
export type Selections = Record<string, OptionValue | undefined>;

/** A select holds a list of its one choice, but also takes the bare value. */
export type SelectValue = OptionValue | OptionValue[] | null | undefined;

export const currentValue = (value: SelectValue) => (Array.isArray(value) ? value[0] : value);

const isMultiColumn = (data: PickerData): data is readonly PickerColumn[] => data[0] !== undefined && 'key' in data[0];

/** Flat data is repeated in `count` columns, keyed "col_1", "col_2" and so on. */
export function toColumns(data: PickerData, count: number): readonly PickerColumn[] {
  if (isMultiColumn(data)) return data;
  if (data.length === 0) return [];
  return Array.from({ length: count }, (_, index) => {
    const key = `col_${index + 1}`;
    return { key, testID: key, items: data };
  });
}

export function readSelections(
  columns: readonly PickerColumn[],
  selections: Selections,
): { refusal: string } | { values: OptionValue[]; labels: string[] } {
  const picked = columns.map(({ key }) => selections[key]);
  if (picked.includes('loading')) return { refusal: '请等待数据加载完成后再选择' };
  if (picked.includes('noData')) return { refusal: '选择内容暂无数据' };
  const values = picked.filter((value) => value !== undefined);
  if (values.length === 0 || values.length < columns.length) return { refusal: '选择数据不能为空' };
  return { values, labels: columns.map(({ items }, index) => findOption(items, values[index])?.label ?? '') };
}

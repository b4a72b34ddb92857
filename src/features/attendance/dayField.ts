import type { DateTimeField } from '@/forms/FormFieldItem';

/** A required day; none is barred, since the back end judges them. */
export const dayField = (field: Omit<DateTimeField, 'type'>): DateTimeField => ({
  type: 'dateTime',
  mode: 'date',
  placeholder: '请选择时间',
  rules: { required: '时间不能为空' },
  ...field,
});

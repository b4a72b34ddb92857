import type { DateTimeField } from '@/forms/FormFieldItem';

/** A required day; none is barred, since the back end judges them. */
export const dayField = <Name extends string>(
  field: Omit<DateTimeField, 'type'> & { name: Name },
): DateTimeField & { name: Name } => ({
  type: 'dateTime',
  mode: 'date',
  placeholder: '请选择时间',
  rules: { required: '时间不能为空' },
  ...field,
});

/*
 * Describes the select for the business status, with options from the enum group and the open
 * task's default as its start.
 */
import type { EnumGroups } from '@/core/enums';
import { enumToOptions } from '@/core/helpers/options';
import type { FormFieldItem } from '@/forms/FormFieldItem';
import { BUSINESS_STATUS_GROUP, type Choice, type OpenTask } from './rules';

/**
 * The default option is read unguarded, so the state needs one even without a task.
 */
export const businessStatusField = (
  { defaultOption, defaultSelections }: OpenTask,
  enums: EnumGroups,
  placeholder: string,
): FormFieldItem<{ businessStatus: Choice }> => ({
  type: 'select',
  label: '业务状态',
  name: 'businessStatus',
  placeholder,
  options: enumToOptions(enums, BUSINESS_STATUS_GROUP),
  initValue: defaultOption.value,
  defaultOption,
  defaultSelections,
  rules: { required: '请选择业务状态' },
});

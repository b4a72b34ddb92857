/*
 * Describes the three fields of the card form: bank, card number and holder. The holder's name is
 * filled in and locked, and the number is checked against the chosen bank.
 */
import type { SelectOption } from '@/core/helpers/options';
import type { FormFieldItem } from '@/forms/FormFieldItem';
import { cardNumberError } from './rules';

export interface ChangeWageValues {
  /** The chosen bank's enum name, as a list of one. */
  reBankName: string[];
  reBankAccount: string;
  reBankerName: string;
}

const prompted = (text: string) => ({ label: text, placeholder: text });

export function changeWageFields(banks: SelectOption[], holder = ''): FormFieldItem<ChangeWageValues>[] {
  // `flat` lets a bare value and a list of one be handled alike. With no bank chosen the text is
  // undefined, and `cardNumberError` then raises no objection.
  const bankText = (chosen: unknown) => banks.find(({ value }) => [chosen].flat().includes(value))?.label;
  return [
    {
      name: 'reBankName',
      ...prompted('请选择开户行'),
      type: 'select',
      options: banks,
      rules: { required: '请选择开户行' },
    },
    {
      name: 'reBankAccount',
      ...prompted('请输入卡号'),
      type: 'input',
      rules: {
        required: '请输入卡号',
        validate: (number: string, values: Record<string, unknown>) =>
          cardNumberError(number, bankText(values.reBankName)),
      },
    },
    { name: 'reBankerName', ...prompted('请输入办卡人姓名'), type: 'input', disabled: true, initValue: holder },
  ];
}

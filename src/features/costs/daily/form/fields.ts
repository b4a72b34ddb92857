/*
 * Builds the row descriptions for the forms of a claim: cost blocks, photos and the payee's
 * account. Starting values come from the claim, while the mode, options and callbacks come in as
 * settings from useClaimForm, which hands the finished rows to the forms. A typed amount goes out
 * through addTotal to the shared cost blocks, so the total follows without the forms being read.
 */
import dayjs from 'dayjs';
import { color } from '@/components/theme';
import { enumOption, type SelectOption, textOption } from '@/core/helpers/options';
import type { FormFieldItem, InputField } from '@/forms/FormFieldItem';
import { moneyReg } from '@/forms/rules';
import type { NamedRecord } from '@/forms/widgets/searchSelect/sections';
import { checkPeriod, checkPlaces, isRejected } from '../rules';
import type {
  AccountValues,
  BlockValues,
  DailyCostApply,
  DailyCostApplyDetail,
  FirstBlockValues,
  FormType,
  PhotoValues,
} from '../types';

export interface BlockSettings {
  isView: boolean;
  testData: readonly NamedRecord[];
  /** What the city search opens with. */
  currentCity: string;
  /**
   * The position counts from 0 over the whole claim, the first block included, and the amount is
   * the text as typed.
   */
  addTotal: (position: number, amount: string) => void;
}

/**
 * The rows common to the first and the further blocks. The position picks the rules that differ
 * and tells addTotal whose amount has changed.
 */
function blockItems(
  position: number,
  detail: DailyCostApplyDetail,
  settings: BlockSettings,
): FormFieldItem<BlockValues>[] {
  const { departure, destination, startTime, endTime } = detail;
  const disabled = settings.isView;
  const isFirst = position === 0;
  // Counts characters, the decimal point included: 12345.67 has 8 and fits the first block, while
  // a further block takes up to 6, such as 123.45.
  const longestAmount = isFirst ? 8 : 6;
  // Places and times come in pairs. If a detail has only one half, the row starts empty and its
  // required rule asks for both.
  return [
    {
      name: 'port',
      label: '地点',
      type: 'searchSelectList',
      disabled,
      options: settings.testData,
      firstPlaceholder: '请选择出发地',
      secondPlaceholder: '请选择目的地',
      currentSearchValue: settings.currentCity,
      initValue: departure && destination ? [textOption(departure), textOption(destination)] : '',
      rules: { required: '请选择地点', validate: checkPlaces },
    },
    {
      name: 'time',
      label: '时间',
      type: 'periodDateTime',
      mode: 'datetime',
      disabled,
      placeholder: '请选择时间',
      initValue: startTime && endTime ? [startTime, endTime] : '',
      rules: {
        required: '请选择时间',
        // The current time is taken inside the function, so the period is checked against the
        // moment of validation and not against the moment the rows were built.
        validate: (period: BlockValues['time']) => checkPeriod(period, dayjs(), startTime),
      },
    },
    {
      name: 'cost',
      label: '金额',
      keyboardType: 'numeric',
      disabled,
      placeholder: '请输入金额',
      extra: '元',
      innerStyle: { color: color.label.tips },
      initValue: String(detail.cost ?? ''),
      rules: {
        required: '请输入金额',
        maxLength: { value: longestAmount, message: `长度不能超过${longestAmount}位` },
        pattern: { value: moneyReg, message: '金额请输入数字，小数点最多后两位' },
      },
      // The text is passed on before any rule has checked it, so the total can move while the
      // amount is still invalid.
      onChangeText: (value) => settings.addTotal(position, value),
    },
    {
      name: 'remark',
      label: '备注',
      disabled,
      placeholder: '请输入备注',
      initValue: detail.remark,
      rules: isFirst ? { required: '请输入备注' } : { maxLength: { value: 50, message: '最多输入50个字' } },
    },
  ];
}

/** The first cost block, whose cost item applies to the whole claim. */
export const formItems = (
  claim: DailyCostApply,
  settings: BlockSettings,
  options: SelectOption[],
): FormFieldItem<FirstBlockValues>[] => [
  {
    name: 'costItem',
    label: '费用项',
    type: 'select',
    disabled: settings.isView || isRejected(claim),
    placeholder: '选择费用项',
    options,
    defaultOption: claim.costItem ? enumOption(claim.costItem) : undefined,
    rules: { required: '请选择费用项' },
  },
  ...blockItems(0, claim.dailyCostApplyDetailList?.[0] ?? {}, settings),
];

/** A further cost block; `i` is 0 for the one after the first. */
export const addReportItems = ({ i, ...settings }: BlockSettings & { i: number }, detail: DailyCostApplyDetail) =>
  blockItems(i + 1, detail, settings);

/**
 * The form names the photos annexList and the claim names them attachment, so the stored ones are
 * mapped here. At least one is required.
 */
export const photoItems = (claim: DailyCostApply, { isView }: { isView: boolean }): FormFieldItem<PhotoValues>[] => [
  {
    name: 'annexList',
    label: '附件',
    type: 'muilityUpload',
    limit: 10,
    disabled: isView,
    initValue: claim.attachment,
    rules: { required: '请上传照片,最多10张' },
  },
];

interface AccountSettings {
  formType: FormType;
  bankCardNumber: Pick<InputField, 'onChangeText'>;
  /**
   * Focus searches with an empty text and typing with the text entered. Picking a branch starts
   * the look-up that fills in the bank type.
   */
  accountBank: {
    handleFocus: () => void;
    handleSearch: (text: string) => void;
    handleSelected: (branch: string) => void;
    accountBankOptions: SelectOption[];
    loading: boolean;
  };
}

export function creatorItems(
  claim: DailyCostApply,
  { formType, bankCardNumber, accountBank }: AccountSettings,
): FormFieldItem<AccountValues>[] {
  // The account can be changed on a new claim only. A rejected claim under correction keeps the
  // one it was filed with.
  const isLocked = formType !== 'add';
  // The field name is also the key into the claim for the starting value. The payee and the bank
  // type are locked in every mode yet still required, so an empty one blocks the submit;
  // completeAccount looks them up again before the account is read.
  const row = (name: keyof AccountValues, label: string, disabled: boolean) => ({
    name,
    label,
    disabled,
    placeholder: `请输入${label}`,
    initValue: claim[name],
    rules: { required: `请输入${label}` },
  });
  const card = row('bankCardNumber', '收款账号', isLocked);
  return [
    row('accountName', '收款人', true),
    {
      ...card,
      keyboardType: 'numeric',
      rules: {
        ...card.rules,
        // Only these two exact lengths pass, so 17 or 18 characters are refused. Returning
        // undefined tells react-hook-form that the value is valid.
        validate: (number: string) => ([16, 19].includes(number.length) ? undefined : '请输入16位或19位银行卡号'),
      },
      onChangeText: bankCardNumber.onChangeText,
    },
    {
      ...row('accountBank', '开户行', isLocked),
      type: 'searchBar',
      options: accountBank.accountBankOptions,
      loading: accountBank.loading,
      onFocus: accountBank.handleFocus,
      onChangeText: accountBank.handleSearch,
      onSelected: accountBank.handleSelected,
    },
    row('bankName', '银行类型', true),
  ];
}

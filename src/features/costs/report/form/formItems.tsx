/*
 * Assembles the rows that a cost report has whatever its item, then adds what fines and parking
 * fees need. The chosen item, currenCost, decides the place row, the check on the amount and the
 * extra rows at the end. Initial values come from queryInfo, while searches, location and the unit
 * price check come in through the context. The names given here are the ones that reportBody reads
 * on sending, so the two must change together.
 */
import { Icons } from '@/components/Icons';
import { textOption } from '@/core/helpers/options';
import type { FormFieldItem } from '@/forms/FormFieldItem';
import { moneyReg } from '@/forms/rules';
import type { DateValue } from '@/forms/widgets/date/dateText';
import { address, time } from '@/icons/fields';
import { costRow, figureStyle, figureText, itemRow, placeRow, RowAction, siteChoice, timeRow } from '../fields';
import { FUEL_ITEM, isFineItem, PARKING_ITEM } from '../rules';
import { futureTimeError, parkingError } from './rules';
import type { ReportValues, RowContext } from './types';

/**
 * The length counts characters, the decimal point included: 12345.67 just fits with eight. The
 * subject appears in the pattern's message alone.
 */
export const figureRules = (subject: string) => ({
  maxLength: { value: 8, message: '长度不能超过8位' },
  pattern: { value: moneyReg, message: `${subject}请输入数字，小数点最多后两位` },
});

/**
 * A fine's place has the name _happenPlace because its value is a list of options, not a text. On
 * sending, the labels are joined, as in 江苏省-苏州市, and replace happenPlace. A stored place that is
 * not a list leaves the picker empty.
 */
function finePlaceItems({ queryInfo, search }: RowContext): FormFieldItem<ReportValues>[] {
  // The search settings are spread first, so the label, placeholder and rules given here win over
  // any that they bring.
  const authority = (name: 'punishCheckpoint' | 'punishBrigade', label: string): FormFieldItem<ReportValues> => ({
    ...search(name),
    label,
    manual: true,
    showClear: false,
    placeholder: '请输入',
    rules: { required: '请输入/选择' },
    initValue: queryInfo[name],
  });
  return [
    {
      name: '_happenPlace',
      label: '发生地点',
      type: 'cityPicker',
      attributes: { labelInValue: true },
      placeholder: '请选发生地点',
      rules: { required: '请选发生地点' },
      initValue: Array.isArray(queryInfo.happenPlace) ? queryInfo.happenPlace : [],
    },
    authority('punishCheckpoint', '处罚服务区/检查站'),
    authority('punishBrigade', '所属大队/中队'),
    { name: 'punisherName', label: '民警姓名', placeholder: '请输入民警姓名', initValue: queryInfo.punisherName },
    {
      name: 'punishReason',
      label: '处罚原因',
      type: 'select',
      options: ['车辆三超', '其他'].map(textOption),
      placeholder: '请选择',
      rules: { required: '请选择处罚原因' },
      initValue: queryInfo.punishReason,
    },
    { name: 'punishApplyRemark', label: '说明', placeholder: '请输入', initValue: queryInfo.punishApplyRemark },
  ];
}

function pointItems({ queryInfo, search, filled }: RowContext): FormFieldItem<ReportValues>[] {
  // The visible label is name|employee id, and the key appends the driver's id: 张建国|driver01|1001.
  // fineFields splits the key at each bar in that order, so the order must match and no part may
  // contain a bar itself.
  const label = `${queryInfo.pointDeductDriverName ?? ''}|${queryInfo.pointDeductDriverEmpId ?? ''}`;
  return [
    {
      ...search('pointDeductDriverConfig'),
      label: '驾驶员',
      labelInValue: true,
      placeholder: '请选择驾驶员',
      rules: { required: '请选择驾驶员' },
      initValue: queryInfo.pointDeductDriver ? { key: `${label}|${queryInfo.pointDeductDriver}`, label } : '',
    },
    {
      name: 'pointDeduct',
      label: '扣分',
      keyboardType: 'numeric',
      placeholder: '请输入分数',
      extra: '分',
      need: 'needCostValue',
      rules: { pattern: { value: /^(\d|1[0-2])$/, message: '分数必须在0-12' } },
      initValue: figureText(queryInfo.pointDeduct),
      innerStyle: figureStyle(filled.pointDeduct),
    },
  ];
}

/**
 * The choice is sent as locationName and locationCode, which reportBody adds for the parking item
 * alone.
 */
const centreItem = ({ queryInfo, search }: RowContext): FormFieldItem<ReportValues> => ({
  ...search('locationConfig'),
  label: '发生分拨',
  labelInValue: true,
  placeholder: '请选择发生分拨',
  rules: { required: '请选择发生分拨' },
  initValue: siteChoice(queryInfo),
  extra: <Icons xml={address} size={24} />,
});

/** The rows of every report, with what a fine and a parking fee add to them. */
export function formItems(context: RowContext): FormFieldItem<ReportValues>[] {
  const { queryInfo, currenCost } = context;
  const isFine = isFineItem(currenCost);
  const isParking = currenCost === PARKING_ITEM;
  // A returned text is the error and undefined lets the amount pass. Fuel ignores the amount given
  // here, since its unit price also depends on the litres. For parking, 49.99 is refused and 50
  // passes.
  const checkAmount = (cost: string) => {
    if (currenCost === FUEL_ITEM) return context.checkUnitPrice();
    return isParking ? parkingError(cost) : undefined;
  };
  // The array's order is the order of the rows. In the first row the search settings come after
  // itemRow and may override it. The time rule takes Date.now() when it runs, so a form left open
  // compares with the current minute and not with the one in which it was drawn.
  return [
    { ...itemRow(queryInfo), ...context.search('carCostApplyConfigName'), rules: { required: '请选择费用项' } },
    {
      ...timeRow(queryInfo),
      need: 'needHappenTime',
      rules: { validate: (moment: DateValue) => futureTimeError(moment, Date.now()) },
      extra: <RowAction icon={time} size={18} label="清除时间" onPress={context.clearTime} />,
    },
    ...(isFine ? finePlaceItems(context) : [{ ...placeRow(queryInfo, context.locate), need: 'needHappenPlace' }]),
    {
      ...costRow(queryInfo, context.filled.cost),
      need: 'needCostValue',
      rules: { ...figureRules('金额'), validate: checkAmount },
    },
    ...(isFine ? pointItems(context) : []),
    ...(isParking ? [centreItem(context)] : []),
  ];
}

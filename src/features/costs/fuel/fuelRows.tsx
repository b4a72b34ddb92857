/*
 * Turns a fuel report and its context into the list of form rows. `fuelRows` sets the order and
 * joins the rows of the helpers, which vary with two things: the cost item, and whether the report
 * is made by scanning. Nothing is stored here; initial values come from `report`, and every action
 * goes out through a callback of the context.
 */
import { StyleSheet } from 'react-native';
import { Icons } from '@/components/Icons';
import { Text } from '@/components/Text';
import { TouchableOpacityEm } from '@/components/TouchableOpacityEm';
import { color, size } from '@/components/theme';
import type { CostItemConfig } from '@/core/api/basicData';
import type { SelectOption } from '@/core/helpers/options';
import type { FormFieldItem, InputField, SearchBarField } from '@/forms/FormFieldItem';
import type { OptionValue } from '@/forms/widgets/options';
import type { LabelledValue } from '@/forms/widgets/search/SearchBar';
import { down } from '@/icons/arrows';
import { scan, time } from '@/icons/fields';
import { costRow, figureText, itemRow, placeRow, RowAction, siteChoice, timeRow } from '../report/fields';
import { FUEL_ITEM, type FuelChoices } from '../report/rules';
import { photoRows } from './photoRows';
import { type FuelFacts, figureError, litresError, SCAN_FIRST } from './rules';
import type { FuelFigures, FuelValues } from './types';

/**
 * The part of a search field that differs between plates and sites; the rows add the name, label
 * and rules.
 */
export type Search = Pick<SearchBarField, 'options' | 'loading' | 'onFocus' | 'onChangeText'>;

/**
 * `FuelFacts` and `FuelChoices` bring the report, the scan state and the oil choices; the fields
 * below are what the screen adds.
 */
export interface FuelRowContext extends FuelFacts, FuelChoices {
  isView: boolean;
  hasAmount: boolean;
  isTankFull: boolean;
  config: CostItemConfig | undefined;
  yesOrNo: SelectOption[];
  plates: Search;
  sites: Search;
  onScan: () => void;
  onChangePlate: () => void;
  onLocate: () => void;
  onPickReason: () => void;
  onSite: (site: LabelledValue<string>) => void;
  onGrade: (values: OptionValue[]) => void;
  onFigure: (typed: keyof FuelFigures) => void;
}

/** A required row asks with the same words as its placeholder. */
const asking = (prompt: string) => ({ placeholder: prompt, rules: { required: prompt } });

/**
 * In scan mode the plate is a disabled field filled by scanning; otherwise it is searched for by
 * hand.
 */
function plateRow({ report, isScanMode, isView, scanData, ...context }: FuelRowContext): FormFieldItem<FuelValues> {
  // `||` makes an empty `spareCarId` fall back to `carId`, where `??` would keep the empty string.
  const row = { name: 'carId' as const, label: '车牌号', initValue: report.spareCarId || report.carId };
  if (!isScanMode) return { ...row, type: 'searchBar', ...context.plates, ...asking('请选择车牌号') };
  const changeLink = (
    <TouchableOpacityEm aria-label="改车牌" onPress={context.onChangePlate}>
      <Text style={styles.link}>(改车牌)</Text>
    </TouchableOpacityEm>
  );
  // The link for changing the plate appears once there is a plate to change, stored or just
  // scanned, and not while viewing.
  return {
    ...row,
    ...asking(SCAN_FIRST),
    disabled: true,
    labelExtra: !isView && (row.initValue || scanData?.carId) ? changeLink : undefined,
    extra: <RowAction icon={scan} label="扫码" onPress={context.onScan} />,
  };
}

/**
 * A repair (维修费) asks for its content, a fuel item for site and diesel grade, and any other item
 * adds no row.
 */
function itemRows({ report, ...context }: FuelRowContext): FormFieldItem<FuelValues>[] {
  if (report.carCostApplyConfigName === '维修费') {
    const initValue = report.otherFields?.maintenanceContent;
    return [{ name: 'maintenanceContent', label: '维修内容', ...asking('请输入维修内容'), initValue }];
  }
  if (report.carCostApplyConfigName !== FUEL_ITEM) return [];
  // Turns a null grade into undefined, so `defaultOption` is simply left unset.
  const grade = report.dieselOilType || undefined;
  return [
    {
      name: 'fuelLocation',
      label: '加油分拨',
      type: 'searchBar',
      labelInValue: true,
      ...context.sites,
      ...asking('请选择加油分拨'),
      initValue: siteChoice(report),
      onSelected: context.onSite,
    },
    {
      name: 'dieselOilType',
      label: '柴油标号',
      type: 'select',
      options: context.oilPriceVos,
      defaultOption: grade,
      disabled: context.disabledOil,
      ...asking('请选择柴油标号'),
      initValue: grade?.value ? [grade.value] : '',
      onOk: context.onGrade,
    },
  ];
}

type FigureField = InputField & { name: keyof FuelFigures };

/**
 * Builds unit price, quantity and amount from one pattern, for example the placeholder 请输入单价 for
 * the label 单价. Units come from the item's configuration and stay blank until it has arrived.
 */
function figureRows({ report, config, onFigure, ...context }: FuelRowContext): FigureField[] {
  const isFuel = report.carCostApplyConfigName === FUEL_ITEM;
  // `limit` speaks first and `figureError` only if it has no message, so a quantity of fuel is
  // held to the litres rule before the general one.
  const figure = (name: keyof FuelFigures, label: string, limit?: typeof litresError): FigureField => ({
    name,
    label,
    keyboardType: 'numeric',
    placeholder: `请输入${label}`,
    rules: { required: `请输入${label}`, validate: (text) => limit?.(text) ?? figureError(label, text) },
    initValue: figureText(report[name]),
    // Passes on which figure was typed, not its text, so the receiver has to read the value from
    // the form.
    onChangeText: () => onFigure(name),
  });
  const price = figure('unitPrice', '单价');
  const isLocked = context.disabledOldPrice;
  // In the amount row `figure` is spread last, so its name, label and rules override those of
  // `costRow`, while other properties of that row remain.
  return [
    {
      ...price,
      extra: config?.unitPriceInfo?.unit,
      disabled: isLocked,
      // The staff cannot mend what they cannot type. A missing price is told when they send.
      rules: isLocked ? { required: false } : price.rules,
    },
    { ...figure('number', '数量', isFuel ? litresError : undefined), extra: config?.numberInfo?.unit },
    { ...costRow(report, context.hasAmount), ...figure('cost', '金额') },
  ];
}

/**
 * The scan mode locks the time, drops its warning, hides the reason for a late entry and restricts
 * the photos to the camera. Without it the time is open and a reason is required.
 */
export function fuelRows(context: FuelRowContext): FormFieldItem<FuelValues>[] {
  const { report, isScanMode, isView } = context;
  // The item row is a fixed display here: its options are emptied and it is disabled, whatever
  // `itemRow` provides.
  const rows: FormFieldItem<FuelValues>[] = [
    { ...itemRow(report), options: [], disabled: true },
    plateRow(context),
    {
      ...timeRow(report),
      disabled: isScanMode,
      warn: isScanMode ? undefined : '请务必输入准确的加油时间',
      extra: <Icons xml={time} size={18} />,
    },
    { ...placeRow(report, context.onLocate), ...asking('请输入发生地点') },
    ...itemRows(context),
    ...figureRows(context),
    {
      name: 'isFull',
      label: '是否满箱',
      type: 'radio',
      options: context.yesOrNo,
      rules: { required: '请选择是否满箱' },
      initValue: report.isFull?.name,
    },
    { name: 'aduitStatus', label: '审核状态', hide: !isView, initValue: report.auditStatus?.value },
    ...photoRows(report, {
      ofFuel: report.carCostApplyConfigName === FUEL_ITEM,
      ofFullTank: context.isTankFull,
      onlyCamera: isScanMode,
    }),
    {
      name: 'supplementReason',
      label: '补录原因',
      hide: isScanMode,
      ...asking('请下拉选择或输入原因'),
      initValue: report.supplementReason,
      extra: <RowAction icon={down} size={16} label="选择补录原因" onPress={context.onPickReason} />,
    },
  ];
  // `disabled` is spread last, so viewing locks every row, even one that set the flag to false
  // itself.
  return isView ? rows.map((row) => ({ ...row, disabled: true })) : rows;
}

const styles = StyleSheet.create({ link: { fontSize: size.minor, color: color.font.textEmphasisTips } });

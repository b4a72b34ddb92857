import type { ConfigType } from 'dayjs';
import type { EnumRecord } from '@/core/enums';
import { type SelectOption, textOption } from '@/core/helpers/options';
import { formatTime } from '@/core/helpers/time';
import type { Identity } from '@/core/http/credentials';
import type { CostApplyRecord, CostReportForm, OilPriceOption } from './types';

export const REPORT_ENUM_CODES = '40400, 40600, 40700, 40500, 40600, 12300, 40200, 21300, 42500, 19100, 48700';

export const FUEL_ITEM = '加油费';
export const PARKING_ITEM = '停车费';
/** The one grade whose price the staff may change. */
export const LNG = '天然气LNG';

/** The fines that come with a violation notice; the plain "罚款" is not one of them. */
export const isFineItem = (itemName?: string | null) => itemName === '三超罚款' || itemName === '违章罚款';

function figuresAsText<Fields extends object>(fields: Fields): Fields {
  const figures = Object.entries(fields).filter(([name, value]) => name !== 'id' && typeof value === 'number');
  return { ...fields, ...Object.fromEntries(figures.map(([name, value]) => [name, String(value)])) };
}

const gradeOption = (grade?: Partial<EnumRecord> | null): Partial<SelectOption> =>
  grade?.name ? { value: grade.name, label: grade.value } : {};

export function toFormShape(record: CostApplyRecord, identity: Identity): CostReportForm {
  const { otherFields, happenPlace, annexFieldRange, carCostApplyConfigName } = record;
  const isService = identity === 'service';
  const furtherPhotos = isService ? [] : annexFieldRange || [];
  const isFine = isFineItem(carCostApplyConfigName);
  return {
    ...figuresAsText(record),
    ...(otherFields && { otherFields: figuresAsText(otherFields) }),
    ...Object.fromEntries(furtherPhotos.map(({ annexName, image }) => [annexName, image ?? ''])),
    ...(isFine && { happenPlace: happenPlace ? String(happenPlace).split('-').map(textOption) : [] }),
    dieselOilType: gradeOption(isService ? record.dieselOilType : null),
  };
}

export interface FuelChoices {
  disabledOil?: boolean;
  disabledOldPrice?: boolean;
  oilPriceVos?: OilPriceOption[];
}

export const isGas = ({ dieselOilType }: CostReportForm) => (dieselOilType || undefined)?.label === LNG;

/** The grades on offer and what is locked; without a price list they stay as they were. */
export function fuelChoices(report: CostReportForm, prices: CostApplyRecord): FuelChoices {
  if (prices.carCostApplyConfigName !== FUEL_ITEM) return { disabledOil: true, disabledOldPrice: true };
  if (!prices.oilPriceVos?.length) return {};
  return {
    disabledOil: prices.oilPriceVos.length === 1,
    disabledOldPrice: !isGas(report),
    oilPriceVos: prices.oilPriceVos.map(({ dieselOilType: grade, unitPrice }) => ({
      label: grade?.value ?? '',
      value: grade?.name ?? '',
      price: unitPrice,
    })),
  };
}

/** The report with a site's price data in it. A single grade is chosen at once. */
export function withPrices(report: CostReportForm, prices: CostApplyRecord): CostReportForm {
  // The prices come as a record with `id: null`, and another id would start the form afresh.
  const priced = { ...report, ...prices, id: report.id };
  if (prices.carCostApplyConfigName !== FUEL_ITEM) return priced;
  const [first, ...others] = prices.oilPriceVos ?? [];
  if (!first) return { ...report, dieselOilType: '', unitPrice: '', locationCode: '', locationName: '' };
  const grade =
    others.length === 0
      ? { dieselOilType: gradeOption(first.dieselOilType), unitPrice: first.unitPrice }
      : { dieselOilType: report.dieselOilType ?? '', unitPrice: report.unitPrice ?? '' };
  return { ...priced, ...grade };
}

/** A report's time goes to the minute. */
export const sentTime = (time: ConfigType) => formatTime(time, 'YYYY-MM-DD HH:mm:00');

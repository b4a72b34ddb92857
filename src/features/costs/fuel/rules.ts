/*
 * Holds the decisions of the refuelling form as plain functions without state, so the form hook
 * and the pricing hook can share them and tests can call them directly. Figures travel as the text
 * typed in the rows; they become numbers only for a comparison or in the body that is sent. Before
 * sending, refusalOf judges the values together with the scan facts, and fuelReportBody then turns
 * the same two inputs into the request.
 */
import type { ConfigType } from 'dayjs';
import { toWhether } from '@/core/enums';
import { divide, multiply, toFixed } from '@/core/money';
import { moneyReg } from '@/forms/rules';
import { currentValue } from '@/forms/widgets/select/selection';
import { isExpired } from '../qrCode/payload';
import { sentTime } from '../report/rules';
import type { CostReportBody, CostReportForm, FuelConfirmQrPayload } from '../report/types';
import type { FuelFigures, FuelValues } from './types';

export const CODE_EXPIRED = '二维码失效，重新生成二维码扫码';
export const SCAN_FIRST = '请扫描司机二维码';

export function figureError(label: string, text: string) {
  if (!moneyReg.test(text)) return '请输入数字，小数点最多后两位';
  return Number(text) === 0 ? `${label}必须大于0` : undefined;
}

/**
 * Exactly 1500 passes. Text that is no number passes too, because NaN > 1500 is false, so this
 * limit does not replace the format check in figureError.
 */
export const litresError = (text: string) => (Number(text) > 1500 ? '加油数量不能超过1500升' : undefined);

/** The amount for the price and the quantity; nothing while one of them is missing. */
export const amountOf = ({ unitPrice, number }: FuelFigures): FuelFigures =>
  unitPrice && number ? { cost: toFixed(multiply(unitPrice, number)) } : {};

/** The figure that follows from the one just typed. */
export function derivedFigure(typed: keyof FuelFigures, figures: FuelFigures): FuelFigures {
  // Half-typed text such as "3." changes nothing, so the other figures stay while the user is
  // still typing.
  if (!moneyReg.test(figures[typed] ?? '')) return {};
  if (typed !== 'cost') return amountOf(figures);
  // The price stays fixed and the quantity gives way: 100 at a price of 3 gives 33.33. A missing,
  // empty or zero price fails the comparison, which also keeps the division from meeting a zero.
  return Number(figures.unitPrice) > 0 ? { number: toFixed(divide(figures.cost, figures.unitPrice)) } : {};
}

export interface FuelFacts {
  report: CostReportForm;
  isScanMode: boolean;
  scanData?: FuelConfirmQrPayload;
  /** The plate that the staff put in place of the scanned one. */
  spareCarId: string;
}

/** Why a form whose rows are all valid still cannot be sent. */
export function refusalOf(values: FuelValues, { report, isScanMode, scanData }: FuelFacts, now: ConfigType) {
  // A missing code is reported before an expired one. A stored report passes without a code.
  if (isScanMode && !scanData?.confirmerCode && !report.id) return SCAN_FIRST;
  if (isScanMode && scanData?.time && isExpired(scanData.time, now)) return CODE_EXPIRED;
  const item = values.carCostApplyConfigName || undefined;
  // An undefined price means that the row is not shown and is no obstacle; an empty text counts as
  // 0 and is refused.
  const hasPrice = values.unitPrice === undefined || Number(values.unitPrice) > 0;
  return item?.label && hasPrice ? undefined : '当前分拨中心没有绑定标准油价，请联系管理员！';
}

export function fuelReportBody(values: FuelValues, facts: FuelFacts): CostReportBody {
  const { report, isScanMode, spareCarId } = facts;
  // Outside scan mode the code is dropped as a whole, so its order and confirmer cannot get into a
  // late entry.
  const scanned = isScanMode ? facts.scanData : undefined;
  const item = values.carCostApplyConfigName || undefined;
  const site = values.fuelLocation || undefined;
  return {
    id: report.id,
    carCostApplyConfigName: item?.label,
    carCostApplyConfigId: item?.key,
    orderId: scanned?.orderId || report.orderId || undefined,
    cost: Number(values.cost || 0),
    number: Number(values.number || 0),
    unitPrice: Number(values.unitPrice || 0),
    happenPlace: values.happenPlace,
    annex1Id: values.annex1Id || null,
    annex2Id: values.annex2Id || null,
    annex3Id: values.annex3Id || null,
    happenTime: sentTime(values.happenTime),
    // In scan mode the row may show the spare plate, which must not replace the scanned one.
    carId: (isScanMode && (scanned?.carId || report.carId)) || values.carId,
    spareCarId,
    supplementReason: values.supplementReason,
    otherFields: {
      fuelLocation: site?.label || null,
      fuelMode: 'CENTRALIZED_REFUELING',
      maintenanceContent: values.maintenanceContent || null,
      fuelMeterMileage: 0,
    },
    whetherSupplement: toWhether(!isScanMode),
    locationCode: site?.key || null,
    dieselOilType: currentValue(values.dieselOilType)?.toString() || undefined,
    isFull: values.isFull,
    confirmerCode: scanned?.confirmerCode || undefined,
  };
}

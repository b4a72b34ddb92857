import dayjs, { type ConfigType } from 'dayjs';
import type { CostItemConfig, PriceBounds } from '@/core/api/basicData';
import type { SelectOption } from '@/core/helpers/options';
import { divide, round } from '@/core/money';
import { currentValue } from '@/forms/widgets/select/selection';
import { FUEL_ITEM, isFineItem, PARKING_ITEM, sentTime } from '../rules';
import type { CostReportBody, CostReportForm, TrafficViolationInfo } from '../types';
import type { ReportValues } from './types';

const PARKING_DEADLINE_SECONDS = 15 * 24 * 3600;
const LEAST_PARKING_FEE = 50;
/** The photos that have a field of their own in a report. */
const OWN_PHOTO_FIELDS = 7;

/** The cost item that orders of these types are for. */
export const FIXED_ITEMS: Partial<Record<string, string>> = {
  年审业务: '年审费',
  维修业务: '维修费',
  保养业务: '保养费',
};

export const annexKey = (index: number) => `annex${index + 1}Id` as const;
/** The photos that an item asks for. An item without any may come with an empty text. */
export const photosOf = (config?: CostItemConfig) =>
  Array.isArray(config?.annexConfigList) ? config.annexConfigList : [];
export const annexKeys = (config?: CostItemConfig) => photosOf(config).map((_, index) => annexKey(index));
const OWN_PHOTO_KEYS = Array.from({ length: OWN_PHOTO_FIELDS }, (_, index) => annexKey(index));

export const modeNeedsPumpPhoto = (fuelMode: unknown) => fuelMode === 'CENTRALIZED_REFUELING' || fuelMode === 'CASH';

export function offeredItems(items: SelectOption<number>[], transportFinishTime: ConfigType, now: ConfigType) {
  const tooLate = transportFinishTime && dayjs(now).diff(transportFinishTime, 'second') > PARKING_DEADLINE_SECONDS;
  return tooLate ? items.filter(({ label }) => label !== PARKING_ITEM) : items;
}

export function unitPriceError({ cost, number }: Pick<ReportValues, 'cost' | 'number'>, { min, max }: PriceBounds) {
  if (!cost || !number) return undefined;
  // No litres make the price endless, and a text that is no figure makes it none, which is in every band.
  const rough = Number(cost) / Number(number);
  const price = Number.isFinite(rough) ? round(divide(cost, number)) : rough;
  const outOfBand = (min != null && price < min) || (max != null && price > max);
  return outOfBand ? '计算出的单价异常，请检查并输入正确的数量和金额' : undefined;
}

export const parkingError = (cost: string) =>
  cost && Number(cost) < LEAST_PARKING_FEE ? '请将票据累计至50元后一次性上报' : undefined;

export const futureTimeError = (time: ConfigType, now: ConfigType) =>
  time && dayjs(time).isAfter(now, 'minute') ? '费用发生时间不可晚于当前时间' : undefined;

export const placeText = (place: ReportValues['_happenPlace']) => (place ?? []).map(({ label }) => label).join('-');

/** Once the notice's photo has been touched, only what was read from it counts, be that nothing. */
export function violationOf(report: CostReportForm, recognised: TrafficViolationInfo | null): TrafficViolationInfo {
  const read = (field: keyof TrafficViolationInfo) => (recognised ? (recognised[field] ?? '') : report[field]);
  return {
    illegalDocumentNo: read('illegalDocumentNo'),
    illegalTime: read('illegalTime'),
    illegalCarId: read('illegalCarId'),
  };
}

function fineFields(values: ReportValues, violation: TrafficViolationInfo): CostReportBody {
  const driver = values.pointDeductDriverConfig || undefined;
  const [pointDeductDriverName, pointDeductDriverEmpId, pointDeductDriver] = driver?.key.split('|') ?? [];
  return {
    happenPlace: placeText(values._happenPlace),
    pointDeduct: values.pointDeduct,
    pointDeductDriverName,
    pointDeductDriverEmpId,
    pointDeductDriver,
    punishCheckpoint: values.punishCheckpoint,
    punishBrigade: values.punishBrigade,
    punisherName: values.punisherName,
    punishApplyRemark: values.punishApplyRemark,
    punishReason: currentValue(values.punishReason)?.toString(),
    ...violation,
    illegalIsModify: 'WHETHER_NO',
  };
}

function photoFields(values: ReportValues, config: CostItemConfig): CostReportBody {
  const photos = annexKeys(config).map((key) => [key, values[key]] as const);
  return {
    ...Object.fromEntries(photos.slice(0, OWN_PHOTO_FIELDS)),
    annexFieldRange: photos.slice(OWN_PHOTO_FIELDS).map(([annexName, image]) => ({ annexName, image })),
  };
}

/** Without its configuration the form has no photo rows, and a save must not wipe the photos that it cannot show. */
function storedPhotoFields(stored: CostReportForm): CostReportBody {
  return {
    ...Object.fromEntries(OWN_PHOTO_KEYS.filter((key) => stored[key]).map((key) => [key, stored[key]])),
    annexFieldRange: stored.annexFieldRange ?? [],
  };
}

interface BodyFacts extends Pick<CostReportBody, 'orderId'> {
  /** The report that the form was opened with; empty for a new one. */
  stored: CostReportForm;
  config: CostItemConfig | undefined;
  violation: TrafficViolationInfo;
}

export function reportBody(values: ReportValues, { stored, orderId, config, violation }: BodyFacts): CostReportBody {
  const item = values.carCostApplyConfigName || undefined;
  const centre = values.locationConfig || undefined;
  return {
    id: stored.id,
    carCostApplyConfigName: item?.label,
    carCostApplyConfigId: item?.key,
    orderId,
    cost: values.cost ? Number(values.cost) : null,
    happenPlace: values.happenPlace,
    happenTime: sentTime(values.happenTime),
    remark: values.remark,
    number: (item?.label === FUEL_ITEM && values.number) || null,
    repairPosition: values.repairPosition || null,
    otherFields: {
      fuelMode: values.fuelMode,
      fuelLocation: null,
      fixedPoint: 'WHETHER_NO',
      fuelMeterMileage: Number(values.fuelMeterMileage || 0),
      form: 'PURCHASE',
      maintenanceContent: values.maintenanceContent,
      emptyBarrels: null,
      fineType: values.fineType,
    },
    ...(config ? photoFields(values, config) : storedPhotoFields(stored)),
    ...(item?.label === PARKING_ITEM && { locationName: centre?.label, locationCode: centre?.key }),
    ...(isFineItem(item?.label) && fineFields(values, violation)),
  };
}

import dayjs, { type ConfigType } from 'dayjs';
import type { EnumRecord } from '@/core/enums';
import { divide, multiply, subtract, toFixed, truncate } from '@/core/money';
import type { Destination, Figure, Maybe, OrderStop, Origin } from '../types';

const LOW_TOLL_FEATURE = 41004;
const SECONDS_PER_MONTH = 2_592_000;

/** Lengths are matched as text, and the first row that matches holds. */
const TOLL_RATES = [
  { length: /17/, high: 3.15, low: 2.1 },
  { length: /12|13/, high: 2.55, low: 1.7 },
];
const SHORT_CAR_TOLL = { high: 2.1, low: 1.38 };

/** The middle band, in kilometres, includes both its limits. */
const FIXED_COSTS = [
  { length: /17/, from: 700, to: 1500, below: 950, within: 1600, above: 2600 },
  { length: /9/, from: 300, to: 650, below: 300, within: 340, above: 590 },
  { length: /12|13/, from: 300, to: 650, below: 340, within: 470, above: 840 },
];

const isUnreadable = (figure: Figure) => !Number.isFinite(Number(figure));

export const calcStatementMileage = (metres: Figure) => divide(metres, 1000);

export const calcConsumptionTotal = (per100: Figure, metres: Figure) =>
  truncate(multiply(divide(per100, 100), calcStatementMileage(metres)));

/** The toll per kilometre. */
export function calcRoadCost(feature: Maybe<Pick<EnumRecord, 'key'>>, carLength: Figure) {
  const { high, low } = TOLL_RATES.find(({ length }) => length.test(String(carLength))) ?? SHORT_CAR_TOLL;
  return feature && feature.key !== LOW_TOLL_FEATURE ? high : low;
}

export function calcRoadBridgeCostTotal(metres: Figure, rate: Figure) {
  const toll = multiply(calcStatementMileage(metres), rate);
  return toll === 0 ? null : String(truncate(toll));
}

export function calcFixedCost(kilometres: Figure, carLength: Figure) {
  const distance = Number(kilometres);
  const bands = FIXED_COSTS.find(({ length }) => length.test(String(carLength)));
  if (!bands || !(distance > 0)) return 0;
  if (distance < bands.from) return bands.below;
  return distance > bands.to ? bands.above : bands.within;
}

/** The freight after tax. An unreadable freight must not pass for a freight of nothing. */
export const calcActualReceivableFreight = (freight: Figure) =>
  isUnreadable(freight) ? null : toFixed(divide(multiply(freight, 0.99), 1.05));

type Costs = Record<'fuelCostTotal' | 'roadBridgeCostTotal' | 'fixedCost' | 'standardGasTotal', Figure>;

export function calcProfitSum({ receivableFreightExp, ...costs }: Costs & { receivableFreightExp: Figure }) {
  const amounts = Object.values(costs);
  return [receivableFreightExp, ...amounts].some(isUnreadable)
    ? Number.NaN
    : subtract(receivableFreightExp, ...amounts);
}

export const toRoundNub = (amount: number) => (Number.isNaN(amount) ? null : toFixed(amount));

/** Whole months of 30 days since the date. */
export const getMon = (date: ConfigType, now = dayjs()) =>
  date ? Math.trunc(now.diff(date, 'second') / SECONDS_PER_MONTH) || 0 : 0;

/** "A-S1-B". An end without a name goes by its province, a stop by its city. */
export const calcSchedule = (route: Origin & Destination & { ordersStopList: readonly OrderStop[] }) =>
  [
    route.firstLocationName || route.sourceProvince,
    ...route.ordersStopList.map(({ locationName, city }) => locationName || city),
    route.lastLocationName || route.destProvince,
  ].join('-');

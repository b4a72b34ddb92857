/*
 * Turns the values of the order form into the records of one batch. toBatch splits the values into
 * runs, drops the empty legs when none are wanted, and hands each remaining run to toRecord with
 * the route facts stored under its key. toRecord merges route, vehicle, driver and cost fields,
 * then adds what suits the run: the fields of an empty run, or the customer and profit fields of a
 * laden one. The order of merging matters, because the profit is worked out from totals already in
 * the record.
 */
import { multiply, toFixed } from '@/core/money';
import type { Maybe, OrderEntryRecord } from '../types';
import {
  calcActualReceivableFreight,
  calcConsumptionTotal,
  calcFixedCost,
  calcProfitSum,
  calcSchedule,
  calcStatementMileage,
  getMon,
  toRoundNub,
} from './calculations';
import { driversOf } from './drivers';
import { BranchOrder, EmptyOrder, type OrderKind, type Run, runsOf, wantsLegs } from './orderKinds';
import { formatOrdersStopList, pointOf, toRecordFields } from './places';
import { type FactsByRoute, type RouteFacts, tollOf } from './routeFigures';
import { type OrderValues, placeOf, type RunValues } from './values';

/**
 * The place fields are read without their prefix through placeOf. A place that yields no point is
 * converted from an empty object, so an unfinished form still gives a record.
 */
function routeFields(run: RunValues) {
  const route = {
    ...toRecordFields('start', pointOf('start', placeOf(run, 'start')) ?? {}),
    ordersStopList: formatOrdersStopList(run.ordersStopList),
    ...toRecordFields('end', pointOf('end', placeOf(run, 'end')) ?? {}),
  };
  // calcSchedule reads the converted fields, so both ends and the stops must be in place first.
  // The same text goes out as planned and as actual schedule.
  const schedule = calcSchedule(route);
  return { ...route, plannedSchedule: schedule, actualSchedule: schedule };
}

function vehicleFields({ carIdConfig, trailerNo, trailerConfig }: OrderValues) {
  // The hidden field keeps its last trailer when a car without one is chosen.
  const trailer = trailerNo ? trailerConfig : undefined;
  // Without a trailer, material and tyre type are undefined and so are left out of what is sent.
  return {
    carId: carIdConfig?.carId,
    trailerNo,
    carriageMaterial: trailer?.carriageMaterial?.name,
    tireType: trailer?.tyreType?.name,
  };
}

/** Where a figure is not known, a pure empty run sends 0 or null and the business orders the empty text. */
function costFields(kind: OrderKind, { isLeg, values }: Run, facts: RouteFacts, carLength?: number) {
  const isPure = kind === EmptyOrder;
  const { distance, scheduleFeature } = facts;
  // A rate of 0 counts as unknown just like null, while a distance of 0 is still calculated with.
  // An unknown total is 0 on a pure empty run and '' on a leg or a business order.
  const totalOf = (per100: Maybe<number>): number | '' => {
    if (per100 && distance !== undefined) return calcConsumptionTotal(per100, distance);
    return isPure ? 0 : '';
  };
  // A rate that is looked up by route feature is a former route's while this one has none.
  const byFeature = (per100: Maybe<number>) => (scheduleFeature ? per100 : null);

  const standardPrice = values.standardOilPrice;
  // A laden order's fuel rate is looked up by car and start time alone, so it stays valid without
  // a route feature. Its gas rate and both rates of an empty run depend on the feature and are
  // dropped without one.
  const fuelStandard = isLeg || isPure ? byFeature(values.fuelStandard) : values.fuelStandard;
  const standardGasPer = byFeature(values.standardGasPer);
  const fuelConsumptionTotal = totalOf(fuelStandard);
  // A pure empty run sends the toll total as a number, so "120" becomes 120, and a total of 0 or
  // '' becomes null. Other runs pass the total on as it came and put '' for undefined.
  const { rate, total } = tollOf(facts, carLength);
  const toll = isPure
    ? { roadBridgeCost: rate ?? null, roadBridgeCostTotal: total ? Number(total) : null }
    : { roadBridgeCost: rate ?? ('' as const), roadBridgeCostTotal: total === undefined ? '' : total };

  // The fuel cost is null when the price is null or undefined; a price of 0 still goes into the
  // multiplication.
  return {
    scheduleFeature: scheduleFeature?.name,
    standardPrice,
    fuelStandard,
    fuelConsumptionTotal,
    fuelCostTotal: standardPrice == null ? null : toRoundNub(multiply(standardPrice, fuelConsumptionTotal)),
    standardGasPer,
    standardGasTotal: totalOf(standardGasPer),
    ...toll,
  };
}

/**
 * A leg keeps its state under emptyStatus and an empty order under idlerType, but both are sent as
 * idlerType. The businessType here replaces the one toRecord took from the main order's kind.
 */
const emptyRunFields = ({ isLeg, values }: Run) => ({
  businessType: EmptyOrder.businessType,
  businessCategory: values.businessCategory,
  idlerType: isLeg ? values.emptyStatus : values.idlerType,
  carFeature: values.carFeature,
});

/**
 * The toll total typed in the form replaces the one costFields worked out, even when it is
 * undefined.
 */
const branchFields = ({ customerBranchConfig: site, ...values }: OrderValues) => ({
  siteTaskType: values.siteTaskType,
  siteCode: site?.siteCode,
  siteName: site?.siteName,
  customerSubject: site?.customerSubject,
  signContract: site?.contractId,
  laborCost: site?.laborCost,
  businessPerson: values.businessPerson,
  roadBridgeCostTotal: values.roadBridgeCostTotal,
});

/**
 * Expects the record with its cost fields merged, and for a branch order the branch fields too, so
 * that the profit uses the typed toll.
 */
function businessFields(values: OrderValues, record: OrderEntryRecord, { distance }: RouteFacts) {
  const { receivableFreightExp } = values;
  const { fuelCostTotal, roadBridgeCostTotal } = record;
  const fixedCost = calcFixedCost(calcStatementMileage(distance), values.carIdConfig?.length);
  // Gas is passed as 0, so the record's standardGasTotal has no part in the profit.
  const sum = calcProfitSum({
    receivableFreightExp,
    fuelCostTotal,
    roadBridgeCostTotal,
    fixedCost,
    standardGasTotal: 0,
  });
  // A profit other than zero is sent as text from toFixed, a zero one as the number 0.
  return {
    customerName: values.customerName,
    customerTelephone: values.customerTelephone,
    receivableFreightExp,
    returnCycle: values.returnCycle,
    emptyType: values.emptyType,
    actualReceivableFreight: calcActualReceivableFreight(receivableFreightExp),
    fixedCost,
    profit: sum ? toFixed(sum) : (0 as const),
    carTotalOnlineTime: getMon(values.carInfoConfig?.firstOnTime),
  };
}

/**
 * Place, time and cost values come from the run, but car, trailer and drivers from the whole
 * order, so a leg shares them with its main order. A route without facts yet falls back to an
 * empty object, which leaves its figures unknown.
 */
function toRecord(kind: OrderKind, values: OrderValues, run: Run, facts: RouteFacts = {}): OrderEntryRecord {
  // The run names the field that holds its mileage. That one figure is sent as planned and
  // statement mileage, while gpsMileage goes out as 0.
  const mileage = run.values[run.mileageField];
  const record: OrderEntryRecord = {
    businessType: kind.businessType,
    ...routeFields(run.values),
    plannedStartTime: run.values.plannedStartTime,
    planArriveTime: run.values.planArriveTime,
    auditStatus: 'EXT_ORDER_PASS',
    gpsMileage: 0,
    plannedMileage: mileage,
    statementMileage: mileage,
    remark: run.values.remark,
    ...vehicleFields(values),
    ...driversOf(values),
    ...costFields(kind, run, facts, values.carIdConfig?.length),
  };
  // Legs and pure empty orders end here and carry no customer, freight or profit fields.
  if (run.isLeg || kind === EmptyOrder) return { ...record, ...emptyRunFields(run) };
  const main = kind === BranchOrder ? { ...record, ...branchFields(values) } : record;
  return { ...main, ...businessFields(values, main, facts) };
}

/** The main order, then its empty legs in the form's order, whichever side of it they lie on. */
export const toBatch = (kind: OrderKind, values: OrderValues, facts: FactsByRoute) =>
  runsOf(kind, values)
    .filter(({ isLeg }) => !isLeg || wantsLegs(values))
    .map((run) => toRecord(kind, values, run, facts[run.key]));

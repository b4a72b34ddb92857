/*
 * Turns a stored batch, the main order first and its empty legs after it, into the values with
 * which the form opens. Route, car and drivers are common to the business types; customer fields,
 * branch fields and legs are added as the kind asks for them. The mode decides what is left out: a
 * driver change takes the drivers alone, and a copy drops the planned times. A copy also notes
 * which route its stored mileage belongs to, so that the figure can be dropped once that route
 * changes.
 */
import type { Site } from '@/core/api/basicData';
import type { Figure, StoredOrder } from '../types';
import { storedDrivers } from './drivers';
import type { Mode } from './modes';
import { BranchOrder, EmptyOrder, type OrderKind } from './orderKinds';
import { getLocation, getOrdersStopList } from './places';
import { copiedMileageOf, copiedTollOf } from './routeFigures';
import {
  type CarOption,
  type CustomerSiteOption,
  LEG_PREFIX,
  type OrderValues,
  type RunValues,
  withPrefix,
} from './values';

/**
 * `parseFloat` reads the leading number, so '17.5米' gives 17.5. Text without one gives NaN, which
 * becomes undefined, and then no toll is worked out for the car.
 */
export const toCarOption = (carId: string, carType: Figure): CarOption => ({
  value: carId,
  label: carId,
  carId,
  length: Number.parseFloat(String(carType)) || undefined,
});

/**
 * Labour cost becomes text: 0 turns into '0', while a missing cost stays undefined.
 */
export const formatBranchData = (site: Site): CustomerSiteOption => ({
  siteCode: site.siteConfigId,
  siteName: site.siteName,
  contractId: site.contractId,
  customerName: site.clientName,
  customerTelephone: site.clientPhone,
  customerSubject: site.contractSubject,
  laborCost: site.artificialCost?.toString(),
  businessPerson: site.dutyPerson,
});

function runValues(record: StoredOrder, mode: Mode): RunValues {
  // Built before the rest because `copiedMileageOf` derives its basis from these very place
  // values.
  const route = {
    ...getLocation('start', record),
    ...getLocation('end', record),
    ordersStopList: getOrdersStopList(record.orderStopVoList),
  };
  const { plannedStartTime, planArriveTime, plannedMileage, remark } = record;
  return mode === 'copy'
    ? { ...route, remark, copiedMileage: copiedMileageOf(route, plannedMileage) }
    : { ...route, remark, plannedStartTime, planArriveTime };
}

/**
 * The record holds the status as `idlerType` in both cases; only the form's field differs,
 * `idlerType` for an empty order and `emptyStatus` for a leg.
 */
const emptyRunValues = (record: StoredOrder, statusField: 'idlerType' | 'emptyStatus'): RunValues => ({
  businessCategory: record.businessCategory?.name,
  [statusField]: record.idlerType?.name,
  carFeature: record.carFeature?.name,
});

function branchValues(record: StoredOrder): OrderValues {
  const { siteCode, signName, customerName, customerTelephone, customerSubject, businessPerson } = record;
  // The order keeps no separate label for its site, so `signName` serves as both label and site
  // name.
  const site: CustomerSiteOption = {
    value: siteCode,
    label: signName,
    siteCode,
    siteName: signName,
    customerName,
    customerTelephone,
    customerSubject,
    contractId: record.signContract,
    laborCost: record.laborCost?.toString(),
    businessPerson,
  };
  return {
    siteTaskType: record.siteTaskType?.name,
    customerBranchConfig: siteCode == null ? undefined : site,
    businessPerson,
    roadBridgeCostTotal: record.roadBridgeCostTotal,
  };
}

/** A copy that is turned into another business type keeps neither an empty type of the former nor its legs. */
function legValues(kind: OrderKind, main: StoredOrder, records: readonly StoredOrder[], mode: Mode): OrderValues {
  // Only an empty type among the kind's own options is kept: BRANCH_AFTER_EMPTY in a copy opened
  // as an outside order yields no leg fields at all.
  const emptyType = main.emptyType?.name;
  if (!kind.emptyOptions.some(({ value }) => value === emptyType)) return {};
  const legs = records.map((record) =>
    withPrefix(LEG_PREFIX, {
      ...runValues(record, mode),
      ...emptyRunValues(record, 'emptyStatus'),
      plannedMileage: record.plannedMileage,
    }),
  );
  // In the object shape the first leg is spread among the order's own fields, where its prefix
  // keeps it from overwriting the main route. Without legs, nothing is spread.
  return { emptyType, ...(kind.legShape === 'array' ? { emptyBusiness: legs } : legs[0]) };
}

/** The values with which the form opens on a stored batch. */
export function fromBatch(kind: OrderKind, [main, ...legs]: readonly StoredOrder[], mode: Mode): OrderValues {
  if (!main) return {};
  if (mode === 'driverChange') return storedDrivers(main);
  const common: OrderValues = {
    ...runValues(main, mode),
    [kind.mileageField]: main.plannedMileage,
    carIdConfig: main.carId ? toCarOption(main.carId, main.carTypeName) : undefined,
    trailerNo: main.trailerNo,
    ...storedDrivers(main),
  };
  // Compared by identity, so callers must pass the exported kind itself and not a copy of it.
  // Customer, freight and leg values do not apply here.
  if (kind === EmptyOrder) return { ...common, ...emptyRunValues(main, 'idlerType') };
  const values = {
    ...common,
    customerName: main.customerName,
    customerTelephone: main.customerTelephone,
    receivableFreightExp: main.receivableFreightExp,
    returnCycle: main.returnCycle,
    ...(kind === BranchOrder ? branchValues(main) : {}),
    ...legValues(kind, main, legs, mode),
  };
  // Added last because the toll's basis is taken from the finished route and the car's length.
  return kind === BranchOrder && mode === 'copy' ? { ...values, copiedToll: copiedTollOf(values) } : values;
}

/*
 * Builds the invisible fields that fetch trailer, car, oil price and consumption rates while the
 * form is filled in. Each one sends a payload made of form expressions and keeps the part of the
 * answer that its reader picks. The idling look-ups in turn depend on the car record fetched by
 * another of these fields. The results are what the cost calculation later reads as prices and
 * rates.
 */
import { lookUpTrailers } from '@/core/api/basicData';
import * as planning from '@/core/api/orderPlanning';
import { type Answer, isSuccess } from '@/core/http/envelope';
import type { Expression, XFormEntry, XFormProperties } from '@/forms/schema/types';
import type { RouteKey } from '../rules/orderKinds';

/**
 * Read from formData, so look-ups inside a leg's row still use the order's car.
 */
const CAR_ID = '{{formData.carIdConfig.carId}}';

/** An invisible field that holds what `read` makes of a successful answer, and nothing after another. */
const lookUp = <Body extends object, Data>(
  action: (body: Body) => Promise<Answer<Data>>,
  payload: { [Key in keyof Body]: Body[Key] | Expression },
  read: (data: Data | null | undefined) => unknown,
): XFormEntry => ({
  widgetName: 'request',
  props: {
    action,
    payload,
    formatResult: (answer: Answer<Data>) => (isSuccess(answer) ? read(answer.data) : undefined),
  },
});

/**
 * Takes the first match. An empty object stands for no match, and reading its material or tyre
 * type then gives undefined.
 */
export const trailerConfig = lookUp(lookUpTrailers, { id: '{{formData.trailerNo}}' }, (found) => found?.[0] ?? {});

export const carRecord = lookUp(planning.selectCarList, { id: CAR_ID }, (cars) => cars?.[0] ?? {});

export const oilPrice = (province: Expression) =>
  lookUp(
    planning.selectStandardOilPriceConfig,
    { auditStatus: 'AUDITSTATUS_ALREADY', province },
    (price) => price?.focusFuelOliPrice,
  );

/** The look-ups of a laden order. `noRate` stands for a rate that the server has not configured. */
export function loadedLookUps(key: RouteKey, noRate?: 0): XFormProperties {
  // Car and start time determine both rates; only the gas rate also asks for the route feature.
  const trip = { carId: CAR_ID, plannedStartTime: '{{formData.plannedStartTime}}' };
  // The key selects the entry of this kind of order in scheduleFeatureMap. An empty province is
  // sent as null.
  const province = `formData.scheduleFeatureMap.${key}.sourceProvince`;
  // With noRate 0, a missing rate becomes 0 and a rate of 32 stays 32; without noRate, a missing
  // one stays undefined. After a failed answer this is not reached, so the field is undefined in
  // either case.
  const orNoRate = (rate: number | undefined) => (noRate === undefined ? rate : (rate ?? noRate));
  return {
    trailerConfig,
    carInfoConfig: carRecord,
    standardOilPrice: oilPrice(`{{${province} ? ${province} : null}}`),
    fuelStandard: lookUp(planning.selectOilConsumption, trip, (data) => orNoRate(data?.oilConsumption)),
    standardGasPer: lookUp(
      planning.selectGasConsumption,
      { ...trip, scheduleFeature: `{{formData.scheduleFeature.${key}.name}}` },
      (data) => orNoRate(data?.standardGasPer),
    ),
  };
}

/** The consumption rates of an empty run. `car` is how an expression reads the car record. */
export function idlingLookUps(prefix: string, car: string, scheduleFeature: Expression): XFormProperties {
  // Shared by both rates. With an empty prefix the expression reads the order's own carFeature,
  // with the leg prefix the leg's.
  const idling = {
    carFeature: `{{rootValue.${prefix}carFeature}}`,
    scheduleFeature,
    source: `{{${car}.source.name}}`,
    carTypeId: `{{${car}.carTypeId}}`,
  };
  // The fuel rates come back as a page, of which the first row counts. The gas rate is a single
  // record and depends on the planned start as well.
  return {
    [`${prefix}fuelStandard`]: lookUp(
      planning.selectCarIdlingOilConsumeConfig,
      { ...idling, page: 1, pageSize: 100 },
      (page) => page?.rows?.[0]?.oilConsumptionStandard,
    ),
    [`${prefix}standardGasPer`]: lookUp(
      planning.selectCarIdleGasConfig,
      { ...idling, plannedStartTime: `{{rootValue.${prefix}plannedStartTime}}` },
      (data) => data?.standardGasPer,
    ),
  };
}

/*
 * Declares the calls that gather figures for planning an order: cars, distances, schedule
 * features, fuel prices and consumption. Consumption is split by oil or gas and by loaded or idle
 * car, and the four calls differ in body and answer, so a caller has to pick the pair that matches
 * its case.
 */
import type { EnumRecord } from '../enums';
import { bareList, postForm, postJson } from '../http/endpoints';
import type { Page } from '../http/envelope';
import type { Car } from './basicData';

export interface RouteLeg {
  sourceAddress: string;
  destAddress: string;
}

export interface ProvincePair {
  sourceProvince?: string;
  destProvince?: string;
}

export interface LoadedCar {
  carId?: string;
  plannedStartTime?: string;
}

/**
 * Cannot be filled straight from a `CarRecord`: there `source` is an enum record and `carTypeId`
 * may be null, while this type wants text and no null.
 */
export interface IdlingCar {
  carFeature?: string;
  scheduleFeature?: string;
  source?: string;
  carTypeId?: number | string;
}

export interface OilConsumption {
  /**
   * Optional, so a missing figure has to be told apart from a real 0.
   */
  oilConsumption?: number;
}

export interface GasConsumption {
  /**
   * Shared by both gas calls, so code that reads the figure works for loaded and idle cars alike.
   */
  standardGasPer?: number;
}

export interface CarRecord extends Car {
  firstOnTime?: string | null;
  source?: EnumRecord | null;
  carTypeId?: number | string | null;
}

export const selectCarList = postJson<{ id: string }, CarRecord[]>('/api/order/selectCarList');
/** The distance, in metres, arrives in the answer's `message`. */
export const selectDistanceAddressList = postJson<readonly RouteLeg[]>('/api/order/selectDistanceAddressList');
export const selectScheduleFeature = postJson<ProvincePair, EnumRecord>('/api/order/selectScheduleFeature');
/**
 * The inner call is not kept under a name, so the list made by `bareList` is the one form
 * available.
 */
export const selectOrderLocation = bareList(
  postJson<{ province?: string; city?: string }, { address: string }[]>('/api/order/selectLocation'),
);

export const selectStandardOilPrice = postForm<Record<string, string | number>, Page<object>>(
  '/api/standardOilPriceConfig/selectPage',
);
/**
 * The audit status is fixed by the type; only the province can vary, and it may be left out.
 */
export const selectStandardOilPriceConfig = postJson<
  { auditStatus: 'AUDITSTATUS_ALREADY'; province?: string },
  { focusFuelOliPrice?: number }
>('/api/standardOilPriceConfig/selectMaxPrice');
export const selectOilConsumption = postJson<LoadedCar, OilConsumption>('/api/loadOilConfig/selectOilConsumption');
export const selectGasConsumption = postJson<LoadedCar & { scheduleFeature?: string }, GasConsumption>(
  '/api/carLoadGasConfig/selectGasConsumption',
);
/**
 * Its path ends like that of `selectGasConsumption` but starts from another configuration, so
 * compare the whole path before changing either.
 */
export const selectCarIdleGasConfig = postJson<IdlingCar & { plannedStartTime?: string }, GasConsumption>(
  '/api/carIdleGasConfig/selectGasConsumption',
);
/**
 * Unlike the other three consumption calls this one is paged: `page` and `pageSize` are required,
 * and the figure sits in the page's records as `oilConsumptionStandard`, not `oilConsumption`.
 */
export const selectCarIdlingOilConsumeConfig = postForm<
  IdlingCar & { page: number; pageSize: number },
  Page<{ oilConsumptionStandard?: number }>
>('/api/carIdlingOilConsumeConfig/selectPage');

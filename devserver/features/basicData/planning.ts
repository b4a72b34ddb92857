/*
 * Answers the lookups of order entry with fixed consumption and price figures, a car list filtered
 * by id and a road distance. The distance is worked out for each request: the handler runs
 * roadMetres over the legs it receives and sends the sum as text in the message. The other figures
 * stay the same whatever is asked.
 */
import { metresBetween, siteAt } from '../../fleet/sites';
import { tractors } from '../../fleet/vehicles';
import { success } from '../../framework/answers';
import { defineEndpoints } from '../../framework/feature';
import { like, paged } from '../../framework/rows';

interface Leg {
  sourceAddress: string;
  destAddress: string;
}

const ROAD_DETOUR = 1.2;

/**
 * A leg that lacks an address counts as 0, so a half-filled order still gets a sum. If either
 * address matches no site, 200,000 m stands in. Otherwise the distance grows by the detour factor:
 * 10,000 m becomes 12,000.
 */
function roadMetres({ sourceAddress, destAddress }: Leg) {
  if (!sourceAddress || !destAddress) return 0;
  const [from, to] = [siteAt(sourceAddress), siteAt(destAddress)];
  return from && to ? Math.round(metresBetween(from, to) * ROAD_DETOUR) : 200_000;
}

const carRecords = tractors.map((tractor) => ({
  ...tractor,
  carTypeId: 3,
  firstOnTime: '2022-03-18 00:00:00',
  source: { key: 1, name: 'CAR_SOURCE_PURCHASE', value: '自购' },
}));

/** Distances, consumption standards and prices, from which order entry calculates. */
export const planningEndpoints = defineEndpoints(({ json, form }) => {
  json<{ id?: string }>('/api/order/selectCarList', ({ id }) => like(carRecords, id, 'id'));
  // The sum starts at 0, so an empty list of legs answers "0".
  json<Leg[]>('/api/order/selectDistanceAddressList', (legs) =>
    success({ message: String(legs.reduce((sum, leg) => sum + roadMetres(leg), 0)) }),
  );
  json('/api/order/selectScheduleFeature', () => ({ key: 1, name: 'SCHEDULE_FEATURE_PLAIN', value: '平原' }));
  json('/api/loadOilConfig/selectOilConsumption', () => ({ oilConsumption: 32 }));
  json('/api/carLoadGasConfig/selectGasConsumption', () => ({ standardGasPer: 30 }));
  json('/api/carIdleGasConfig/selectGasConsumption', () => ({ standardGasPer: 24 }));
  form('/api/carIdlingOilConsumeConfig/selectPage', (query) => paged([{ oilConsumptionStandard: 25 }], query));
  form('/api/standardOilPriceConfig/selectPage', (query) =>
    paged([{ province: '上海市', focusFuelOliPrice: 7.2 }], query),
  );
  json('/api/standardOilPriceConfig/selectMaxPrice', () => ({ focusFuelOliPrice: 7.2 }));
});

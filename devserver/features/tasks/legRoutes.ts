/*
 * Answers the navigation questions about a leg: which route to follow, where it starts and ends,
 * and what the toll comes to. Everything is computed on request from the legs in the shared task
 * state, found by section id or by order and leg number. Nothing is written here; reports sent
 * during navigation are acknowledged and dropped.
 */
import type { AmapMpIdData, ExpandMpidResult, LegRef } from '@/features/navigation/types';
import type { Site } from '../../fleet/sites';
import { refuse } from '../../framework/answers';
import { whether } from '../../framework/enums';
import { defineEndpoints } from '../../framework/feature';
import type { Leg } from './buildOrder';
import { legById, orderById, taskState } from './state';

const TOLL_PER_KILOMETRE = 2;

const lonLat = ({ longitude, latitude }: Site) => `${longitude},${latitude}`;
/**
 * Built from the two site codes alone, so legs between the same sites in the same direction share
 * a route id.
 */
const standardMpid = ({ from, to }: Leg) => `MP-${from.code}-${to.code}`;
/**
 * A leg of 120 km costs 240; one without a planned mileage costs 0.
 */
const toll = ({ planMileage }: Leg) => (planMileage ?? 0) * TOLL_PER_KILOMETRE;

/** Every leg has a standard route; an order's first leg has an alternative too. */
export const legRouteEndpoints = defineEndpoints(({ json, form, use }) => {
  const app = '/api/taskRouteApp';

  json<{ orderSectionId: string }>(`${app}/selectGaodMpid`, ({ orderSectionId }): AmapMpIdData => {
    const { leg } = legById(use(taskState).orders, orderSectionId);
    return { navigationMpid: standardMpid(leg), roadConsume: toll(leg) };
  });

  json<LegRef>(`${app}/selectExpandMpid`, ({ orderId, stopSeq }): ExpandMpidResult => {
    const { carId, sectionPojoList } = orderById(use(taskState).orders, orderId);
    // stopSeq counts from 1 like sectionNum. The comparison is strict, so a number sent as a
    // string finds no leg and is refused.
    const leg = sectionPojoList.find(({ sectionNum }) => sectionNum === stopSeq) ?? refuse('区间线路不存在');
    return {
      orderId,
      stopSeq,
      carId,
      standardMpid: standardMpid(leg),
      ...(stopSeq === 1 && { expandMpid: `${standardMpid(leg)}-B`, expandDesc: '高速施工，可改走备选路线' }),
      startLonLat: lonLat(leg.from),
      endLonLat: lonLat(leg.to),
      startLocationName: leg.from.name,
      endLocationName: leg.to.name,
      roadConsume: toll(leg),
      checkNoTraffic: whether.WHETHER_YES,
      promptBarInfo: { backColor: '#FFF7E6', textColor: '#D46B08', content: '请按标准路线行驶，注意行车安全' },
      eventIntervalTime: 60,
      eventMaxNum: 10,
    };
  });

  // These accept any body, even for an unknown order, and answer null.
  for (const report of ['updateTrackMpid', 'insertNavigationEvent', 'insertSingleNavigationEvent']) {
    json(`${app}/${report}`, () => null);
  }
  form('/api/App/trafficReport/getGps', () => 1);
});

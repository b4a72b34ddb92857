/*
 * Turns a leg and its route into the options that the navigation module starts with, and filters
 * repeated events. `legKey` names the leg for the route calls, whose answer returns as
 * `LegStart.route`, and `naviStartOptions` merges that with the order, the section and the jam
 * evidence. Only the repeat filter holds state, and each filter created has its own.
 */
import { buildNaviMoreMenuItems } from '@/features/navigation/shared/buildNaviMoreMenuItems';
import type { AmapMpIdData, ExpandMpidResult } from '@/features/navigation/types';
import type { JamEvidenceRuntimeState, NaviOverlayContext, NaviStartOptions } from '@/platform/navi/types';
import { steadyNow } from '@/platform/steadyClock';
import type { Order, SectionPojo } from '../../types';

/**
 * The limit is exclusive: an equal payload exactly 200 ms after the last accepted one counts as
 * new.
 */
const REPEAT_WINDOW_MS = 200;

export interface LegStart {
  sourcePage: NaviOverlayContext['sourcePage'];
  orderId?: string;
  orderSectionId: string;
  stopSeq?: number;
  order: Order;
  section: { planArriveTime?: string | null };
  amapMpIdInfo: AmapMpIdData;
  /** Empty when the server gave no route. */
  route: Partial<ExpandMpidResult>;
  roadConsume?: number | string | null;
}

/** How the server's route calls name a leg. */
export const legKey = (orderId: string | undefined, section: SectionPojo | undefined) => ({
  orderId,
  stopSeq: section?.sectionNum,
  startLocationCode: section?.startLocationCode,
  endLocationCode: section?.arriveLocationCode,
});

/**
 * "116.40,39.90" gives longitude 116.4 and latitude 39.9. A missing text or half gives NaN instead
 * of throwing, so an empty route still yields options.
 */
function pointOf(lonLat: string | undefined) {
  const [longitude = '', latitude = ''] = lonLat?.split(',') ?? [];
  return { latitude: Number.parseFloat(latitude), longitude: Number.parseFloat(longitude) };
}

export function naviStartOptions(
  { sourcePage, orderId, orderSectionId, stopSeq, order: { carId }, section, route, roadConsume }: LegStart,
  evidence: JamEvidenceRuntimeState,
  { mapStyle, isTestBuild }: { mapStyle: number; isTestBuild: boolean },
): NaviStartOptions {
  // The overlay context and the menu builder both receive these fields, which keeps the two on the
  // same leg.
  const leg = { orderId, orderSectionId, stopSeq, carId };
  return {
    mapStyle,
    ...(isTestBuild && { naviType: 2, autoLockCar: true }),
    startPoint: pointOf(route.startLonLat),
    endPoint: pointOf(route.endLonLat),
    carType: '1',
    carNumber: carId,
    startLocationName: route.startLocationName,
    endLocationName: route.endLocationName,
    plannedArrivalTime: section.planArriveTime ?? undefined,
    expandDesc: route.expandDesc,
    backColor: route.promptBarInfo?.backColor,
    textColor: route.promptBarInfo?.textColor,
    content: route.promptBarInfo?.content,
    overlayContext: {
      sourcePage,
      ...leg,
      standardMpid: route.standardMpid,
      expandMpid: route.expandMpid || '',
      roadConsume: roadConsume ?? undefined,
      ...evidence,
      moreMenuItems: buildNaviMoreMenuItems({ ...leg, ...evidence }),
    },
  };
}

/** The navigation module can report one thing twice in quick succession; the test is false for the repeat. */
export function createRepeatFilter() {
  // Only an accepted event replaces this. If dropped ones did too, a steady stream of equal events
  // would be held back for as long as it lasted. Just one event is remembered, so A, B, A within
  // 200 ms all pass.
  let last = { time: 0, json: '' };
  return (payload: unknown, time = steadyNow()) => {
    // Equality is that of the JSON text, so two objects with the same fields in another order
    // count as different.
    const json = JSON.stringify(payload);
    if (json === last.json && time - last.time < REPEAT_WINDOW_MS) return false;
    last = { time, json };
    return true;
  };
}

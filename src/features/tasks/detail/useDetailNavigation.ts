/*
 * Takes the driver from a press on a leg to running navigation: it gets the current position, asks
 * for a route from there, notes the leg as started and hands over to `startLegNavigation`. The
 * started leg and its vehicle are kept in refs, which `useNavigationReports` reads through
 * callbacks. As the steps are asynchronous, the driver may leave or turn to another order
 * meanwhile, so the flow checks between them whether it is still wanted.
 */
import { useRef } from 'react';
import { useLatest } from '@/core/hooks/useLatest';
import { useSingleFlight } from '@/core/hooks/useSingleFlight';
import { dataOf } from '@/core/http/envelope';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';
import { selectExpandMpid } from '@/features/navigation/api';
import { alert } from '@/platform/alert';
import { legKey } from '../shared/legNavigation/rules';
import { startLegNavigation } from '../shared/legNavigation/startLegNavigation';
import { unlessNavigating } from '../shared/legNavigation/unlessNavigating';
import { type TrackedLeg, useNavigationReports } from '../shared/legNavigation/useNavigationReports';
import type { Order, SectionPojo } from '../types';

/** Starts and follows the navigation of any leg of the shown order. */
export function useDetailNavigation(routeKey: string, orderId: string | undefined, order: Order) {
  // A ref, so that starting a leg causes no render and the callbacks below read the latest leg
  // when they are called.
  const started = useRef<TrackedLeg>(undefined);
  const startedCarId = useRef<string>(undefined);
  const navigation = useAppNavigation();
  const shownId = useLatest(orderId);
  const { getCurrentLocation, setYwaCommonData } = useNavigationReports({
    ownerId: `TaskDetail-${routeKey}`,
    orderId,
    trackedLeg: () => started.current,
    // The subject comes from the started leg, not from the order now shown, which may be another
    // by then. Without a leg or a vehicle there is none.
    eventSubject() {
      const [leg, carId] = [started.current, startedCarId.current];
      return leg && carId ? { carId, orderId: leg.orderId, stopSeq: leg.stopSeq } : undefined;
    },
  });

  /** Nothing when there is none; a failing position source shows its own message. */
  async function currentPosition() {
    try {
      const fix = await getCurrentLocation();
      // A coordinate of 0 counts as missing too.
      if (fix?.latitude && fix.longitude) return { currentLat: fix.latitude, currentLon: fix.longitude };
      alert({ title: '提示', message: '未获取到当前位置，请检查定位', buttons: [{ text: '确定' }] });
    } catch {
      return undefined;
    }
  }

  const [handleAMapNaviEvent, , isStarting] = useSingleFlight(
    async (section: SectionPojo) => {
      const { amapMpIdData, orderSectionId } = section;
      if (!amapMpIdData?.navigationMpid) return;
      // `orderId` is the one from the render of the press, `shownId.current` the one shown now;
      // they differ once the tab has turned.
      const isWanted = () => navigation.isFocused() && shownId.current === orderId;
      const position = await currentPosition();
      if (!position || !isWanted()) return;
      try {
        const leg = legKey(orderId, section);
        const route = dataOf(await selectExpandMpid({ ...leg, ...position }));
        if (!route || !isWanted()) return;
        setYwaCommonData(route);
        // Set before the start is awaited, so a report during the start already finds this leg.
        started.current = { ...leg, standardMpid: route.standardMpid };
        startedCarId.current = order.carId;
        await startLegNavigation(
          {
            sourcePage: 'TaskDetail',
            orderId,
            orderSectionId,
            stopSeq: leg.stopSeq,
            order,
            section,
            amapMpIdInfo: amapMpIdData,
            route,
            roadConsume: route.roadConsume,
          },
          isWanted,
        );
      } catch (error) {
        console.error('handleAMapNaviEvent failed:', error);
      }
    },
    ({ orderSectionId }) => [orderId, orderSectionId],
  );
  // One starting leg is enough to put the whole screen in its loading state.
  const naviLoading = order.sectionPojoList?.some((section) => isStarting(section)) ?? false;

  return { handleAMapNaviEvent: unlessNavigating(handleAMapNaviEvent), naviLoading };
}

import { useState } from 'react';
import { useAmapNaviListeners } from '@/core/bridges/useAmapNaviListeners';
import { useEvent } from '@/core/hooks/useEvent';
import { usePositionWithCache } from '@/core/location/useMapWithCache';
import { currentSession } from '@/core/store/session';
import { insertSingleNavigationEvent, updateTrackMpid } from '@/features/navigation/api';
import { naviOnWay } from '@/features/navigation/model';
import { useYawIncident } from '@/features/navigation/shared/useYawIncident';
import type { LegEnds, LegRef, SingleNavigationEvent } from '@/features/navigation/types';
import { isOwnPageShown } from '@/platform/navi/ownNavi';
import type { EventPosition } from '@/platform/navi/types';
import { isSameOrder } from '../../rules';
import { createRepeatFilter } from './rules';

export type TrackedLeg = LegRef & LegEnds & { standardMpid?: string };

interface Options {
  ownerId: string;
  orderId?: string;
  /** The leg on which a choice of route is reported; none reports nothing. */
  trackedLeg(): TrackedLeg | undefined;
  /** What the other events are reported about; none reports nothing. */
  eventSubject(): (LegRef & { carId?: string }) | undefined;
}

// Shared, since the task tab and a task opened above it both listen once a departure screen has closed.
const isNew = createRepeatFilter();

/** The screen that started the navigation may have gone, and its events then reach the screen of another leg. */
function ofRunningLeg(subject: LegRef & { carId?: string }) {
  const { order, sectionNum } = naviOnWay.getState();
  const isOther = order.id && !(isSameOrder(order.id, subject.orderId) && sectionNum === subject.stopSeq);
  return isOther ? { carId: order.carId, orderId: order.id, stopSeq: sectionNum } : subject;
}

/** Tells the server what the driver does on the navigation page, for as long as the screen lives. */
export function useNavigationReports({ ownerId, orderId, trackedLeg, eventSubject }: Options) {
  const { getCurrentLocation } = usePositionWithCache();
  const { collectYawIncident, collectPathSituation, setYwaCommonData } = useYawIncident({ getCurrentLocation });
  // A task that a push has opened above the navigation page leaves the events to the screen that started it.
  const [isAboveNavigation] = useState(isOwnPageShown);

  const report = useEvent(async (eventType: SingleNavigationEvent['eventType'], position?: EventPosition) => {
    const subject = eventSubject();
    if (!subject) return;
    // By the time of the position the next leg may run, and this screen may have gone.
    const leg = ofRunningLeg(subject);
    const session = currentSession();
    const { latitude: lat, longitude: lon } = (await position) ?? {};
    if (lat && lon && session === currentSession()) void insertSingleNavigationEvent({ ...leg, eventType, lat, lon });
  });

  const onSelectedMpid = useEvent((mpid: string) => {
    const tracked = trackedLeg();
    if (!tracked) return;
    const { standardMpid, ...leg } = tracked;
    if (!mpid || mpid !== standardMpid) void updateTrackMpid({ mpid, ...leg });
  });

  useAmapNaviListeners({
    enabled: !isAboveNavigation,
    ownerId,
    keepAliveOnBlur: true,
    allowBackground: true,
    deps: [orderId],
    onSelectedMpid,
    onCalculateRouteSuccessType(recalculation) {
      if (isNew(recalculation) && recalculation.calcRouteType === 1) void collectYawIncident(recalculation);
    },
    onUpdatePathSituation(situations) {
      if (isNew(situations) && situations.length > 0) void collectPathSituation(situations);
    },
    onDestroyNavi: (position) => report('NAVIGATION_CLOSE', position),
    onOpenNaviServiceAreaList: (position) => report('NAVIGATION_VIEW_SERVICE_AREA', position),
  });

  return { getCurrentLocation, setYwaCommonData };
}

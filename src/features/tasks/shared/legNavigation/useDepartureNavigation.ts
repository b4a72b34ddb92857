/*
 * Starts the navigation of a departure leg and connects its events to the reports. A start first
 * makes sure of the order, then looks up a route from the current position, keeps it in a ref and
 * hands everything to `startLegNavigation`. The event callbacks read the same ref, so a choice of
 * route is compared with the standard route last stored. After its waits the start checks that the
 * screen is still mounted, so leaving midway opens no navigation page.
 */
import { useRef } from 'react';
import { showAlert } from '@/core/alerts';
import type { EnumRecord } from '@/core/enums';
import { useMounted } from '@/core/hooks/useMounted';
import { useSingleFlight } from '@/core/hooks/useSingleFlight';
import { answeredData } from '@/core/http/apiQuery';
import { selectExpandMpid } from '@/features/navigation/api';
import { NO_COORDINATES } from '@/features/navigation/shared/useYawIncident';
import type { AmapMpIdData } from '@/features/navigation/types';
import { isInternalOrder, sectionOf } from '../../rules';
import type { Order, SectionStepInfo } from '../../types';
import { type LegStart, legKey } from './rules';
import { startLegNavigation } from './startLegNavigation';
import { unlessNavigating } from './unlessNavigating';
import { useNavigationReports } from './useNavigationReports';

interface Departure {
  orderId: string;
  orderSectionId: string;
  orderType?: EnumRecord | null;
  order?: Order | null;
  /** The order, read again if it is missing. Says so itself when it still is. */
  knownOrder(): Promise<Order | undefined>;
  stepInfo?: SectionStepInfo | null;
  amapMpIdData?: AmapMpIdData | null;
}

/** Starts and follows the navigation of the departure screen's leg. */
export function useDepartureNavigation({
  orderId,
  orderSectionId,
  orderType,
  order,
  knownOrder,
  stepInfo,
  amapMpIdData,
}: Departure) {
  // Built from the `order` prop, so it may lack the stop and locations until the order has loaded.
  // It serves the reports; a start builds its own key.
  const leg = legKey(orderId, sectionOf(order ?? undefined, orderSectionId));
  const { stopSeq } = leg;
  // A ref, because the event callbacks must see a new route at once and nothing on the screen is
  // drawn from it.
  const route = useRef<LegStart['route']>({});
  const mounted = useMounted();

  const { getCurrentLocation, setYwaCommonData } = useNavigationReports({
    ownerId: 'DepartureConfirmation',
    orderId,
    trackedLeg: () => ({ ...leg, standardMpid: route.current.standardMpid }),
    // Until the stop number is known there is no subject, so such events go unreported.
    eventSubject: () => (orderId && stopSeq ? { carId: stepInfo?.carId ?? undefined, orderId, stopSeq } : undefined),
  });

  async function lookUpRoute(key: typeof leg): Promise<LegStart['route']> {
    // Other orders get an empty route without a position being asked for. `startLegNavigation`
    // then still records the leg as running, but with neither `standardMpid` nor `expandMpid` it
    // opens no navigation.
    if (!isInternalOrder({ orderType })) return {};
    const fix = await getCurrentLocation();
    if (!fix?.latitude || !fix.longitude) {
      showAlert(NO_COORDINATES);
      return {};
    }
    return answeredData(await selectExpandMpid({ ...key, currentLat: fix.latitude, currentLon: fix.longitude })) ?? {};
  }

  const [start, loading] = useSingleFlight(async () => {
    if (!amapMpIdData?.navigationMpid) return;
    const known = await knownOrder();
    if (!known?.id || !mounted.current) return;
    // Taken from the order just awaited, since `leg` above may date from a render in which the
    // order was still missing.
    const key = legKey(orderId, sectionOf(known, orderSectionId));
    // Without a position or an answer, of which the driver has been told, the route found before still serves.
    const found = await lookUpRoute(key).catch(() => undefined);
    if (!mounted.current) return;
    if (found) {
      route.current = found;
      setYwaCommonData(found);
    }
    await startLegNavigation(
      {
        sourcePage: 'DepartureConfirmation',
        orderId,
        orderSectionId,
        stopSeq: key.stopSeq,
        order: known,
        section: stepInfo ?? {},
        amapMpIdInfo: amapMpIdData,
        route: route.current,
        roadConsume: amapMpIdData.roadConsume,
      },
      () => mounted.current,
    );
  });

  // The guard is outermost, so a tap while the navigation page is shown only warns and never
  // enters the single flight.
  return { start: unlessNavigating(start), loading };
}

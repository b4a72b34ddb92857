/*
 * Prepares a clock-in for one end of a leg. The site's record and channel come from two queries
 * that wait to be asked: `lookUp` refetches both for the clock-in, and the same cached results
 * give the site that is rendered.
 */
import { useQuery } from '@tanstack/react-query';
import { showAlert } from '@/core/alerts';
import { sectionOf } from '@/features/tasks/rules';
import type { SendPunch } from './ClockInSource';
import { legStop } from './legStop';
import { clocksAtSite } from './punchRequest';
import { punchModeQuery, siteQuery } from './queries';
import type { ClockSiteInfo } from './types';
import { useClockIn } from './useClockIn';
import type { LegEnd } from './useLegPunch';

/** A clock-in at one end of a leg. */
export function useLegClockIn(end: LegEnd & { punch: SendPunch }, forceQRScan: boolean, close: () => void) {
  const { type, orderData, orderSectionId } = end;
  const businessType = orderData.orderType?.name;
  const { locationCode } = legStop(sectionOf(orderData, orderSectionId), type === 'ARRIVE_APP');
  const record = useQuery(siteQuery(locationCode));
  const mode = useQuery(punchModeQuery({ clockType: type, id: orderData.id, businessType, locationCode }));
  // `isFetched` is also true after a failed fetch, so the record may be missing here, but the
  // channel must be known.
  const lookedUp = record.isFetched && mode.isSuccess;
  const site: ClockSiteInfo = lookedUp ? { ...record.data, clockChannelType: mode.data } : {};

  const clockIn = useClockIn({
    orderId: orderData.id,
    businessType,
    locationCode,
    site,
    forceQRScan,
    watchesFence: true,
    sendsAddress: !clocksAtSite(businessType),
    async lookUp() {
      // A failed channel rejects at once through `throwOnError`. A failed record resolves with its
      // error, so that cached data can still serve.
      const [found, channel] = await Promise.all([record.refetch(), mode.refetch({ throwOnError: true })]);
      // Without an answer, now or before, the site's data are not missing but unknown.
      if (found.error && !found.data && clocksAtSite(businessType)) throw found.error;
      // Built from the fresh results, because `site` in this closure still belongs to an earlier
      // render.
      return { ...found.data, clockChannelType: channel.data };
    },
    onLookUpRefused(message) {
      close();
      showAlert(message);
    },
    punch: end.punch,
    close,
  });

  // `isLoading` is true only while a first answer is awaited, so refetching over cached data does
  // not count as loading.
  return { clockIn, site, lookedUp, loading: record.isLoading || mode.isLoading };
}

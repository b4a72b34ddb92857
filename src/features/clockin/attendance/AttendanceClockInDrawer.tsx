/*
 * Joins the shared clock-in drawer to one stop of the attendance order. The stop and order come
 * from the model, the punch mode and scan setting from queries, and `useClockIn` turns them into
 * the state that the panel, buttons and success view read. A punch goes back through the `punch`
 * prop, and its result decides whether the clock-in counts as accepted. Closing is left to the
 * parent, which unmounts the drawer.
 */
import { useQuery } from '@tanstack/react-query';
import { StyleSheet, View } from 'react-native';
import { showAlert } from '@/core/alerts';
import { useModel } from '@/core/store/hooks';
import { useScreenOrder } from '@/features/tasks/shared/withOrder';
import { ClockInPanel } from '../drawer/ClockInPanel';
import { LOCATING, PlaceHeader } from '../drawer/PlaceHeader';
import { PunchButton } from '../drawer/PunchButton';
import { PunchSuccess } from '../drawer/PunchSuccess';
import { sitePunch } from '../drawer/punchRequest';
import { punchModeQuery } from '../drawer/queries';
import { ScanButton } from '../drawer/ScanButton';
import { CLOCK_STATUS } from '../drawer/types';
import { useClockIn } from '../drawer/useClockIn';
import { useForceQRScan } from '../drawer/useForceQRScan';
import { attendance } from './model';
import { punchedStop, stopOf } from './rules';
import type { StopPunch } from './useStopPunch';

/**
 * One minute, during which a scan setting already fetched is reused when the drawer is opened
 * again.
 */
const SCAN_SETTING_FRESH_MS = 60_000;

interface Props {
  /**
   * Picks the stop within the order.
   */
  orderStopSeq: number;
  /**
   * Resolves to the time clocked, or to something falsy if the punch was not accepted.
   */
  punch: StopPunch;
  onClose: () => void;
}

/** Clocks the arrival at one stop of the attendance order. It is open for as long as it is mounted. */
export function AttendanceClockInDrawer({ orderStopSeq, punch, onClose }: Props) {
  const order = useModel(attendance, (state) => state.queryInfo);
  const businessType = useScreenOrder().orderType?.name;
  // May be missing, hence the optional reads below; the site's fields are then undefined.
  const stop = stopOf(order, orderStopSeq);
  const locationCode = stop?.locationCode;
  const site = { code: locationCode, name: stop?.locationName, lat: stop?.lat, lon: stop?.lon };
  // The mode depends on the location as well as the order, so another stop means another query.
  const punchMode = useQuery(punchModeQuery({ clockType: 'ARRIVE_APP', id: order.id, businessType, locationCode }));
  const { forceQRScan } = useForceQRScan(locationCode, {
    enabled: Boolean(order.id),
    staleTime: SCAN_SETTING_FRESH_MS,
  });

  // Called before the early return further down, as hooks have to run in the same order on every
  // render.
  const clockIn = useClockIn({
    orderId: order.id,
    businessType,
    locationCode,
    site: { ...site, clockChannelType: punchMode.data },
    forceQRScan,
    watchesFence: false,
    sendsAddress: false,
    // Asks for the mode anew instead of using the cached one. `refetch` by default resolves even
    // after a failure; `throwOnError` makes it reject, so that a failed look-up can't pass for a
    // successful one with old data.
    lookUp: async () => ({ ...site, clockChannelType: (await punchMode.refetch({ throwOnError: true })).data }),
    // The drawer closes through the alert's callback, so the message is not lost with it.
    onLookUpRefused: (message) => showAlert(message, onClose),
    async punch(facts) {
      // The request combines what is known of the stop with the facts gathered at the moment of
      // punching.
      const clockedAt = await punch(sitePunch(punchedStop('ARRIVE_APP', order, stop, businessType), facts));
      return clockedAt ? { accepted: true, clockedAt } : { accepted: false };
    },
    close: onClose,
  });

  // Nothing is drawn until the order, its type and the punch mode are all there. If the first
  // look-up of the mode fails, the drawer stays invisible.
  if (!businessType || !order.id || !punchMode.data) return null;
  return (
    <ClockInPanel clockIn={clockIn} isOpen={punchMode.isSuccess} place={site.name}>
      {clockIn.status === CLOCK_STATUS.SUCCESS ? (
        <PunchSuccess clockIn={clockIn} />
      ) : (
        <>
          <PlaceHeader place={site.name || clockIn.position?.address || LOCATING} />
          <PunchButton clockIn={clockIn} type="ARRIVE_APP" />
          <View style={styles.actions}>
            {clockIn.hasSiteCode ? <ScanButton filled onPress={clockIn.showScanner} /> : null}
          </View>
        </>
      )}
    </ClockInPanel>
  );
}

/**
 * A fixed height keeps the layout from jumping when the scan button is absent.
 */
const styles = StyleSheet.create({ actions: { height: 44 } });

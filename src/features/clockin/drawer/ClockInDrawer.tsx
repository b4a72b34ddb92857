/*
 * Shows the drawer in which a driver clocks the departure or arrival of a leg. The leg's hook
 * supplies the clock-in, the site and the loading state, and the clock-in's status picks the body:
 * the success notice, the fence map or the punch button. The panel around it decides whether that
 * body or the scanner is in view.
 */
import type { Order } from '@/features/tasks/types';
import type { Position } from '@/platform/location/types';
import { buildClockRangeData } from '../fenceMap/buildClockRangeData';
import { ClockFenceMap } from '../fenceMap/ClockFenceMap';
import { ClockInPanel } from './ClockInPanel';
import type { SendPunch } from './ClockInSource';
import { LOCATING, PlaceHeader } from './PlaceHeader';
import { PunchButton } from './PunchButton';
import { PunchSuccess } from './PunchSuccess';
import { clocksAtSite, isInternal } from './punchRequest';
import { ScanButton } from './ScanButton';
import { CLOCK_STATUS, CLOCK_TYPE_MAP, type ClockSiteInfo, type ClockType } from './types';
import type { ClockIn } from './useClockIn';
import { useLegClockIn } from './useLegClockIn';

const SCAN_INTERVAL_MS = 1500;
const MARKER_OFFSET = [0, -4] as const;

interface Props {
  visible: boolean;
  /** Closes the drawer. The caller learns the outcome by reading its own data again. */
  setVisible: () => void;
  type: ClockType;
  orderData: Order;
  orderSectionId: string;
  punch: SendPunch;
  forceQRScan?: boolean;
  /** Switches the scan button off. */
  isEmptyAuditNoPass?: boolean;
  /** For the fence map, when the server does not know where the truck is. */
  vehicleLocation?: Position;
}

/** Clocks the departure from a leg's start, or the arrival at its end. */
export function ClockInDrawer(props: Props) {
  // Closing unmounts `Opening` together with the state of its hooks, so the next opening starts
  // afresh. An order without an id or a type shows nothing even when `visible` is set.
  return props.visible && props.orderData.id && props.orderData.orderType ? <Opening {...props} /> : null;
}

/**
 * The scanner is forced unless the caller passes false. `end` gathers the remaining props, among
 * them the leg, the order and `punch`, and goes to the hook as a whole.
 */
function Opening({ setVisible, forceQRScan = true, isEmptyAuditNoPass, vehicleLocation, ...end }: Props) {
  const { clockIn, site, lookedUp, loading } = useLegClockIn(end, forceQRScan, setVisible);
  const businessType = end.orderData.orderType?.name;
  const atSite = clocksAtSite(businessType);
  // The phone's address is missing until a position is found, and only then does the header fall
  // back to the locating text. A site without a name gets no such text, as nothing is being
  // located for it.
  const place = atSite ? site.name : clockIn.position?.address;

  function body() {
    // Success is asked first, so the notice shows whatever the last fence check found.
    if (clockIn.status === CLOCK_STATUS.SUCCESS) return <PunchSuccess clockIn={clockIn} peak={1.2} />;
    if (clockIn.outsideFence) return <SiteFences clockIn={clockIn} site={site} vehicleLocation={vehicleLocation} />;
    return <PunchButton clockIn={clockIn} type={end.type} checksFence={isInternal(businessType)} />;
  }

  return (
    <ClockInPanel clockIn={clockIn} isOpen={lookedUp} loading={loading} place={place} scanInterval={SCAN_INTERVAL_MS}>
      <PlaceHeader place={atSite ? place : place || LOCATING}>
        {clockIn.hasSiteCode && end.type === CLOCK_TYPE_MAP.ARRIVE_APP ? (
          <ScanButton disabled={isEmptyAuditNoPass} onPress={clockIn.showScanner} />
        ) : null}
      </PlaceHeader>
      {body()}
    </ClockInPanel>
  );
}

function SiteFences({
  clockIn: { fenceInfo, position, carPosition },
  site,
  vehicleLocation,
}: Pick<Props, 'vehicleLocation'> & { clockIn: ClockIn; site: ClockSiteInfo }) {
  // Until a check has brought fence data, the site's own data draws the fences. The truck is
  // placed by the clock-in's car position first, then by the one in the range data, and by the
  // caller's `vehicleLocation` last.
  const { fencePolygons, fenceCircles, center, carLocation } = buildClockRangeData(fenceInfo ?? site, position);
  return (
    <ClockFenceMap
      fenceName={site.name}
      fencePolygons={fencePolygons}
      fenceCircles={fenceCircles}
      center={center}
      userLocation={position}
      vehicleLocation={carPosition ?? carLocation ?? vehicleLocation}
      userMarkerOffset={MARKER_OFFSET}
      carMarkerOffset={MARKER_OFFSET}
    />
  );
}

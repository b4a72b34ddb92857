import type { LocationFix } from '@/core/location/AMapGeolocation';
import {
  type ClockSiteInfo,
  type Coordinate,
  LOCATION_CHANNEL,
  type OrderClockVo,
  type PositionPunchRequest,
  SITE_CODE_CHANNEL,
  type SitePunchRequest,
} from './types';

/** What a press has found out, and a punch is made of. */
export interface PunchFacts {
  site: ClockSiteInfo;
  position: Pick<LocationFix, 'latitude' | 'longitude' | 'address'>;
  /** The phone's time at the press. */
  pressedAt: string;
  /** The server's time, when the punch comes from a scanned site code. */
  scannedAt?: string;
  phoneDeviceNo: string;
}

/** The order, and its stop that is clocked. */
export type PunchedStop = Pick<OrderClockVo, 'id' | 'businessType' | 'carId' | 'clockType' | 'maxSeq' | 'stopSeq'>;

/** Only these orders are checked against the site's fence. */
export const isInternal = (businessType?: string) => businessType === 'IN_BUSINESS';

/** These orders clock in at a site; the others wherever the phone is. */
export const clocksAtSite = (businessType?: string) => isInternal(businessType) || businessType === 'MOVE_BUSINESS';

const coordinateText = (value?: Coordinate) => String(value || 0);

export const sitePunch = (
  stop: PunchedStop,
  { site, position, pressedAt, scannedAt, phoneDeviceNo }: PunchFacts,
): SitePunchRequest => ({
  orderClockVo: {
    ...stop,
    lat: coordinateText(site.lat),
    lon: coordinateText(site.lon),
    latitude: coordinateText(position.latitude),
    longitude: coordinateText(position.longitude),
    locationCode: site.code,
    locationName: site.name,
    clockChannelType: scannedAt ? SITE_CODE_CHANNEL : site.clockChannelType || LOCATION_CHANNEL,
  },
  orderId: stop.id,
  punchInPlace: site.name,
  punchInTime: scannedAt ?? pressedAt,
  punchTypeEnum: 'DRIVER_PUNCH_IN_AND_OUT',
  phoneDeviceNo,
});

/** Carries the phone's time, also after a scan. */
export const positionPunch = (
  { id, clockType }: PunchedStop,
  { position, pressedAt, phoneDeviceNo }: PunchFacts,
): PositionPunchRequest => ({
  orderId: id,
  punchInPlace: position.address,
  longitude: String(position.longitude),
  latitude: String(position.latitude),
  punchInTime: pressedAt,
  punchTypeEnum: clockType === 'DEPART_APP' ? 'START_SHIPPING_PUNCH_IN' : 'SHIPPING_COMPLETE_PUNCH_OUT',
  phoneDeviceNo,
});

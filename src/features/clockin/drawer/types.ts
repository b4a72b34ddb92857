/*
 * Describes what the clock-in exchanges with its endpoints, and the constants that its code
 * branches on. A site record gains a channel and becomes the site info that a punch is made from.
 * Fence queries and their answers serve the range checks. A punch then goes out in one of two
 * request forms, told apart by `punchTypeEnum`.
 */
import type { EnumRecord } from '@/core/enums';
import type { Id } from '@/core/id';

/**
 * May be a text or null, so convert it before calculating with it.
 */
export type Coordinate = number | string | null;

export const CLOCK_TYPE_MAP = { DEPART_APP: 'DEPART_APP', ARRIVE_APP: 'ARRIVE_APP' } as const;
export type ClockType = keyof typeof CLOCK_TYPE_MAP;

export const CLOCK_STATUS = {
  POSITIONING: 'positioning',
  OUT_OF_RANGE: 'out_of_range',
  READY_TO_CLOCK: 'ready_to_clock',
  CLOCKING: 'clocking',
  SUCCESS: 'success',
} as const;
/**
 * Follows the values above, so a new status joins by itself. The punch button draws a status that
 * it does not name as a punch under way.
 */
export type ClockStatus = (typeof CLOCK_STATUS)[keyof typeof CLOCK_STATUS];

/** How a site has presence proved: by the phone's position, or by the QR code that it displays. */
export const LOCATION_CHANNEL = 2;
/**
 * Also put on a punch that comes from a scan, whatever channel the site itself has.
 */
export const SITE_CODE_CHANNEL = 4;

export interface SiteRecord {
  code?: string;
  name?: string;
  lat?: Coordinate;
  lon?: Coordinate;
}

/**
 * Stays an empty object until the look-up has succeeded, so each field may be missing.
 */
export interface ClockSiteInfo extends SiteRecord {
  clockChannelType?: number;
}

export interface PunchModeQuery {
  clockType: ClockType;
  /** The order. */
  id?: Id;
  businessType?: string;
  locationCode?: string;
}

export interface FenceQuery {
  orderId?: Id;
  locationCode?: string;
  locationName?: string;
  /**
   * Numbers here, whereas the punch requests carry their coordinates as text.
   */
  latitude: number;
  longitude: number;
}

export interface ClockCircle {
  centerLongitude?: Coordinate;
  centerLatitude?: Coordinate;
  /** Metres. */
  radius?: number | string | null;
}

export interface FenceCheckResult {
  /** "SUCCESS_ICON" means inside the fence. */
  reminderIconEnum?: EnumRecord | null;
  message?: string | null;
  /**
   * Used only when both coordinates are numbers other than 0.
   */
  carLongitude?: Coordinate;
  carLatitude?: Coordinate;
  /** Polygons, each a list of points. */
  clockLonAndLatVoList?: unknown[] | null;
  clockCircleVoList?: (ClockCircle | null)[] | null;
  whetherConfigureLocation?: EnumRecord | null;
  /** Seconds between periodic checks. */
  switchFrequency?: number | string | null;
}

export interface OrderClockVo {
  businessType?: string;
  carId?: string;
  clockType: ClockType;
  /** The order. */
  id?: Id;
  /** The site's. */
  lat: string;
  lon: string;
  /** The phone's. */
  latitude: string;
  longitude: string;
  locationCode?: string;
  locationName?: string;
  /**
   * The number of the order's sections plus one.
   */
  maxSeq: number;
  /**
   * The section's number on departure and one more on arrival; undefined when the section is not
   * found.
   */
  stopSeq?: number;
  clockChannelType: number;
}

interface Punch {
  orderId?: Id;
  orderSectionId?: Id;
  /**
   * The site's name in a site punch, the phone's address in a position punch.
   */
  punchInPlace?: string;
  punchInTime: string;
  phoneDeviceNo: string;
}

export interface SitePunchRequest extends Punch {
  punchTypeEnum: 'DRIVER_PUNCH_IN_AND_OUT';
  orderClockVo: OrderClockVo;
}

export interface PositionPunchRequest extends Punch {
  punchTypeEnum: 'START_SHIPPING_PUNCH_IN' | 'SHIPPING_COMPLETE_PUNCH_OUT';
  longitude: string;
  latitude: string;
}

export type PunchRequest = SitePunchRequest | PositionPunchRequest;

/**
 * A departure reads the leave time and an arrival the arrive time.
 */
export interface PunchResult {
  actualLeaveTime?: string | null;
  actualArriveTime?: string | null;
}

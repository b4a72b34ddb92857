/*
 * Describes the data exchanged with the server about trailers, their moves and nearby sites. Much
 * of it is optional, so readers must allow for gaps.
 */
import type { EnumRecord } from '@/core/enums';

export interface TrailerInfoRecord {
  trailerId: string;
  fleetName?: string;
  zoneName?: string;
  carTrailerSize?: EnumRecord | null;
  trailerMaterial?: EnumRecord | null;
  transportStatus?: EnumRecord | null;
  /** The idle time, as the server words it. */
  freeTimeLengthVo?: string;
  scheduleName?: string;
  /** Of the last task; "VIRTUAL_BUSINESS" marks a trailer correction. */
  businessType?: EnumRecord | null;
  driverFirstName?: string;
  driverFleetName?: string;
  carId?: string;
  fleetStatus?: EnumRecord | null;
  trailerOperateStatus?: EnumRecord | null;
  trailerStatus?: EnumRecord | null;
  address?: string;
  /** The open ad-hoc move. */
  moveTrailer?: { id: number | string } | null;
}

/**
 * Must stay in step with the names in `TRAILER_SIZES`.
 */
export type TrailerSize = 'SMALL' | 'MIDDLE' | 'BIG';

export interface TrailerPageQuery {
  page: number;
  pageSize: number;
  queryData: { locationName: string; carTrailerSize: TrailerSize };
}

/**
 * The place is optional by type, but the screen's hook sends a move only when it has both `lat`
 * and `lng`.
 */
export interface TrailerMove {
  trailerId: string;
  lat?: number;
  lng?: number;
  addr?: string;
  city?: string;
  province?: string;
}

export interface NearbySiteQuery {
  /** Empty for all. */
  name: string;
  num: number;
  /**
   * Both coordinates are undefined as long as the phone's position is unknown.
   */
  latitude?: number;
  longitude?: number;
}

export interface NearbySite {
  name: string;
  address?: string | null;
  /**
   * May arrive as text, so convert it before doing arithmetic.
   */
  km?: number | string;
}

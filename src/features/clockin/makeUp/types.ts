import type { EnumRecord } from '@/core/enums';
import type { Coordinate } from '../drawer/types';

/** The clock-in that an application stands for, by its type. */
export const APP_CARD_STATUS = { DEPART_APP: 'ONE_APP_CARD_STATUS', ARRIVE_APP: 'TWO_APP_CARD_STATUS' } as const;
export type AppCardStatus = (typeof APP_CARD_STATUS)[keyof typeof APP_CARD_STATUS];

/** The clock-in that an application makes up for. */
export interface MakeUpStop {
  orderId?: string;
  stopSeq?: number;
  appCardStatus: AppCardStatus;
}

export interface MakeUpRecord {
  appCardAuditStatus?: EnumRecord | null;
  appCardAuditRemark?: string | null;
}

export interface MakeUpForm {
  punchInTime: string;
  appCardImg: string[];
  appCardApplyRemark: string;
  punchInPlace: string;
  /** "longitude,latitude" */
  latlon: string;
  /** With its unit. */
  appCardDistance?: string;
}

export interface MakeUpApplication extends MakeUpStop, Omit<MakeUpForm, 'latlon'> {
  /** The phone's. */
  longitude: string;
  latitude: string;
  arriveName?: string;
  leaveName?: string;
  locationCode?: string;
  locationName?: string;
  /** The site's. */
  lat?: Coordinate;
  lon?: Coordinate;
}

import type { EnumRecord } from '@/core/enums';
import type { Id } from '@/core/id';
import type { Mpid } from '@/platform/navi/types';

/** The route ids of one leg of an internal order. Only a leg with a `navigationMpid` can be navigated. */
export interface AmapMpIdData {
  navigationMpid?: Mpid | null;
  /** The standard toll, in yuan. */
  roadConsume?: number | string | null;
}

export interface LegRef {
  orderId?: Id;
  stopSeq?: number;
}

export interface LegEnds {
  startLocationCode?: string;
  endLocationCode?: string;
}

/** What starting a leg's navigation needs, worked out for the driver's present position. */
export interface ExpandMpidResult extends LegRef {
  standardMpid: Mpid;
  /** An alternative route that the driver may choose instead. */
  expandMpid?: Mpid | null;
  expandDesc?: string;
  /** "longitude,latitude" */
  startLonLat?: string;
  endLonLat?: string;
  startLocationName?: string;
  endLocationName?: string;
  roadConsume?: number | string;
  checkNoTraffic?: EnumRecord | null;
  promptBarInfo?: { backColor?: string; textColor?: string; content?: string } | null;
  /** Seconds between two uploads of yaw and no-entry events; none turns them off. */
  eventIntervalTime?: number | null;
  eventMaxNum?: number | null;
  carId?: string;
}

export interface NavigationEvent {
  eventTime: string;
  lon: number;
  lat: number;
  eventType: 'NAVIGATION_YAW' | 'NAVIGATION_NO_ENTRY';
  /** What the navigation module reported. */
  extendRange: object;
}

export interface SingleNavigationEvent extends LegRef {
  carId?: string;
  eventType: 'NAVIGATION_CLOSE' | 'NAVIGATION_VIEW_SERVICE_AREA';
  lat?: number;
  lon?: number;
}

/** Where a report was made; empty when there was no fix. */
export interface ReportPosition {
  lat?: number;
  lon?: number;
  reportAddress?: string;
}

interface Report extends ReportPosition {
  orderId: string;
  reportContent: string;
  reportType: string;
  empId?: string;
  reportSource: 'APP';
  /** 1 from the navigation page, 0 from within the app. */
  sourceType: number;
}

export interface TrafficReport extends Report {
  carId: string;
}

export interface AbnormalEventReport extends Report {
  reportImageList: string[];
}

/** The order's last feedback. */
export interface SavedFeedback {
  feedbackType?: EnumRecord | null;
  problemDesc?: string | null;
}

/** What the driver says went wrong with a leg's navigation. */
export interface TrackFeedback {
  orderId?: string;
  orderSectionId?: Id;
  problemDesc: string;
  /** A name of enum group 88890. */
  feedbackType: string;
  latitude?: number;
  longitude?: number;
}

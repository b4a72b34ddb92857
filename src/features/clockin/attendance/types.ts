import type { ClockType, Coordinate, OrderClockVo, SitePunchRequest } from '../drawer/types';

export interface OrderStopInfo {
  /** From 1. Folding repeated sites leaves gaps. */
  stopSeq: number;
  locationCode?: string;
  locationName?: string;
  lat?: Coordinate;
  lon?: Coordinate;
  appLeaveTime?: string | null;
  appArriveTime?: string | null;
}

/** An order as far as clocking goes. The empty record stands for none. */
export interface ClockOrderInfo {
  id?: string;
  carId?: string;
  actualSchedule?: string | null;
  plannedStartTime?: string | null;
  planArriveTime?: string | null;
  actualLeaveTime?: string | null;
  actualArriveTime?: string | null;
  milesDistanceUpward?: number | string | null;
  orderStops?: OrderStopInfo[] | null;
}

export interface StopClockRecord {
  locationName?: string | null;
  /** The time, then the place. */
  information?: { remarks?: string | null; eventTime?: string | null; locationName?: string | null }[] | null;
}

type Coordinates = 'lat' | 'lon' | 'latitude' | 'longitude';

/** An arrival carries its coordinates as text, a departure as they came. */
export interface StopPunchRequest extends Omit<SitePunchRequest, 'orderClockVo'> {
  orderClockVo: Omit<OrderClockVo, Coordinates> & Partial<Record<Coordinates, Coordinate>>;
}

export interface ClockLogRecord {
  contentRange: {
    payload: StopPunchRequest & { message?: string };
    appOrderRecordVos: StopClockRecord[];
    queryInfo: ClockOrderInfo;
  };
}

export interface TrailerClockRecord extends Pick<ClockOrderInfo, 'id' | 'carId'> {
  businessType: 'MOVE_BUSINESS';
  clockType: ClockType;
  phoneDeviceNo: string;
  latitude: number;
  longitude: number;
}

import type { PunchedStop, PunchFacts } from '../drawer/punchRequest';
import { type ClockType, LOCATION_CHANNEL } from '../drawer/types';
import type { ClockOrderInfo, OrderStopInfo, StopPunchRequest } from './types';

export const stopOf = ({ orderStops }: ClockOrderInfo, stopSeq: number | undefined) =>
  orderStops?.find((stop) => Number(stop.stopSeq) === Number(stopSeq));

/** The first stop that has not been left, else the last. */
export const defaultStop = ({ orderStops }: ClockOrderInfo) =>
  orderStops?.find(({ appLeaveTime }) => !appLeaveTime) ?? orderStops?.at(-1);

export const clockedAt = (clockType: ClockType, stop: OrderStopInfo | undefined) =>
  clockType === 'DEPART_APP' ? stop?.appLeaveTime : stop?.appArriveTime;

/** Nobody arrives at the first stop, leaves the last, or clocks the same thing twice. */
export const disableBtnStatus = ({ orderStops }: ClockOrderInfo, stop: OrderStopInfo | undefined) => ({
  arrive: stop !== undefined && (Number(stop.stopSeq) === 1 || Boolean(clockedAt('ARRIVE_APP', stop))),
  depart: stop !== undefined && (stop === orderStops?.at(-1) || Boolean(clockedAt('DEPART_APP', stop))),
});

/** The clock-in that a trailer move is waiting for, if any. */
export function dueMoveClock({ id, actualLeaveTime, actualArriveTime }: ClockOrderInfo): ClockType | undefined {
  if (!id || actualArriveTime) return undefined;
  return actualLeaveTime ? 'ARRIVE_APP' : 'DEPART_APP';
}

export const punchedStop = (
  clockType: ClockType,
  { id, carId, orderStops }: ClockOrderInfo,
  stop: OrderStopInfo | undefined,
  businessType: string | undefined,
): PunchedStop => ({ clockType, businessType, carId, id, maxSeq: orderStops?.length ?? 0, stopSeq: stop?.stopSeq });

/** A departure is clocked by position, also at a site that has a code. */
export const departurePunch = (
  punched: PunchedStop,
  { locationCode, locationName, lat, lon }: OrderStopInfo,
  { position: { latitude, longitude }, pressedAt, phoneDeviceNo }: Omit<PunchFacts, 'site' | 'scannedAt'>,
): StopPunchRequest => ({
  orderClockVo: {
    ...punched,
    locationCode,
    locationName,
    lat,
    lon,
    latitude,
    longitude,
    clockChannelType: LOCATION_CHANNEL,
  },
  orderId: punched.id,
  punchInPlace: locationName,
  punchInTime: pressedAt,
  punchTypeEnum: 'DRIVER_PUNCH_IN_AND_OUT',
  phoneDeviceNo,
});

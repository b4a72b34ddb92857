import { flightOfUser } from '@/core/async/singleFlight';
import { postForm, postJson } from '@/core/http/endpoints';
import type { ClockLogRecord, ClockOrderInfo, StopClockRecord, StopPunchRequest, TrailerClockRecord } from './types';

export interface OrderKey {
  id?: number | string;
}

export const selectClockOrderById = postForm<OrderKey, ClockOrderInfo>('/api/clock/selectOrderById');
export const selectAttendanceOrderOne = postJson<OrderKey, { appOrderRecordVos?: StopClockRecord[] | null }>(
  'api/App/selectAttendanceOrderTwo',
);
/** A second press, in another visit, would differ in its time and place only: it joins the clock-in on its way. */
export const updatePunchOutDriver = flightOfUser(
  postJson<StopPunchRequest>('/api/clock/updatePunchOutDriver'),
  ({ orderClockVo: { id, clockType, stopSeq } }) => [id, clockType, stopSeq],
);
export const updateLogClock = postJson<ClockLogRecord>('/api/clock/updateLogClock');
export const updateClock = flightOfUser(postJson<TrailerClockRecord>('/api/clock/updateClock'), ({ id, clockType }) => [
  id,
  clockType,
]);

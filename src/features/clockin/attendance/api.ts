/*
 * Declares the requests of the two attendance screens: reading an order and its stop records,
 * sending a clock-in for a stop or a trailer move, and logging one that failed.
 */
import { postForm, postJson } from '@/core/http/endpoints';
import type { ClockLogRecord, ClockOrderInfo, StopClockRecord, StopPunchRequest, TrailerClockRecord } from './types';

export interface OrderKey {
  id?: number | string;
}

export const selectClockOrderById = postForm<OrderKey, ClockOrderInfo>('/api/clock/selectOrderById');
/**
 * The list may be absent or null; the model stores either as an empty array.
 */
export const selectAttendanceOrderOne = postJson<OrderKey, { appOrderRecordVos?: StopClockRecord[] | null }>(
  'api/App/selectAttendanceOrderTwo',
);
export const updatePunchOutDriver = postJson<StopPunchRequest>('/api/clock/updatePunchOutDriver');
export const updateLogClock = postJson<ClockLogRecord>('/api/clock/updateLogClock');
export const updateClock = postJson<TrailerClockRecord>('/api/clock/updateClock');

/*
 * Turns server answers into changes of one kind's clock state, and derives from that state whether
 * the button works and which texts or questions appear. The attendance check comes first; only its
 * null keeps loading on for the position check, which ends it. Nothing here stores state or calls
 * the server.
 */
import { NO_ANSWER } from '@/core/errorMessage';
import { type Answer, isSuccess } from '@/core/http/envelope';
import { type ClockState, LOADING_MESSAGE } from '../state';
import type { AttendanceRange, AttendanceStatus, ClockType } from '../types';
import { CLOCK_KINDS } from './kinds';

/**
 * Statuses that make a press ask about an early return; INJOB_SICK and FLEET_CHANGE go without a
 * question.
 */
const AWAY_STATUSES = ['SICK_LEAVE', 'QUARANTINE', 'INJURY', 'BUSINESS_TRIP'];

/** Nothing runs any more, and the button stays grey over this message. */
export const barred = (message: string) => ({ loading: false, status: 0, message }) as const;

/**
 * A time such as 08:00 ends the check. An empty string or missing data is neither a time nor null,
 * so it bars the button.
 */
export function afterAttendanceCheck(answer: Answer<string>): Partial<ClockState> {
  if (!isSuccess(answer)) return barred(answer?.message || NO_ANSWER);
  if (answer.data) return { time: answer.data, loading: false, message: '' };
  // Only an explicit null is followed by a position check, so only then is there something to wait for.
  return answer.data === null
    ? { time: '', loading: true, message: LOADING_MESSAGE }
    : { time: '', ...barred(NO_ANSWER) };
}

/**
 * Null and arrays are also of type object, hence the extra tests.
 */
const isRange = (data: unknown): data is AttendanceRange =>
  typeof data === 'object' && data !== null && !Array.isArray(data);

export function afterPositionCheck(answer: Answer, { time }: Pick<ClockState, 'time'>): Partial<ClockState> {
  if (!isSuccess(answer)) return barred(time ? '' : answer?.message || NO_ANSWER);
  // An answer of true gives no range, and the empty one stored below replaces any earlier range,
  // so its code cannot go out with the clock-in.
  const range = isRange(answer.data) ? answer.data : undefined;
  const message = range ? `已进入考勤范围：${range.name ?? ''}` : '正在执行订单，请考勤';
  return { loading: false, status: 1, range: range ?? {}, message: time ? '' : message };
}

type Clock = Pick<ClockState, 'time' | 'status' | 'checking' | 'isLost'>;

export function canClockIn(applyType: ClockType, clock: Clock, status: AttendanceStatus) {
  // A null status does not bar, but one without a name becomes an empty string, which no list
  // contains.
  const isAllowed = status === null || CLOCK_KINDS[applyType].allowedStatuses.includes(status.name ?? '');
  return isAllowed && !clock.time && clock.status === 1 && !clock.checking && !clock.isLost;
}

export function statusLine(applyType: ClockType, status: AttendanceStatus) {
  if (!status?.value || status.name === 'NO_STATUS') return null;
  // Compares the displayed text, not the name.
  return status.value === CLOCK_KINDS[applyType].unannouncedStatus ? null : `当前已是 ${status.value} 状态`;
}

export const earlyReturnQuestion = (status: AttendanceStatus) =>
  AWAY_STATUSES.includes(status?.name ?? '')
    ? `已是${status?.value ?? ''}状态，提前返岗打卡，需车队长审核，确认打卡？`
    : null;

export function jobTypeQuestion(applyType: ClockType, driverJobTypeKey: number | null) {
  const { key, question } = CLOCK_KINDS[applyType].otherJob;
  return driverJobTypeKey === key ? question : null;
}

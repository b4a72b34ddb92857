/*
 * Turns a leg's step record into what its screens show: a state per step, read by position from a
 * status list, and the text lines about a clock-in. The functions are pure, so a state changes
 * only when the record or the flag does.
 */
import type { TaskStep } from '@/core/enums';
import type { SectionStepInfo } from '@/features/tasks/types';

/**
 * A missing list or one that is too short gives 'NOT_STARTED'.
 */
const stateAt = (states: TaskStep[] | null | undefined, position: number) => states?.[position] ?? 'NOT_STARTED';

/** A step that is not shown keeps its position. */
export const departureStates = ({ leaveStepStatus }: SectionStepInfo) => ({
  drivers: stateAt(leaveStepStatus, 0),
  vehicles: stateAt(leaveStepStatus, 1),
  carCheck: stateAt(leaveStepStatus, 2),
  clockIn: stateAt(leaveStepStatus, 3),
});

/** At the last stop an arrival that is on record by other means lets the vehicle check go ahead. */
export function arrivalStates({ arriveStepStatus, appArriveTimeStr }: SectionStepInfo, intermediateSiteFlag?: boolean) {
  // The trade needs exactly these two states in this order, and a missing flag counts as the last
  // stop. With a recorded '10:00', the due clock-in becomes 'NOT_STARTED' and the waiting check
  // becomes 'NOT_FINISHED'.
  const flipped = !intermediateSiteFlag && appArriveTimeStr && arriveStepStatus?.join() === 'NOT_FINISHED,NOT_STARTED';
  const states: typeof arriveStepStatus = flipped ? ['NOT_STARTED', 'NOT_FINISHED'] : arriveStepStatus;
  return { clockIn: stateAt(states, 0), carCheck: stateAt(states, 1) };
}

/**
 * `appLeaveTimeStr` wins whatever the state is, and then stands alone. The other fields count only
 * once the step is finished.
 */
export function departureLines(info: SectionStepInfo, state: TaskStep) {
  if (info.appLeaveTimeStr) return [`打卡时间：${info.appLeaveTimeStr}`];
  if (state !== 'ALREADY_FINISHED') return [];
  return [
    `装车完成时间：${info.loadCompleteTime ?? ''}`,
    `打卡时间：${info.appLeaveTime ?? ''}`,
    `打卡地点：${info.appLeaveAddress ?? ''}`,
  ];
}

/**
 * As on departure, the text time shows in any state and leaves out the address. Here the remark
 * follows the time in both cases.
 */
export function arrivalLines(info: SectionStepInfo, state: TaskStep) {
  const time = `打卡时间：${info.appArriveTimeStr || info.appArriveTime || ''}  ${info.txRemark ?? ''}`;
  if (info.appArriveTimeStr) return [time];
  return state === 'ALREADY_FINISHED' ? [time, `打卡地点：${info.appArriveAddress ?? ''}`] : [];
}

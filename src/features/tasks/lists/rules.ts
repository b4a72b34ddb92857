/*
 * Holds the small decisions of the task lists: which detail screen a driver gets, and whether a
 * finished order's vehicle check may still be made.
 */
import type { Dayjs } from 'dayjs';
import { checkHourRange } from '@/features/inspections/shared/checkGate';
import { isInternalOrder } from '../rules';
import type { OrderListRow } from '../types';

export const taskScreenFor = (isExternalDriver: boolean) => (isExternalDriver ? 'NewCostDetail' : 'TaskDetail');

export const ORDER_CHECKS = {
  DISPATCH_CAR_CHECK: { title: '出车检查', done: '已完成出车检查', plannedTime: 'time' },
  RECEIVE_CAR_CHECK: { title: '收车检查', done: '已完成收车检查', plannedTime: 'planArriveTime' },
} as const;

export type OrderCheck = keyof typeof ORDER_CHECKS;

/** Why a finished order's check cannot be made up for; nothing when it can. */
export function lateCheckRefusal(order: OrderListRow, checkType: OrderCheck, exists: boolean, now: Dayjs) {
  const { done, plannedTime } = ORDER_CHECKS[checkType];
  // A check that exists is reported first, even if the time is over as well.
  if (exists) return done;
  // The limit applies to internal orders only, and each check is measured from its own planned
  // time.
  const isOverdue = isInternalOrder(order) && !checkHourRange(now.startOf('second'), order[plannedTime], 24);
  return isOverdue ? '已超出检查时间，下次记得及时完成' : undefined;
}

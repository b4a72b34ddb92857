/*
 * Passes an order's id, planned times and kind to the shared check gate together with the caller's
 * options, and names the check that comes next: dispatch first, receive once that is done.
 */
import { type GateInput, goCarCheck } from '@/features/inspections/shared/checkGate';
import { isInternalOrder } from '../rules';
import type { Order } from '../types';

type Options = Pick<GateInput, 'checkType' | 'isDispatchCarCheck' | 'isReceiveCarCheck'> & { normalProcess?: boolean };

export function openCarCheck(order: Order, options: Options) {
  const { id, time, planArriveTime } = order;
  goCarCheck({ id, time, planArriveTime, isInternalBusiness: isInternalOrder(order), ...options });
}

export const nextCheckType = (isDispatchCarCheck: boolean) =>
  isDispatchCarCheck ? 'RECEIVE_CAR_CHECK' : 'DISPATCH_CAR_CHECK';

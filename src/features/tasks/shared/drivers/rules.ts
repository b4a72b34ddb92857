import type { Driver } from '@/core/api/basicData';
import type { ChangeRequests } from '@/core/api/orderModify';
import { waitingChanges } from '../../changes/rules';
import { sectionOf } from '../../rules';
import type { DriverColumn, ModifyOrderInfoItem, Order } from '../../types';

export type DriverCandidate = Driver;
export type Seat = 'driverFirst' | 'driverSecond';
export type ChosenDrivers = Partial<Record<Seat, DriverCandidate>>;

/** Both seats always travel: one whose driver stays is confirmed as it is. */
export function driverChanges(order: Order, orderSectionId: string, chosen: ChosenDrivers) {
  const change = (seat: Seat, modifyColumn: DriverColumn): ModifyOrderInfoItem => ({
    changeAfter: chosen[seat]?.id ?? order[`${seat}Id`],
    changeBefore: order[`${seat}Id`],
    modifyColumn,
    orderId: order.id,
    orderSectionId,
  });
  return [change('driverFirst', 'ORDER_FIRST_DIRVER'), change('driverSecond', 'ORDER_SECOND_DIRVER')];
}

/** A leg's drivers as they were sent. */
export interface Confirmation {
  orderId: string;
  orderSectionId: string;
  chosen: ChosenDrivers;
  changes: ModifyOrderInfoItem[];
}

/** Whether the leg's drivers are confirmed, and those who were changed await their audit. */
export function isConfirmed(
  order: Order,
  requests: ChangeRequests | null,
  { orderSectionId, chosen, changes }: Confirmation,
) {
  const waiting = waitingChanges(requests ?? {});
  const names: Partial<Record<string, string>> = {
    ORDER_FIRST_DIRVER: chosen.driverFirst?.driverName,
    ORDER_SECOND_DIRVER: chosen.driverSecond?.driverName,
  };
  return (
    sectionOf(order, orderSectionId)?.leaveStepStatus?.[0] === 'ALREADY_FINISHED' &&
    changes.filter(changesDriver).every(({ modifyColumn }) => waiting[modifyColumn] === names[modifyColumn])
  );
}

/** The order names a driver by a text, the search by a number. */
export const changesDriver = ({ changeAfter, changeBefore }: ModifyOrderInfoItem) =>
  String(changeAfter) !== String(changeBefore);

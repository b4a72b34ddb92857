import type { Driver } from '@/core/api/basicData';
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

/** The order names a driver by a text, the search by a number. */
export const changesDriver = ({ changeAfter, changeBefore }: ModifyOrderInfoItem) =>
  String(changeAfter) !== String(changeBefore);

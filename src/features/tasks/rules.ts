import { type EnumRecord, INTERNAL_ORDER_CODE } from '@/core/enums';
import type { Id } from '@/core/id';
import type { Order, PdaBinding, VehicleInventoryState } from './types';

/** Order types whose driver confirms the run's real mileage before he may leave. */
export const TRUE_MILEAGE_BUSINESS_TYPES: readonly string[] = [
  'REVIEW_BUSINESS',
  'REPAIR_BUSINESS',
  'MAINTAIN_BUSINESS',
  'EMPTY_BUSINESS',
];

/** Errands with the vehicle keep no timetable. */
export const UNSCHEDULED_TYPES: readonly string[] = ['REVIEW_BUSINESS', 'MAINTAIN_BUSINESS', 'REPAIR_BUSINESS'];

const FINISHED = ['SHIPMENT_TRANSPORT_FINISH', 'SHIPMENT_TRANSPORT_REC_FINISH', 'SHIPMENT_TRANSPORT_MANUL_FINISH'];
const NO_INVENTORY_DUE = ['AUDITSTATUS_WAIT', 'AUDITSTATUS_ALREADY', 'NOTSEND'];

/** Stands for an order that is not there: always the same object, so that nothing is drawn again for it. */
export const NO_ORDER: Order = {};
export const ORDER_MISSING = '未获取到订单信息，请重试';

/** An id comes as a text or as a number. A missing one names no order. */
export const isSameOrder = (a: Id | null | undefined, b: Id | null | undefined) =>
  Boolean(a) && String(a) === String(b);

export const isInternalOrder = ({ orderType }: { orderType?: EnumRecord | null }) =>
  orderType?.key === INTERNAL_ORDER_CODE;

export const isTransportFinished = ({ transportStatus }: Order) => FINISHED.includes(transportStatus?.name ?? '');

/** The drivers have yet to confirm the order's crew and vehicles. */
export const awaitsConfirmation = ({ driverConfirmStatus }: Order) => driverConfirmStatus?.name === 'AUDIT_RESULT_PASS';

/** A truck of this length pulls no trailer. */
export const isNineMetersSix = ({ carTypeLength }: Order) => carTypeLength === 9.6;

export const takesReceipt = ({ orderType }: Order) =>
  orderType?.name === 'BRANCH_BUSINESS' || orderType?.name === 'OUT_BUSINESS';

export const isTrailerNumber = (number: string | null | undefined) => number?.includes('挂') ?? false;

export const scheduleOf = (order: Order) => order.actualSchedule || order.planScheduleName || '';

export const sectionOf = (order: Order | undefined, orderSectionId: string | undefined) =>
  order?.sectionPojoList?.find((section) => section.orderSectionId === orderSectionId);

/** The tractor, then the trailers that the order names. */
export const vehicleIdsOf = ({ carId, trailerNo, trailerNoSecond, trailerNoThird }: Order) =>
  [carId, trailerNo, trailerNoSecond, trailerNoThird].filter((id): id is string => Boolean(id));

/** A vehicle without an inventory task is answered with null. */
export const isInventoryDue = <State extends VehicleInventoryState>(state: State | null | undefined): state is State =>
  state != null && !NO_INVENTORY_DUE.includes(state.status?.name ?? '');

/** The trailers bound at the dock stand in for those that the order lacks. */
export function withBoundTrailers(order: Order, bindings: readonly PdaBinding[] | null | undefined): Order {
  const bound = bindings?.[0];
  if (!bound) return order;
  return {
    ...order,
    trailerNo: order.trailerNo || bound.trailerNoFirst,
    trailerNoSecond: order.trailerNoSecond || bound.trailerNoSecond,
    trailerNoThird: order.trailerNoThird || bound.trailerNoThird,
  };
}

/** The order names no trailer, and whether one was bound at the dock is not known. */
export const isTrailerUnknown = (order: Order) =>
  order.dockBindings === null && !order.trailerNo && !isNineMetersSix(order);

/** The server can name trailers for a truck that pulls none. */
export function withoutImpossibleTrailers(order: Order): Order {
  if (!isNineMetersSix(order)) return order;
  return {
    ...order,
    trailerNo: null,
    trailerNoSecond: null,
    trailerNoThird: null,
    sectionPojoList: order.sectionPojoList?.map((section) => ({ ...section, trailerId: null })),
  };
}

/** The order with what the task detail asks beside its record. */
export const withDetailFacts = (
  order: Order,
  { dockBindings, isShowCheckBtn }: Pick<Order, 'dockBindings' | 'isShowCheckBtn'>,
): Order => ({ ...withoutImpossibleTrailers(withBoundTrailers(order, dockBindings)), dockBindings, isShowCheckBtn });

export const withUnit = (amount: number | null | undefined, unit: string, gap = ' ') =>
  amount == null ? '' : `${amount}${gap}${unit}`;

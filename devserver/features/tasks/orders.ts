/*
 * Serves a driver's order lists and single orders, and takes the actions that move an order along:
 * confirming, starting, finishing and entering loads. Reads and writes go to the same order
 * objects in the shared task state, so a change shows in the next answer. An order moves from the
 * ongoing to the finished list as soon as it has a finish time.
 */
import type { LoadEntry, OrderListRow, SectionInfoQuery } from '@/features/tasks/types';
import { driverOf } from '../../fleet/people';
import { refuse, success } from '../../framework/answers';
import { yesNo } from '../../framework/enums';
import { defineEndpoints } from '../../framework/feature';
import { paged } from '../../framework/rows';
import type { User } from '../../framework/User';
import type { FleetOrder } from './buildOrder';
import { confirmStatus } from './enums';
import { finishTransport, startTransport, stateOf } from './progress';
import { legById, orderById, ordersOf, taskState } from './state';

/**
 * Picks the fields for a list row, so lists don't carry the legs, events and loads. Two times and
 * names appear twice under different field names with the same value.
 */
const listRow = (order: FleetOrder): OrderListRow => ({
  id: order.id,
  orderType: order.orderType,
  confirmerCode: order.confirmerCode,
  transportStatus: order.transportStatus,
  actualSchedule: order.actualSchedule,
  planScheduleName: order.planScheduleName,
  plannedSchedule: order.planScheduleName,
  time: order.time,
  plannedStartTime: order.time,
  planArriveTime: order.planArriveTime,
  carId: order.carId,
  plannedMileage: order.plannedMileage,
  statementMileage: order.statementMileage,
  trailerNoFillIn: yesNo(Boolean(order.trailerNo)),
});

export const orderEndpoints = defineEndpoints(({ json, form, none, use, clock }) => {
  // Refuses an unknown id, so the handlers below can use the result without a check.
  const find = (id: unknown) => orderById(use(taskState).orders, id);
  // The finish time alone separates the two lists; together they hold each order of the user
  // exactly once.
  const ongoing = (user: User) => ordersOf(use(taskState).orders, user).filter((order) => !order.transportFinishTime);
  const finished = (user: User) => ordersOf(use(taskState).orders, user).filter((order) => order.transportFinishTime);

  form('/api/App/selectOrder', (query, { user }) => paged(ongoing(user).map(listRow), query));
  form('/api/App/selectCarryOutOrder', (query, { user }) => paged(finished(user).map(listRow), query));
  // Returns the stored order itself, including the extra fields of FleetOrder.
  form('/api/App/selectOrderOne', ({ orderId }) => find(orderId));
  json<SectionInfoQuery>(
    '/api/App/selectSectionInfo',
    ({ orderSectionId }) => legById(use(taskState).orders, orderSectionId).leg,
  );
  json<{ id: string }>('/api/orderCarTrailer/selectByOrderId', ({ id }) => find(id).dockBindings);
  json<{ id: string }>('/api/App/selectOrderByDriverAndOrder', ({ id }) => {
    const { driverFirstName, driverSecondName } = find(id);
    return { driverFirstName, driverSecondName };
  });
  // For a user who is no driver both values are undefined, not an error.
  none('/api/fleet/selectDriverToFleet', (_, { user }) => ({
    id: driverOf(user)?.fleetId,
    fleetName: driverOf(user)?.fleetName,
  }));
  // Counts the legs whose arrival clock-in is the step now due. A fresh order adds 0, since its
  // first step is due then; after the departure clock-in of a leg whose arrival comes next, it
  // adds 1.
  none('/api/App/selectOrderArriveClockDropByDriverQuantity', (_, { user }) => {
    const legs = ongoing(user).flatMap((order) => order.sectionPojoList);
    return legs.filter((leg) => stateOf(leg, 'arriveClock') === 'NOT_FINISHED').length;
  });

  form('/api/App/updateDriverConfirmStatus', ({ orderId }) => {
    find(orderId).driverConfirmStatus = confirmStatus.DRIVER_CONFIRMED;
    return success({ message: '确认成功' });
  });
  form('/api/App/updateStartShipping', ({ orderId }) => {
    // startTransport keeps an existing leave time but sets the status back to under way, so a
    // second start must be stopped here, above all for a finished order.
    if (find(orderId).actualLeaveTime) refuse('该任务已开始运输');
    startTransport(find(orderId), clock.time());
    return success({ message: '已开始运输' });
  });
  // Ends the transport without touching the steps of the legs, which stay as they were. The order
  // must have left first.
  form('/api/App/updateAuditStatus', ({ orderId }) => {
    if (!find(orderId).actualLeaveTime) refuse('该任务尚未开始运输');
    finishTransport(find(orderId), clock.time());
    return success({ message: '运输已完成' });
  });

  json<{ id: string }>('/api/App/selectOrderLineLoadInfo', ({ id }) => find(id).loads);
  json<{ orderId: string; orderLoadInfoList: LoadEntry[] }>(
    '/api/App/updateOrderLoadAnnex',
    ({ orderId, orderLoadInfoList }) => {
      // Replaces the whole list, so a line missing from the request is gone. seq is renumbered
      // from 1 in the order sent. An empty weight becomes null, while the string "0" is kept as 0.
      find(orderId).loads = orderLoadInfoList.map(({ lineName, totalWeight, loadImage }, index) => ({
        seq: index + 1,
        lineName,
        totalWeight: totalWeight ? Number(totalWeight) : null,
        loadImage: loadImage || null,
      }));
      return success({ message: '载重录入成功' });
    },
  );
});

/*
 * Keeps the log of coupling and uncoupling trailers, the newest entry first, and serves it by page
 * or by order. The log is a local list that starts with entries made from finished orders and then
 * grows with each insert. Both ways of adding go through record, which puts the entry at the
 * front.
 */
import type { BindOperation, TrailerBindRecord } from '@/features/trailers/binding/types';
import { success } from '../../framework/answers';
import { defineEnum } from '../../framework/enums';
import { defineEndpoints } from '../../framework/feature';
import { nextId, paged } from '../../framework/rows';
import type { FleetOrder } from '../tasks/buildOrder';
import { orderById, taskState } from '../tasks/state';

const operations = defineEnum(58900, { OPERATE_BIND: '绑挂', OPERATE_UNBUNDLING: '解挂' });

export const bindRecordEndpoints = defineEndpoints(({ json, form, use, clock }) => {
  const { orders } = use(taskState);
  const records: (TrailerBindRecord & { id: number })[] = [];

  // The facts are spread last, so a trailerId among them replaces the one taken from the order.
  // Fields that the order lacks become empty text.
  function record(order: FleetOrder, facts: Omit<TrailerBindRecord, 'id'>) {
    const { id: orderId, carId, actualSchedule, orderType: businessType, trailerNo } = order;
    const run = { orderId, carId, businessType, actualSchedule: actualSchedule ?? '', trailerId: trailerNo ?? '' };
    records.unshift({ id: nextId(records), ...run, ...facts });
  }

  // Since record adds at the front, the six orders are walked backwards to leave the first of them
  // on top. filter and slice make new arrays, so reverse does not disturb the task list. Each
  // order adds its binding before its unbinding, which puts the later event above.
  for (const order of orders
    .filter(({ isOrderFinish }) => isOrderFinish)
    .slice(0, 6)
    .reverse()) {
    const { time, planArriveTime, sourceAddress, destAddress } = order;
    record(order, { operateType: operations.OPERATE_BIND, createTime: time ?? '', operateAddress: sourceAddress });
    record(order, {
      operateType: operations.OPERATE_UNBUNDLING,
      createTime: planArriveTime ?? '',
      operateAddress: destAddress,
    });
  }

  form('/api/appBindTrailer/selectPage', (query) => paged(records, query));
  form('/api/appBindTrailer/selectListByOrder', ({ orderId }) => records.filter((row) => row.orderId === orderId));
  json<BindOperation>('/api/appBindTrailer/insert', ({ orderId, operateType, trailerId, operateAddress }) => {
    const facts = { operateType: operations[operateType], createTime: clock.time(), trailerId, operateAddress };
    record(orderById(orders, orderId), facts);
    return success({ message: '操作成功' });
  });
});

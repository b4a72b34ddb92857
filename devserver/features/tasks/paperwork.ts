/*
 * Handles receipt photos and the claiming of an order by another driver. Photos live in a map of
 * their own, keyed by order id, while a claim rewrites crew and vehicle on the shared order
 * object. Both look the order up first, so an unknown id is refused before anything is stored.
 */
import type { ReceiptChange } from '@/features/tasks/receipt/api';
import type { NewTaskClaim } from '@/features/tasks/types';
import { driverOf, drivers } from '../../fleet/people';
import { refuse, success } from '../../framework/answers';
import { defineEndpoints, defineState } from '../../framework/feature';
import { ORDER, orderById, taskState } from './state';

/** The receipt photos by order. */
export const receipts = defineState(
  ({ files }) => new Map<string, string[]>([[ORDER.finishedBranch, [files.picture('receipt', '签收回单')]]]),
);

export const paperworkEndpoints = defineEndpoints(({ json, use }) => {
  const find = (id: unknown) => orderById(use(taskState).orders, id);

  // null stands for an order with no receipt yet, which differs from an empty list that was
  // uploaded.
  json<{ id: string }>('/api/App/selectOrderToReceiptAnnex', ({ id }) => ({
    id: find(id).id,
    receiptAnnex: use(receipts).get(id) ?? null,
  }));
  json<ReceiptChange>('/api/App/updateOrderReceiptAnnex', ({ orderId, receiptAnnex }) => {
    // The uploaded list replaces the former one, so it must contain the photos to be kept.
    use(receipts).set(find(orderId).id, receiptAnnex);
    return success({ message: '回单上传成功' });
  });

  json<NewTaskClaim>(
    '/api/orderModify/insertOrderDriverModifyRecord',
    ({ orderId, afterCarId, driverSecondId }, { user }) => {
      const order = find(orderId);
      // Once the order has left, its crew is fixed.
      if (order.actualLeaveTime) refuse('该任务已开始运输，不能认领');
      const first = driverOf(user) ?? refuse('只有司机可以认领任务');
      // Ids are compared as strings because the request may carry either form. No match, or no id
      // at all, leaves the claimant as the only driver.
      const second = drivers.find(({ id }) => String(id) === String(driverSecondId));
      // The new driver ids also decide whose lists show the order: drivers who are no longer named
      // lose it. An empty afterCarId keeps the present vehicle.
      Object.assign(order, {
        carId: afterCarId || order.carId,
        driverFirstId: String(first.id),
        driverFirstName: first.driverName,
        driverSecondId: second ? String(second.id) : null,
        driverSecondName: second?.driverName ?? null,
      });
    },
  );
});

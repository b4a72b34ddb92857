/*
 * Records requested changes of driver, vehicle or trailer, and tells the order screens which of
 * them await an audit. All the change calls end in one list, and the pending view is worked out
 * from that list on each read. Confirming on a leg does more: it also completes a step of the
 * order's progress and may write the new vehicle to the leg.
 */
import { drivers } from '../../fleet/people';
import { trailers } from '../../fleet/vehicles';
import { success } from '../../framework/answers';
import { defineEndpoints, defineState } from '../../framework/feature';
import { like } from '../../framework/rows';
import { completeStep } from '../tasks/progress';
import { legById, taskState } from '../tasks/state';

/**
 * The new value arrives as modifyAfter or changeAfter, depending on the call, so readers have to
 * consider both.
 */
interface OrderChange {
  orderId: number | string;
  orderSectionId?: string;
  modifyColumn: string;
  modifyAfter?: number | string;
  changeAfter?: number | string;
}

export const orderChanges = defineState<{ requested: OrderChange[]; trailerPhotoRequired: boolean }>(() => ({
  requested: [],
  trailerPhotoRequired: false,
}));

const WAITING = { key: 1, name: 'EXT_ORDER_WAIT', value: '待审核' };

export const orderChangeEndpoints = defineEndpoints(({ json, form, query, use, clock }) => {
  const state = use(orderChanges);

  function request(changes: OrderChange[]) {
    state.requested.push(...changes);
    return success({ message: '提交成功' });
  }

  /** Drivers change only after an audit; a scanned vehicle is bound at once. */
  function confirmOnLeg(changes: OrderChange[]) {
    for (const { orderSectionId, modifyColumn, changeAfter } of changes) {
      // A change without a leg skips the progress step but is still recorded by the request below.
      if (!orderSectionId) continue;
      const { order, leg } = legById(use(taskState).orders, orderSectionId);
      const isDriver = modifyColumn.endsWith('DIRVER');
      // ORDER_CARD sets the vehicle, and any other non-driver column sets the trailer. Driver
      // columns are told by the ending 'DIRVER', a spelling that must match what clients send.
      if (!isDriver && changeAfter) leg[modifyColumn === 'ORDER_CARD' ? 'carId' : 'trailerId'] = String(changeAfter);
      completeStep(order, leg, isDriver ? 'drivers' : 'vehicle', clock.time());
    }
    return request(changes);
  }

  function waiting(orderId: unknown, column: string) {
    // The newest change wins. Ids are compared as text because they may come as numbers or
    // strings.
    const change = state.requested.findLast(
      (change) => String(change.orderId) === String(orderId) && change.modifyColumn === column,
    );
    if (!change) return null;
    const modifyAfter = change.modifyAfter ?? change.changeAfter;
    // Stays undefined when no driver has this id.
    const afterDriverName = drivers.find(({ id }) => String(id) === String(modifyAfter))?.driverName;
    return { auditStatus: WAITING, modifyAfter, afterDriverName };
  }

  json<{ id?: string }>('/api/orderModify/selectDriverList', ({ id }) => like(drivers, id, 'driverName', 'empId'));
  form('/api/orderModify/selectTrailerId', ({ id }) => like(trailers, id, 'id'));
  json('/api/orderModify/insertCollection', request);
  json('/api/orderModify/modifyOrderInfo', confirmOnLeg);
  json<OrderChange>('/api/orderModify/insertAndUpdateOrderChangeByQrCode', (change) => request([change]));
  // The value arrives as carChangeAfter here and is copied to changeAfter, where the lookup of
  // pending changes finds it.
  json<OrderChange & { carChangeAfter: string }>('/api/orderModify/insertAndUpdateOrderCarOcr', (change) =>
    request([{ ...change, changeAfter: change.carChangeAfter }]),
  );
  json<{ orderId: unknown }>('/api/orderModify/selectList', ({ orderId }) => ({
    firstVo: waiting(orderId, 'ORDER_FIRST_DIRVER'),
    secondVo: waiting(orderId, 'ORDER_SECOND_DIRVER'),
    trailerVo: waiting(orderId, 'ORDER_TRAILER'),
  }));
  query('/api/orderModify/selectUploadTrailerPhoto', () => state.trailerPhotoRequired);
});

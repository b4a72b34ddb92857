/*
 * Describes the two sends of the order screens, each with its role, its path, the steps that fill
 * the form and the press that sends it. `stored` reads a number from the backend's state that
 * changes when the send has taken effect.
 */
import { type Batch, orderEntryState } from '../../devserver/features/orders/state';
import type { Backend } from '../../devserver/framework/Backend';
import { shownTime } from '../support/formSteps';
import { defineSends } from '../support/sends';
import { cardButton, copyBranchOrder, formSteps } from './formSteps';

const batchesOf = (backend: Backend) => backend.use(orderEntryState).batches;

export const sends = defineSends({
  // A second load, or an entry that is put right, leaves with the same truck in the same minute.
  'an order': {
    as: 'leader',
    path: '/api/order/insertOrderBatchList',
    stored: (backend) => batchesOf(backend).length,
    async fill(phone, backend) {
      await copyBranchOrder(phone);
      // Read from the filled form, so that the stored twin below has exactly the time that is
      // about to be sent.
      const plannedStartTime = await shownTime(phone, 'plannedStartTime');
      const [batch] = batchesOf(backend);
      const orders = batch?.orders.map((order) => ({ ...order, plannedStartTime }));
      // The twin goes to the front of the backend's own list under another batch number. This
      // alone raises `stored` by one before anything is pressed.
      batchesOf(backend).unshift({ ...batch, batchNo: 'PC1', orders } as Batch);
    },
    press: (phone) => phone.tap('确定新增'),
  },
  "a batch's drivers": {
    as: 'leader',
    path: '/api/order/updateDriver',
    // 1 as soon as one order of the second batch has driver 1001, otherwise 0.
    stored: (backend) => Number(batchesOf(backend)[1]?.orders.some(({ driverFirstId }) => driverFirstId === 1001)),
    async fill(phone) {
      await phone.open('OrderHistory');
      await phone.tap(cardButton(phone, '修改驾驶员', 1));
      await formSteps(phone).search('driverFirstConfig', '张建国');
    },
    press: (phone) => phone.tap('确认修改并提交'),
  },
});

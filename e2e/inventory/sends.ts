/*
 * Describes three inventory calls in one shape, so that a generic test can run them. `fill` brings
 * the phone to the point just before sending, `press` sends, and `stored` counts what the backend
 * has kept. Counts are compared before and after the press, so each must rise by one when its call
 * takes effect.
 */
import { recognition } from '../../devserver/features/basicData/vehicles';
import { inventoryState, TASK } from '../../devserver/features/inventory/state';
import type { Backend } from '../../devserver/framework/Backend';
import { firstButton } from '../support/formSteps';
import { defineSends } from '../support/sends';
import { chooseDriver, fillTrailerForm, photograph, TRAILER } from './steps';

const API = '/api/carTrailerInventory';
/**
 * Reads the backend's state instead of the calls sent, so a call dropped on the way does not
 * count.
 */
const countTaken = (backend: Backend) =>
  backend.use(inventoryState).tasks.filter(({ status }) => status?.name === 'AUDITSTATUS_WAIT').length;

export const sends = defineSends({
  "a trailer's inventory": {
    path: `${API}/updateInventory`,
    stored: countTaken,
    async fill(phone, backend) {
      // Must precede the plate photo, so that its reading matches the scanned trailer.
      backend.use(recognition).plate = TRAILER;
      await fillTrailerForm(phone);
      await photograph(phone, { spareTire: 2, carPlatePhoto: 1 });
      await phone.tap('上传');
    },
    press: (phone) => phone.tap('提交盘点'),
  },

  'a kit count': {
    path: `${API}/updateInventory`,
    stored: countTaken,
    async fill(phone) {
      await phone.open('EmergencyInventory', { id: TASK.kit });
      await phone.tap('业务状态');
      await phone.tap('确定');
      await phone.tap('添加照片');
      await phone.pick('拍照');
    },
    press: (phone) => phone.tap('完成盘点'),
  },

  'a transfer': {
    path: `${API}/updateTurnToDo`,
    // `driver03` is the driver whom `fill` picks below.
    stored: (backend) => backend.use(inventoryState).tasks.filter(({ empId }) => empId === 'driver03').length,
    async fill(phone) {
      await phone.open('CarTrailerInventory');
      await phone.tap(firstButton(phone, '转办'));
      await chooseDriver(phone, '苏州车队', '陈海涛');
    },
    press: (phone) => phone.tap('确认转办'),
  },
});

/*
 * Describes writes made from the driver's task screens: how to fill the screen, what to press,
 * which path the request takes and how to count what the backend has kept. `fill` stops one press
 * short of the request and `press` sends it, so the two can be run apart. `stored` reads the
 * backend's state directly and not the screen, which shows whether a send took effect even if the
 * phone was told nothing.
 */
import { orderChanges } from '../../devserver/features/orderChanges/endpoints';
import { receipts } from '../../devserver/features/tasks/paperwork';
import { ORDER, orderById, taskState } from '../../devserver/features/tasks/state';
import type { Backend } from '../../devserver/framework/Backend';
import type { Phone } from '../support/Phone';
import { defineSends } from '../support/sends';
import {
  chooseCoDriver,
  chooseCoDriverOutside,
  fillLoad,
  openChecked,
  openWithOrder,
  type TransportTime,
  takePhotos,
} from './steps';

const orderOf = (backend: Backend, id: string) => orderById(backend.use(taskState).orders, id);
/**
 * The two entries about drivers count in this same list, so a number read here says nothing about
 * which of them added to it.
 */
const changesAsked = (backend: Backend) => backend.use(orderChanges).requested.length;

const mileageCorrection = {
  path: '/api/orderMileage/insertModify',
  // The application is a single field of the order, so this count is either 0 or 1. A second
  // application that replaced the first would still give 1.
  stored: (backend: Backend) => Number(Boolean(orderOf(backend, ORDER.finished).mileageApplication)),
  async fill(phone: Phone) {
    await phone.open('MileageCorrection', { applyInfo: { orderId: ORDER.finished } });
    await phone.fill('实际里程', '320.5');
    await phone.fill('调整说明', '绕行');
  },
  press: (phone: Phone) => phone.tap('确认'),
};

/**
 * Builds the entry for starting or ending a transport, which differ in path, button and the time
 * that gets filled in. openChecked first sets that time to null, so `stored` begins at 0 and
 * becomes 1 once the backend has written it.
 */
const transport = (path: string, button: string, time: TransportTime) => ({
  path,
  stored: (backend: Backend) => Number(Boolean(orderOf(backend, ORDER.branch)[time])),
  fill: (phone: Phone, backend: Backend) => openChecked(phone, backend, time),
  async press(phone: Phone) {
    await phone.tap(button);
    // The visibility check below answers at once without waiting, so the screen has to come to
    // rest first. Without this, an alert that is slow to appear would be missed and stay
    // unanswered.
    await phone.settle();
    // Not asked of what he learns is made already.
    if (await phone.alert.isVisible()) await phone.alert.getByRole('button', { name: '确认' }).click();
  },
  isOffered: (phone: Phone) => phone.button(button).isVisible(),
});

export const sends = defineSends({
  'a receipt': {
    path: '/api/App/updateOrderReceiptAnnex',
    stored: (backend) => backend.use(receipts).size,
    async fill(phone) {
      await phone.open('Receipt', { orderId: ORDER.branch });
      await takePhotos(phone, 1);
    },
    press: (phone) => phone.tap('确 认'),
  },
  'a load': {
    path: '/api/App/updateOrderLoadAnnex',
    // A load whose weight is still empty is left out, so a load that is merely listed on the order
    // does not count as sent.
    stored: (backend) => orderOf(backend, ORDER.singleLeg).loads.filter(({ totalWeight }) => totalWeight).length,
    fill: (phone) => fillLoad(phone, '42'),
    press: (phone) => phone.tap('确定'),
  },
  'a true mileage': {
    path: '/api/App/addEmptyTrueMileage',
    stored: (backend) => Number(Boolean(orderOf(backend, ORDER.emptyRun).trueMileage)),
    async fill(phone) {
      await phone.open('VentingMileage', { orderId: ORDER.emptyRun, orderSectionId: `${ORDER.emptyRun}-1` });
      await takePhotos(phone, 2);
      await phone.fill('请输入', '4.5');
    },
    press: (phone) => phone.tap('提交'),
  },
  'a mileage correction': mileageCorrection,
  'a mileage correction with a photo': {
    ...mileageCorrection,
    async fill(phone) {
      // Reuses the plain correction's entries and adds the photo last, while path, press and count
      // stay those of the spread object.
      await mileageCorrection.fill(phone);
      await takePhotos(phone, 1);
    },
  },
  'the claim of an order': {
    path: '/api/orderModify/insertOrderDriverModifyRecord',
    // Compares with the very co-driver tapped in `fill`, so an order that already had somebody
    // else in that place still starts from 0.
    stored: (backend) => Number(orderOf(backend, ORDER.rigid).driverSecondName === '孙立新'),
    async fill(phone) {
      await openWithOrder(phone, 'ApplyNewTask', ORDER.rigid);
      await phone.pick('添加照片');
      await phone.pick('添加照片');
      await phone.tap('副驾司机');
      await phone.tap(/^孙立新\(.+\)driver05$/);
    },
    press: (phone) => phone.tap('执行任务'),
  },
  "a leg's co-driver": {
    path: '/api/orderModify/modifyOrderInfo',
    // The co-driver has confirmed the leg meanwhile.
    alike: (backend) =>
      orderOf(backend, ORDER.internal).sectionPojoList[0]?.leaveStepStatus.splice(0, 1, 'ALREADY_FINISHED'),
    // One send of this kind leaves two entries in the list, so the length is halved: 2 entries
    // count as 1 send.
    stored: (backend) => changesAsked(backend) / 2,
    fill: chooseCoDriver,
    press: (phone) => phone.tap('确认'),
  },
  'a change of drivers': {
    path: '/api/orderModify/insertCollection',
    stored: changesAsked,
    fill: chooseCoDriverOutside,
    press: (phone) => phone.tap('确定'),
  },
  'the start of a transport': transport('/api/App/updateStartShipping', '开始运输', 'actualLeaveTime'),
  'the end of a transport': transport('/api/App/updateAuditStatus', '结束运输', 'transportFinishTime'),
});

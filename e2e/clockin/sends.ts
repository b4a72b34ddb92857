/*
 * Describes the sends of the clock-in screens, so that one common check can run over all of them.
 * Each entry names the path of the request, brings the phone to the point just before the send,
 * presses the button, and counts in the backend's state what has been stored. That count is
 * independent of the requests and of what the screen says. Where a button can be found again after
 * a failure, the entry also tells whether it is still offered.
 */
import { attendanceState } from '../../devserver/features/clockin/attendanceState';
import { makeUpState } from '../../devserver/features/clockin/legPunches';
import { orderChanges } from '../../devserver/features/orderChanges/endpoints';
import { ORDER, orderById, taskState } from '../../devserver/features/tasks/state';
import { tractors, trailers } from '../../devserver/fleet/vehicles';
import type { Backend } from '../../devserver/framework/Backend';
import { scanVehicle } from '../capture/steps';
import { lastButton } from '../support/formSteps';
import type { Phone } from '../support/Phone';
import { defineSends } from '../support/sends';
import { legAt } from './legAt';
import { openOrder } from './openOrder';
import { drawerOf } from './punch';
import { photographDock, requestMakeUp } from './steps';

const id = ORDER.internal;
const orderOf = (backend: Backend) => backend.use(taskState).orders.filter((order) => order.id === id);
/**
 * Counts the legs that have a departure time: an order with one of three legs left gives 1. An
 * order that is not found gives 0.
 */
const departures = (backend: Backend) =>
  orderOf(backend)
    .flatMap(({ sectionPojoList }) => sectionPojoList)
    .filter(({ appLeaveTime }) => appLeaveTime).length;

/** Reads the word on a failure, which a press is not to cover. */
async function dismissFailure(phone: Phone) {
  // The visibility test below does not wait, so the app has to come to rest first or a late alert
  // would be missed.
  await phone.settle();
  // The question whether to submit again is left standing, because its answer decides whether a
  // second request goes out.
  const failure = phone.alert.filter({ hasNotText: '仍然提交？' });
  if (await failure.isVisible()) await failure.getByRole('button', { name: '确定' }).click();
}

/** What could not be read is read again before a press. */
async function isEnabled(phone: Phone, label: string) {
  // When a read has failed, the state of the button rests on old data, so it is looked at only
  // after the reload has settled.
  if (await phone.button('重新加载').isVisible()) await phone.tap('重新加载');
  await phone.settle();
  return lastButton(phone, label).isEnabled();
}

export const sends = defineSends({
  'a departure from a stop': {
    path: '/api/clock/updatePunchOutDriver',
    stored: departures,
    async fill(phone) {
      await openOrder(phone, id);
      await phone.open('Attendance');
    },
    async press(phone) {
      // The button takes one press in 3 s. Moving the clock on keeps a repeated press from being
      // swallowed.
      await phone.jump(3000);
      await phone.tap('发车确认');
      await dismissFailure(phone);
    },
    isOffered: (phone) => isEnabled(phone, '发车确认'),
  },

  "a leg's vehicles": {
    path: '/api/orderModify/modifyOrderInfo',
    // Two requested changes count as one binding, since the truck and the trailer are bound
    // together.
    stored: (backend) => backend.use(orderChanges).requested.length / 2,
    async fill(phone) {
      await openOrder(phone, id);
      // The truck is handed over as a finished scan, which leaves only the trailer to be scanned.
      const scanResult = { success: true, data: tractors[0].id, type: 'MODIFY_CRAFT' };
      await phone.open('TrailerBind', { scanResult, orderSectionId: `${id}-1` });
      await phone.tap('下一步');
      await scanVehicle(phone, trailers[0].id);
    },
    press: (phone) => phone.tap('绑定'),
  },

  'a departure on a leg': {
    path: '/api/clock/updatePunchClock',
    stored: departures,
    // legAt stops short of the clock-in itself, so this leg is not yet among the departures
    // counted.
    fill: (phone, backend) => phone.open('DepartureConfirmation', legAt(backend, id, 'departClock')),
    async press(phone) {
      await phone.tap(drawerOf(phone).getByRole('button', { name: '出发打卡' }));
      await dismissFailure(phone);
    },
  },

  "a trailer move's departure": {
    as: 'external',
    path: '/api/clock/updateClock',
    // The move has a single departure time, so the count is 0 while it is unset and 1 afterwards.
    stored: (backend) => Number(Boolean(orderById(backend.use(taskState).orders, ORDER.trailerMove).actualLeaveTime)),
    async fill(phone) {
      await phone.open('NewCostDetail', { id: ORDER.trailerMove });
      await phone.tap('考勤打卡');
    },
    async press(phone) {
      await phone.tap('发车确认');
      await dismissFailure(phone);
    },
    isOffered: (phone) => isEnabled(phone, '发车确认'),
  },

  'a make-up application': {
    path: '/api/clock/applyUpdatePunch',
    stored: (backend) => backend.use(makeUpState).length,
    async fill(phone, backend) {
      await phone.open('ArrivalConfirmation', legAt(backend, id, 'arriveClock'));
      // The clock-in drawer has to be folded away before the application is opened, and
      // requestMakeUp works only on an open one.
      await phone.tap('收起');
      await phone.tap('补卡申请');
      await requestMakeUp(phone);
    },
    press: (phone) => phone.tap('确认'),
  },

  'a clock-in at the dock': {
    path: '/api/outCarStageClock/insertRecord',
    // The clock-in at the dock keeps its records in a collection with a size, so that is the
    // count.
    stored: (backend) => backend.use(attendanceState).dockClocks.size,
    async fill(phone) {
      await phone.open('CarStage', { orderId: id });
      await photographDock(phone);
    },
    press: (phone) => phone.tap(lastButton(phone, '靠台打卡')),
    isOffered: (phone) => lastButton(phone, '靠台打卡').isEnabled(),
  },
});

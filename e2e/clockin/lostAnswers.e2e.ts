/*
 * Checks that a clock-in, a binding or a vehicle check is neither doubled nor forgotten when the
 * network fails around it. Each test brings an order to a state, sets a fault on one path,
 * presses, and then ends the fault by calling the function that setting it returned. The faults
 * differ in what the server knows: after a lost answer it has the record, after a dropped request
 * it has not, and a hanging one is held until released. The counts of sent requests then show
 * whether a further press sent again or found the earlier result.
 */
import { siteCode } from '../../devserver/features/clockin/sites';
import { ORDER, orderById, taskState } from '../../devserver/features/tasks/state';
import { centres } from '../../devserver/fleet/sites';
import { scanVehicle } from '../capture/steps';
import { chooseIn, lastButton } from '../support/formSteps';
import { expect, test } from '../support/test';
import { legAt } from './legAt';
import { openOrder } from './openOrder';
import { drawerOf, expectClockedIn, punch } from './punch';

const CODE_PUNCH = '/api/clock/updatePunch';
const STOP_PUNCH = '/api/clock/updatePunchOutDriver';
const STOP_ORDER = '/api/clock/selectOrderById';
const STEPS = '/api/App/selectSectionInfo';
const id = ORDER.internal;
const { suzhou, hefei } = centres;

test('a punch by site code goes out once for each act of the driver, with the code still in view', async ({
  signIn,
  backend,
}) => {
  const phone = await signIn('driver');
  const accept = backend.faults.refuse(CODE_PUNCH, '系统繁忙');
  await phone.open('ArrivalConfirmation', legAt(backend, id, 'arriveClock', 3));
  await phone.expectText('请扫分拨场所码');
  await phone.control('showQrCode', siteCode(hefei, backend.clock.time(1, 'minute')));
  await phone.answerAlert('系统繁忙');
  // The code stays before the camera during these 6 s. A scanner that went on reading would send
  // the refused punch again, and the count of 1 would grow.
  await phone.wait(6000);
  expect(backend.sent(CODE_PUNCH)).toHaveLength(1);
  await phone.screenshot('scanner-paused');

  accept();
  const answerAgain = backend.faults.lose(CODE_PUNCH, 504);
  // The answer to the punch is lost and the steps cannot be read either, so the app has no means
  // to learn that the punch was stored and has to report a failure.
  const readAgain = backend.faults.drop(STEPS);
  await phone.tap('扫码打卡');
  await phone.answerAlert('打卡失败');
  await phone.wait(6000);
  expect(backend.sent(CODE_PUNCH)).toHaveLength(2);

  // The server has it by now, which the next press finds out.
  answerAgain();
  readAgain();
  await phone.tap('扫码打卡');
  await expectClockedIn(phone);
  // The count stays at 2: one refused punch and one whose answer was lost. The third press reads
  // the steps, finds the punch there and reports success without sending.
  expect(backend.sent(CODE_PUNCH)).toHaveLength(2);
});

test('a clock-in that was confirmed stands while nothing can be read after it', async ({ signIn, backend }) => {
  const phone = await openOrder(await signIn('driver'), id);
  await phone.open('Attendance');
  await phone.settle();
  // Both reads are cut only after the page has loaded, so just the reading after the clock-in
  // fails.
  const ends = [STOP_ORDER, '/api/App/selectAttendanceOrderTwo'].map((path) => backend.faults.drop(path));
  await phone.tap('发车确认');
  await phone.expectToast('打卡成功');
  await phone.settle();
  await expect(phone.alert).toBeHidden();
  // The last toast must still be the success. A failed read that reported itself would have put
  // its own message after it.
  expect((await phone.history('toast')).at(-1)).toBe('打卡成功');
  await expect(lastButton(phone, '发车确认')).toBeDisabled();
  for (const end of ends) end();
  await phone.tap('重新加载');
  await phone.expectText('打卡地点：上海分拨中心');

  await phone.control('setPosition', suzhou);
  await phone.open('ArrivalConfirmation', legAt(backend, id, 'arriveClock'));
  await phone.expectText('您已进入打卡范围');
  // Set once the drawer is ready, so that the arrival goes through and only the steps after it
  // cannot be read. The time of the clock-in shows at once, while its place appears after the
  // reload.
  const readAgain = backend.faults.drop(STEPS);
  await punch(phone, '到达打卡');
  await phone.expectText(/^打卡时间：2026-06-15/);
  await expect(phone.page.getByRole('button', { name: '到达打卡' })).toBeDisabled();
  await phone.expectText('重新加载');
  readAgain();
  await phone.tap('重新加载');
  await phone.expectText(`打卡地点：${suzhou.name}`);
});

test('a departure and an arrival whose answers are lost show as done, and are not clocked twice', async ({
  signIn,
  backend,
}) => {
  const phone = await openOrder(await signIn('driver'), id);
  await phone.open('Attendance');
  await phone.expectText('打卡记录');
  // This fault is not ended in the test, so it also meets the arrival further down, which uses the
  // same path.
  backend.faults.lose(STOP_PUNCH);
  await phone.tap('发车确认');
  await phone.expectText('打卡地点：上海分拨中心');
  await expect(phone.alert).toBeHidden();

  await phone.control('setPosition', suzhou);
  await phone.tap('到达确认');
  await phone.expectText('您已进入打卡范围');
  await phone.tap('到达打卡');
  await phone.expectText('打卡成功');
  await phone.jump(2000);
  await expect(drawerOf(phone)).toBeHidden();
  await expect(lastButton(phone, '到达确认')).toBeDisabled();
  // One request for the departure and one for the arrival. A retry after either lost answer would
  // make it three.
  expect(backend.sent(STOP_PUNCH)).toHaveLength(2);
  expect(backend.sent('/api/clock/updateLogClock')).toEqual([]);
});

test('a departure is made once, though the page is left and opened again before its answer', async ({
  signIn,
  backend,
}) => {
  const phone = await openOrder(await signIn('driver'), id);
  // The answer is held back while the page is opened, pressed and left twice. The second press
  // meets a departure still under way and must not send another.
  const answer = backend.faults.hang(STOP_PUNCH);
  for (const _ of ['at first', 'again']) {
    await phone.open('Attendance');
    await phone.settle();
    await phone.tap('发车确认');
    await phone.settle();
    await phone.back();
  }
  answer();
  // The page has been left by now, yet the outcome still has to reach the driver.
  await phone.expectToast('打卡成功');
  await phone.settle();
  expect(backend.sent(STOP_PUNCH)).toHaveLength(1);
});

test('he is asked before the departure that he repeats is clocked at the next stop, unless he has arrived there', async ({
  signIn,
  backend,
}) => {
  const phone = await openOrder(await signIn('driver'), id);
  await phone.open('Attendance');
  await phone.settle();
  // From the punch onwards the connection is gone, so the reads that could have shown the
  // departure fail too. The server has stored it nonetheless, as the reload shows.
  const reconnect = backend.faults.loseFrom(STOP_PUNCH, 'drop');
  await phone.tap('发车确认');
  await phone.answerAlert('当前位置');
  reconnect();
  await phone.tap('重新加载');
  await phone.expectText('打卡地点：上海分拨中心');
  await phone.control('setPosition', suzhou);
  // Stop 1 has been left, so this press would clock a departure from stop 2, where he has not yet
  // arrived. The question guards against that, and refusing it keeps the count at 1.
  await phone.tap('发车确认');
  await phone.answerAlert('上次提交已成功，仍然提交？', '取消');
  await phone.settle();
  expect(backend.sent(STOP_PUNCH)).toHaveLength(1);

  await phone.tap('到达确认');
  await phone.expectText('您已进入打卡范围');
  await phone.tap('到达打卡');
  await phone.expectToast('打卡成功');
  await phone.jump(2000);
  await phone.tap('发车确认');
  await phone.expectToast('打卡成功');
  // With the arrival at stop 2 recorded, the departure goes out without a question. The last
  // request is taken because arrivals use the same path.
  expect(backend.sent(STOP_PUNCH).at(-1)).toMatchObject({ orderClockVo: { clockType: 'DEPART_APP', stopSeq: 2 } });
});

test('the page stays in view while it is read again after a clock-in', async ({ signIn, backend }) => {
  const phone = await openOrder(await signIn('driver'), id);
  await phone.open('Attendance');
  await phone.settle();
  // The order's re-read hangs, which holds the page between the confirmed clock-in and its fresh
  // data. In that gap no mask may cover it, and the button must already be disabled.
  const answer = backend.faults.hang(STOP_ORDER);
  await phone.tap('发车确认');
  await phone.expectToast('打卡成功');
  await expect(phone.page.getByTestId('loading-mask').filter({ visible: true })).toHaveCount(0);
  await expect(lastButton(phone, '发车确认')).toBeDisabled();
  answer();
  await phone.expectText('打卡地点：上海分拨中心');
});

test('a departure that never arrived leaves the stop that the driver chose', async ({ signIn, backend }) => {
  const phone = await openOrder(await signIn('driver', { at: suzhou }), id);
  await phone.open('Attendance');
  await phone.settle();
  await chooseIn(phone, 'orderStop', suzhou.name);
  // The request is dropped before the server stores anything, so the second press is a plain retry
  // and is not questioned.
  const reconnect = backend.faults.drop(STOP_PUNCH);
  await phone.tap('发车确认');
  await phone.answerAlert('网络请求失败');
  // The button takes one press in 3 s.
  await phone.wait(3000);
  reconnect();
  await phone.tap('发车确认');
  await phone.expectToast('打卡成功');
  // The dropped request is listed as well, which makes two entries. Both must carry stop 2, the
  // one chosen by hand, so the failure has not reset the choice.
  expect(backend.sent(STOP_PUNCH)).toMatchObject([2, 2].map((stopSeq) => ({ orderClockVo: { stopSeq } })));
});

test('a binding and a vehicle check go by the newest truck, whoever has changed it, and a lost bind is asked about', async ({
  signIn,
  backend,
}) => {
  const order = orderById(backend.use(taskState).orders, id);
  const phone = await openOrder(await signIn('driver'), id);
  await phone.open('DepartureConfirmation', legAt(backend, id, 'vehicle'));
  await phone.settle();
  // The truck is changed after the screen has settled and still holds the old one. The scan agrees
  // with the order only if the app reads the order anew.
  order.carId = '沪DB5072';
  await phone.tap('去完成');
  await scanVehicle(phone, '沪DB5072');
  await phone.expectText('车牌号 沪DB5072');
  await expect(phone.text('与订单车牌不一致！')).toBeHidden();

  await phone.tap('下一步');
  await scanVehicle(phone, '沪K8216挂');
  const MODIFY = '/api/orderModify/modifyOrderInfo';
  // The binding is stored but its answer is lost, so the app stays on the binding screen. The next
  // press asks first, and here the question is accepted.
  const end = backend.faults.lose(MODIFY);
  await phone.tap('绑定');
  await phone.settle();
  await phone.expectRoute('TrailerBind');
  end();
  await phone.tap('绑定');
  await phone.answerAlert('仍然提交？');
  await phone.expectToast('绑定成功');
  await phone.expectRoute('DepartureConfirmation');

  // The truck changes once more before the vehicle check. The check has to ask about this truck
  // and not about the one scanned above.
  order.carId = '沪DA0001';
  await phone.back();
  await phone.open('DepartureConfirmation', legAt(backend, id, 'dispatchCheck'));
  await phone.settle();
  await phone.tap('去完成');
  await phone.expectRoute('CarCheck');
  await phone.settle();
  expect(backend.sent('/api/carCheck/shouldCheckSafe')).toEqual([{ carId: order.carId }]);
});

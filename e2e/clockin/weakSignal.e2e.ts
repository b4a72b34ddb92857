/*
 * Tries the clock-in, the trailer binding and the make-up application on a connection that fails
 * at awkward moments. A fault is set just before the step it should hit, and the test then checks
 * what remains usable: an open drawer, entries already made, a way back. Where the function that
 * ends the fault is called, the same act is tried again or the late answer is let in.
 */
import { ORDER, orderById, taskState } from '../../devserver/features/tasks/state';
import { centres } from '../../devserver/fleet/sites';
import { expect, test } from '../support/test';
import { legAt } from './legAt';
import { openOrder } from './openOrder';
import { drawerOf, punch } from './punch';
import { requestMakeUp } from './steps';

const READ_ORDER = '/api/App/selectOrderOne';
const PUNCH_MODE = '/api/clock/selectPunchMode';

test('lost re-reads of the order and of the channel leave the clock-in open, and it goes out', async ({
  signIn,
  backend,
}) => {
  const phone = await signIn('driver');
  await phone.open('DepartureConfirmation', legAt(backend, ORDER.internal, 'departClock'));
  await phone.expectText('您已进入打卡范围');
  // The re-read of the order is never answered. Only the jump of 30 s brings it to its timeout,
  // after which the drawer still has to be usable.
  backend.faults.hang(READ_ORDER);
  await phone.tap('收起');
  await phone.tap('考勤打卡');
  await phone.settle();
  await phone.jump(30_000);
  await phone.expectToast('请求超时，请稍后重试');
  // The channel is now cut as well, so the punch has to go out on what was read when the drawer
  // first opened.
  backend.faults.drop(PUNCH_MODE);
  await punch(phone, '出发打卡');
});

test('a channel that is refused at the press gives its own reason, and the arrival opens again', async ({
  signIn,
  backend,
}) => {
  const phone = await openOrder(await signIn('driver', { at: centres.suzhou }), ORDER.internal);
  // Called only for its effect on the stored order. The driver is already at Suzhou, so the
  // arrival of leg 1 is within range.
  legAt(backend, ORDER.internal, 'arriveClock');
  await phone.open('Attendance');
  await phone.settle();
  await phone.tap('到达确认');
  await phone.expectText('您已进入打卡范围');
  // Set after the drawer has opened with a good answer, so the refusal comes from the look-up made
  // at the press.
  const mend = backend.faults.refuse(PUNCH_MODE, '站点未配置打卡方式');
  await phone.tap('到达打卡');
  await phone.settle();
  await phone.answerAlert('站点未配置打卡方式');
  mend();
  await phone.jump(3000);
  await phone.tap('到达确认');
  await expect(drawerOf(phone)).toContainText('您已进入打卡范围');
});

test('a trailer is not judged until the bindings that name the expected one have arrived', async ({
  signIn,
  backend,
}) => {
  const BINDINGS = '/api/orderCarTrailer/selectByOrderId';
  const order = orderById(backend.use(taskState).orders, ORDER.internal);
  // The trailer numbers are cleared from the stops, which leaves the bindings as the source of the
  // expected trailer.
  for (const stop of order.appInBusinessOrderStopDetailVos ?? []) stop.trailerNoValue = null;
  const phone = await signIn('driver');
  backend.faults.answer(BINDINGS, [{ trailerNoFirst: '沪K8216挂' }]);
  // The drop covers the prepared answer until it is ended. Until then the scanned trailer can be
  // called neither right nor wrong, and the next step stays closed.
  const mend = backend.faults.drop(BINDINGS);
  await openOrder(phone, ORDER.internal);
  await phone.open('TrailerBind', { scanResult: { success: true, data: '沪L0642挂', type: 'MODIFY_CRAFT' } });
  await phone.settle();
  await expect(phone.button('下一步')).toBeDisabled();
  mend();
  await phone.tap('重新加载');
  await phone.expectText('与订单车牌不一致！');
  // Once the bindings name another trailer the mismatch is shown, but it only warns: the driver
  // may go on.
  await expect(phone.button('下一步')).toBeEnabled();
});

test('a make-up application keeps its entries through a lost site, and its late answer closes no later drawer', async ({
  signIn,
  backend,
}) => {
  const phone = await signIn('driver');
  await phone.open('ArrivalConfirmation', legAt(backend, ORDER.internal, 'arriveClock'));
  await phone.tap('收起');
  const mend = backend.faults.drop('/api/location/selectById');
  await phone.tap('补卡申请');
  await phone.settle();
  await requestMakeUp(phone);
  // The form was filled while the site was unknown. The reload brings the distance, and the remark
  // in the request below shows that the entries survived it.
  mend();
  await phone.tap('重新加载');
  await phone.expectText('79.07千米');

  const answer = backend.faults.hang('/api/clock/applyUpdatePunch');
  await phone.tap('确认');
  await phone.expectSent('/api/clock/applyUpdatePunch', expect.objectContaining({ appCardApplyRemark: '手机没电' }));
  // The drawer is closed and opened anew while the first application is unanswered. Its late
  // answer may update the status but must not close this second drawer.
  await phone.tap('收起');
  await phone.tap('补卡申请');
  await phone.settle();
  answer();
  await phone.expectText('补卡待审核');
  await expect(drawerOf(phone)).toBeVisible();
});

test('the back key gives up a clock-in whose look-up hangs', async ({ signIn, backend }) => {
  const phone = await signIn('driver');
  const mask = phone.page.getByTestId('loading-mask').filter({ visible: true });
  // Set before the screen opens, so its first look-up of the channel hangs beneath the loading
  // mask.
  const mend = backend.faults.hang(PUNCH_MODE);
  await phone.open('DepartureConfirmation', legAt(backend, ORDER.internal, 'departClock'));
  await phone.settle();
  await expect(mask).toHaveCount(1);
  await phone.back();
  await expect(mask).toHaveCount(0);
  mend();
  // The back key took away the mask and not the screen, so the clock-in can be started again from
  // its button.
  await phone.tap('考勤打卡');
  await punch(phone, '出发打卡');
});

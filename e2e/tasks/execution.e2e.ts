/*
 * Follows a transport from its start to its end, with the vehicle check that an external driver
 * passes before either change is sent. The tests alter the shared order state directly to play a
 * co-driver or dispatcher, or use faults to hold, drop or lose answers, and then check that no
 * change is sent twice or over somebody else's. Such interference has to be placed exactly between
 * two steps of the phone, so the order of the lines matters throughout.
 */
import { finishTransport, startTransport } from '../../devserver/features/tasks/progress';
import { ORDER, orderById, taskState } from '../../devserver/features/tasks/state';
import { scanVehicle } from '../capture/steps';
import { fillCarCheck, passCarCheck } from '../inspections/passCarCheck';
import { expect, test } from '../support/test';
import { openChecked } from './steps';

test('an external driver starts and ends a transport through its checks, which count for that order only', async ({
  signIn,
  backend,
}) => {
  const { orders } = backend.use(taskState);
  // The second order is a deep copy under its own id. Starting and ending the first one therefore
  // cannot touch nested data of the copy, and the copy is still unstarted when it is opened later.
  orders.push({ ...structuredClone(orderById(orders, ORDER.external)), id: 'YS26062099' });
  const phone = await signIn('external');
  await phone.tap('我的任务');
  await phone.tap(phone.page.getByRole('button', { name: '去完成' }).first());
  await phone.expectRoute('NewCostDetail');

  await phone.tap('开始运输');
  await phone.answerAlert('确认开始运输', '确认');
  await passCarCheck(phone);
  await phone.expectToast('已开始运输');
  await phone.expectRoute('NewCostDetail');

  await phone.tap('结束运输');
  await phone.answerAlert('确认结束运输', '确认');
  await passCarCheck(phone);
  await phone.expectText('运输完成');
  await phone.expectRoute('NewCostDetail');

  await phone.tap('返回');
  await phone.open('NewCostDetail', { id: 'YS26062099' });
  await phone.tap('开始运输');
  await phone.answerAlert('确认开始运输', '确认');
  // The checks passed for the first order must not count here, so the start leads to a check
  // again. The lists below accordingly hold one start and one end, both for the first order.
  await phone.expectRoute('CarCheck');
  await phone.settle();
  expect(backend.sent('/api/App/updateStartShipping')).toEqual([{ orderId: ORDER.external }]);
  expect(backend.sent('/api/App/updateAuditStatus')).toEqual([{ orderId: ORDER.external }]);
  expect(backend.sent('/api/carCheck/selectByOrderAndCheckType')).toEqual([]);
});

test("somebody else's order sends the driver back", async ({ signIn }) => {
  const phone = await signIn('external');
  await phone.open('NewCostDetail', { id: ORDER.foreign });
  await phone.answerAlert('该任务已被“陈海涛”执行，如有疑问请联系调度员！');
  await phone.expectRoute('Home');
});

test('a driver copies an address, asks for another co-driver and scans for a binding', async ({ signIn, backend }) => {
  // The vehicle number is optional in the order's type; the empty default gives scanVehicle a
  // string in either case.
  const { sourceAddress, carId = '' } = orderById(backend.use(taskState).orders, ORDER.branch);
  const phone = await signIn('driver');
  await phone.open('NewCostDetail', { id: ORDER.branch });
  await expect(phone.page.getByText(sourceAddress ?? '')).toHaveCount(1);
  await phone.tap(`复制地址 ${sourceAddress}`);
  await phone.expectToast('地址已复制');
  expect(await phone.history('copied')).toEqual([sourceAddress]);

  await phone.tap('变更驾驶员');
  await phone.tap('确定');
  await phone.tap('副驾姓名');
  await phone.tap('孙立新');
  await phone.screenshot('tasks-driver-drawer');
  await phone.tap('确定');
  await phone.expectRoute('Home');
  // The order's first driver was left alone, and here the request names just the co-driver, unlike
  // the pair that the task detail page sends.
  expect(backend.sent('/api/orderModify/insertCollection')).toEqual([
    [{ modifyAfter: 1007, modifyBefore: '1002', modifyColumn: 'ORDER_SECOND_DIRVER', orderId: ORDER.branch }],
  ]);

  await phone.open('NewCostDetail', { id: ORDER.dropTrailer });
  await phone.screenshot('tasks-internal-card');
  await phone.tap('沪K3579挂');
  await scanVehicle(phone, carId);
  await phone.expectRoute('TrailerBind');
});

test('a start and an end whose answers are lost show as made, and are not sent again', async ({ signIn, backend }) => {
  const CHANGES = ['/api/App/updateStartShipping', '/api/App/updateAuditStatus'];
  const order = orderById(backend.use(taskState).orders, ORDER.external);
  const phone = await signIn('external');
  // The backend carries out the change but its answer does not arrive. That is why the test polls
  // the order's own fields further down instead of waiting for a success message.
  for (const path of CHANGES) backend.faults.lose(path, 504);
  await phone.open('NewCostDetail', { id: order.id });
  await phone.tap('开始运输');
  await phone.answerAlert('确认开始运输', '确认');
  await passCarCheck(phone);
  await expect.poll(() => order.actualLeaveTime).not.toBeNull();
  await phone.settle();

  // With the readings dropped as well, the phone cannot learn that the end went through. Once they
  // work again, the next press has to discover it by reading and not by sending the end a second
  // time.
  const readAgain = backend.faults.drop('/api/App/selectOrderOne');
  await phone.tap('结束运输');
  await phone.answerAlert('确认结束运输', '确认');
  await passCarCheck(phone);
  await expect.poll(() => order.transportFinishTime).not.toBeNull();
  const finishedAt = order.transportFinishTime;
  await phone.jump(60_000);
  readAgain();
  await phone.tap('结束运输');
  await phone.expectToast('运输已结束');
  await phone.expectText('运输完成');
  // An end sent twice could move the finish time, since a minute has passed on the clock. The
  // unchanged value and the counts of one and one exclude that.
  expect(order.transportFinishTime).toBe(finishedAt);
  expect(CHANGES.map((path) => backend.sent(path).length)).toEqual([1, 1]);
});

test('a transport that the co-driver has started meanwhile is ended by the next check', async ({ signIn, backend }) => {
  const order = orderById(backend.use(taskState).orders, ORDER.external);
  const phone = await signIn('external');
  await phone.open('NewCostDetail', { id: order.id });
  await phone.expectText('开始运输');
  // This changes the backend's order while the phone still shows it as not started. The empty list
  // at the end proves that the phone made no start of its own.
  startTransport(order, backend.clock.time());
  await phone.tap('结束运输');
  await phone.answerAlert('确认结束运输', '确认');
  await passCarCheck(phone);
  await phone.expectText('运输完成');
  expect(backend.sent('/api/App/updateStartShipping')).toEqual([]);
});

test('a press waits for a slow reading under a mask, and the order stays in view while it is read after the start', async ({
  signIn,
  backend,
}) => {
  const LOAD = '/api/App/selectOrderOne';
  const phone = await signIn('driver');
  const mask = phone.page.getByTestId('loading-mask').filter({ visible: true });
  await openChecked(phone, backend, 'actualLeaveTime');
  await phone.settle();
  // This holds the reading caused by the press. The mask must stay until it is answered, and the
  // confirmation appears only afterwards.
  const answerPress = backend.faults.hang(LOAD);
  await phone.tap('开始运输');
  await phone.settle();
  await expect(mask).toBeVisible();
  answerPress();
  await expect(phone.alert).toBeVisible();
  // The second hold is placed while the confirmation is open, so that it catches the reading after
  // the start. The success toast must not wait for that reading, and the order stays visible
  // without a mask until it is answered.
  const answer = backend.faults.hang(LOAD);
  await phone.answerAlert('确认开始运输', '确认');
  await phone.expectToast('已开始运输');
  await phone.settle();
  await expect(mask).toHaveCount(0);
  await phone.expectText(ORDER.branch);
  answer();
  await expect(phone.button('开始运输')).toBeHidden();
});

test('a start that follows its check is on its way in view of him, and one made by others meanwhile leads to no check', async ({
  signIn,
  backend,
}) => {
  const READ = '/api/App/selectOrderOne';
  const START = '/api/App/updateStartShipping';
  const order = orderById(backend.use(taskState).orders, ORDER.external);
  const phone = await signIn('external');
  await phone.open('NewCostDetail', { id: order.id });
  await phone.tap('开始运输');
  await phone.answerAlert('确认开始运输', '确认');
  await fillCarCheck(phone);
  // Counting after the check is filled in, but before it is submitted, leaves the readings around
  // the start itself in the difference.
  const readings = backend.sent(READ).length;
  // Holding the start freezes the moment in which the driver is already back on the order, with
  // the button still shown but disabled.
  const answer = backend.faults.hang(START);
  await phone.tap('提交');
  await phone.expectRoute('NewCostDetail');
  await expect.poll(() => backend.sent(START)).toHaveLength(1);
  await expect(phone.button('开始运输')).toBeDisabled();
  await phone.screenshot('tasks-starting');
  answer();
  await phone.expectToast('已开始运输');
  await expect(phone.button('开始运输')).toBeHidden();
  // Once before the start, which others may have made, and once after it.
  expect(backend.sent(READ)).toHaveLength(readings + 2);

  await phone.tap('结束运输');
  await phone.expectText('确认结束运输');
  // The confirmation is already open when the others finish the transport. Returning to the
  // foreground gives the app its chance to notice, so agreeing to the old question must end in a
  // toast and not on the check page.
  await phone.control('background');
  finishTransport(order, backend.clock.time());
  await phone.control('foreground');
  await phone.settle();
  await phone.answerAlert('确认结束运输', '确认');
  await phone.expectToast('运输已结束');
  await phone.expectRoute('NewCostDetail');
});

test('an end that others make during its check keeps its time', async ({ signIn, backend }) => {
  const order = orderById(backend.use(taskState).orders, ORDER.external);
  // The transport is started before the order is opened, so the phone goes straight to the end.
  startTransport(order, backend.clock.time());
  const phone = await signIn('external');
  await phone.open('NewCostDetail', { id: order.id });
  await phone.tap('结束运输');
  await phone.answerAlert('确认结束运输', '确认');
  await fillCarCheck(phone);
  // The transport is finished by others after the check was filled in and before it is submitted.
  // Since no end is sent afterwards, the time of 09:59 cannot be overwritten.
  finishTransport(order, '2026-06-15 09:59:00');
  await phone.tap('提交');
  await phone.expectToast('运输已结束');
  await phone.expectText('运输完成');
  expect(backend.sent('/api/App/updateAuditStatus')).toEqual([]);
});

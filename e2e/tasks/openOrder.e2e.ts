/*
 * Covers which order a screen works with when several are opened in turn, a load fails, or
 * dispatch alters the order in the meantime. The tests open one order, disturb the backend, move
 * to another page and check whose order number or truck is used there. Readings of the order are
 * counted in places, since a page must neither work from old data nor keep asking. Faults stay in
 * force until the function they return is called.
 */
import { ORDER, orderById, taskState } from '../../devserver/features/tasks/state';
import { expectNavigationPage, reportToll, startNavigation, tapTile } from '../navigation/steps';
import { expect, test } from '../support/test';

const LOAD = '/api/App/selectOrderOne';
const MISSING = '未获取到订单信息';

test('a screen without its order draws nothing, and loads it again', async ({ signIn, backend }) => {
  const phone = await signIn('driver');
  const accept = backend.faults.drop(LOAD);
  await phone.open('NewCostDetail', { id: ORDER.branch });
  await phone.expectText(MISSING);
  await phone.screenshot('tasks-execution-missing');
  // The side page is opened on top of the order that failed to load. It has nothing to draw a code
  // from, and must say so by showing none.
  await phone.open('QrCode');
  await phone.settle();
  const code = phone.page.getByRole('img', { name: '加油二维码' });
  await expect(code).toBeHidden();
  await phone.screenshot('tasks-side-task-missing');

  accept();
  await phone.tap('重新加载');
  await expect(code).toBeVisible();
  // The reload was pressed on the side page, yet the order page beneath must show the order as
  // well, without a press of its own.
  await phone.back();
  await phone.expectText(ORDER.branch);
});

test('a check is of the truck of its own order, whichever is open', async ({ signIn, backend }) => {
  const phone = await signIn('driver');
  const order = backend.use(taskState).orders.find(({ id }) => id === ORDER.singleLeg);
  // The two orders get different trucks, otherwise the request could not show which order it was
  // taken from.
  if (order) order.carId = '沪DB0001';
  await phone.open('TaskDetail', { id: ORDER.internal });
  await phone.settle();
  await phone.open('CarCheck', { checkType: 'IN_TRANSIT_CHECK', orderId: ORDER.singleLeg });
  await phone.settle();
  expect(backend.sent('/api/carCheck/shouldCheckSafe')).toEqual([{ carId: '沪DB0001' }]);
});

test('the drivers drawer closes when the tab turns to another order', async ({ signIn, backend }) => {
  const phone = await signIn('driver');
  await phone.tap('任务');
  await phone.tap(phone.page.getByTestId('leg-1').getByRole('button', { name: '主驾司机' }));
  await phone.expectText('确认主/副驾信息');
  const state = backend.use(taskState);
  // The splice replaces the contents of the same array, dropping the order whose drawer is open.
  // The tab then turns to the next one, and the drawer must not stay open over it.
  state.orders.splice(0, state.orders.length, ...state.orders.filter(({ id }) => id !== ORDER.internal));
  await phone.tap('我的');
  await phone.tap('任务');
  await phone.expectText(`运输凭单号：${ORDER.singleLeg}`);
  await expect(phone.text('确认主/副驾信息')).toBeHidden();
});

test('a navigation does not start once the driver has gone on to another order', async ({ signIn, backend }) => {
  const phone = await signIn('driver');
  await phone.open('TaskDetail', { id: ORDER.internal });
  // The navigation waits for this position. It is released only after the driver has opened
  // another order, and the second of waiting gives a late start time to show itself.
  const answer = backend.faults.hang('/api/App/trafficReport/getGps');
  await phone.tap(phone.page.getByTestId('leg-1').getByRole('button', { name: '导航' }));
  await phone.expectSent('/api/App/trafficReport/getGps', { carId: '沪DA1286' });
  await phone.back();
  await phone.open('TaskDetail', { id: ORDER.singleLeg });
  await phone.settle();
  answer();
  await phone.wait(1000);
  await phone.settle();
  expect((await phone.control('naviState')).session).toBeNull();
});

test('the pages of a navigation get its order, though the list has closed it', async ({ signIn, backend }) => {
  const phone = await signIn('driver');
  await startNavigation(phone);
  await phone.open('NewMineTask');
  await phone.settle();
  // Opening the list has closed the order, and from here it cannot be loaded again. The toll
  // report therefore has to work with the order that the navigation kept.
  backend.faults.drop(LOAD);
  await reportToll(phone);
});

test('a mileage correction needs its record, and a number', async ({ signIn, backend }) => {
  const phone = await signIn('driver');
  const accept = backend.faults.drop('/api/orderMileage/selectApplyInfo');
  await phone.open('TaskDetail', { id: ORDER.finished, isView: true });
  await phone.settle();
  // The record can be read again before the first press, yet that press only brings the toast; the
  // form opens on the second.
  accept();
  await phone.tap('里程调整');
  await phone.expectToast('未获取到里程信息，请重试');
  await phone.tap('里程调整');
  await phone.fill('调整说明', '绕行');
  // The text has a sign and two decimal points and must be stopped by the form. The single request
  // below proves that it was not sent.
  await phone.fill('实际里程', '-1.2.3');
  await phone.tap('确认');
  await phone.expectText('请输入数字，小数点最多后两位');
  await phone.fill('实际里程', '301.5');
  await phone.tap('确认');
  await phone.settle();
  expect(backend.sent('/api/orderMileage/insertModify')).toEqual([
    expect.objectContaining({ orderId: ORDER.finished }),
  ]);
});

test('a vehicle without an inventory task does not blank its order', async ({ signIn, backend }) => {
  const phone = await signIn('driver');
  // The first entry is null and the second is due, so reading a status without checking the entry
  // would break the page. The button has to appear on both pages all the same.
  backend.faults.answer('/api/carTrailerInventory/checkCarTrailer', [null, { id: 1, status: { name: 'DUE' } }]);
  for (const route of ['TaskDetail', 'NewCostDetail'] as const) {
    await phone.open(route, { id: ORDER.branch });
    await phone.settle();
    await expect(phone.button('车辆盘点')).toBeVisible();
    await phone.back();
  }
});

test('a refused read of the mileage record bars no correction', async ({ signIn, backend }) => {
  const phone = await signIn('driver');
  // A refusal is an answer from the backend, unlike the dropped reading in the earlier test, so
  // here the first press already opens the form.
  backend.faults.refuse('/api/orderMileage/selectApplyInfo');
  await phone.open('TaskDetail', { id: ORDER.finished, isView: true });
  await phone.tap('里程调整');
  await phone.fill('调整说明', '绕行');
  await phone.fill('实际里程', '301.5');
  await phone.tap('确认');
  await phone.expectSent('/api/orderMileage/insertModify', expect.objectContaining({ orderId: ORDER.finished }));
});

test('what fails while it is read again leaves the task as it was, and a page over the navigation reads nothing', async ({
  signIn,
  backend,
}) => {
  const phone = await signIn('driver');
  await startNavigation(phone);
  await tapTile(phone, '在途检查');
  await phone.settle();
  await phone.expectRoute('CarCheck');
  // The loads are counted while the check covers the navigation. Coming back must add none, as the
  // navigation page itself still covers the task.
  const loads = backend.sent(LOAD).length;
  const mend = backend.faults.drop(LOAD);
  await phone.back();
  await expectNavigationPage(phone);
  await phone.settle();
  expect(backend.sent(LOAD)).toHaveLength(loads);

  await phone.tap('退出导航');
  // Both faults are in place before the first turn, because the array is built first. Ending the
  // drop after that turn leaves the refusal alone for the second, and the task must stay on screen
  // in both.
  for (const end of [mend, backend.faults.refuse(LOAD, '查询失败')]) {
    await phone.tap('集中加油');
    await phone.expectRoute('QrCode');
    await phone.back();
    await phone.settle();
    await phone.expectText('区间线路：1');
    end();
  }
});

test('a record that is never the same twice is read once more after a change, and no further', async ({
  signIn,
  backend,
}) => {
  const order = orderById(backend.use(taskState).orders, ORDER.internal);
  let readings = 0;
  // Every access yields a new number, so two readings of the order are never equal. It has to be
  // enumerable, or it would be left out when the order is serialised.
  const serverTime = { enumerable: true, get: () => ++readings };
  const phone = await signIn('driver');
  Object.defineProperty(order, 'serverTime', serverTime);
  await phone.open('TaskDetail', { id: ORDER.internal });
  await phone.expectText('区间线路：1');
  await phone.wait(10_000);
  // Ten seconds leave room for an endless loop to show. Two loads are allowed: the first, and one
  // more because the record differed.
  expect(backend.sent(LOAD)).toHaveLength(2);
});

test('a truck that dispatch changes while the app is away is right on the return, with nothing to be noticed', async ({
  signIn,
  backend,
}) => {
  const order = orderById(backend.use(taskState).orders, ORDER.internal);
  const phone = await signIn('driver');
  async function returnTo(carId: string) {
    const before = order.carId ?? '';
    await phone.settle();
    await phone.control('background');
    // The truck is written to the order and to its sections, so that no old number is left in the
    // answer.
    for (const part of [order, ...order.sectionPojoList]) part.carId = carId;
    const answer = backend.faults.hang(LOAD);
    const loads = backend.sent(LOAD).length;
    await phone.control('foreground');
    await expect.poll(() => backend.sent(LOAD).length).toBe(loads + 1);
    // With the reading still held, the old truck stays in view and no mask covers it; the new one
    // replaces it after the answer.
    await expect(phone.text(before)).toBeVisible();
    await expect(phone.page.getByTestId('loading-mask').filter({ visible: true })).toHaveCount(0);
    answer();
    await phone.expectText(carId);
  }

  await phone.open('TaskDetail', { id: ORDER.internal });
  await returnTo('沪DB0001');
  // The second round repeats this on the side page, where 沪DB0001 is now the old truck and 沪DB0002
  // the new one.
  await phone.tap('集中加油');
  await returnTo('沪DB0002');
});

test('a side task is for the truck that dispatch has given the order while it was in view', async ({
  signIn,
  backend,
}) => {
  const phone = await signIn('driver');
  for (const [route, id, carId] of [
    ['TaskDetail', ORDER.internal, '沪DB0001'],
    ['NewCostDetail', ORDER.branch, '沪DB0002'],
  ] as const) {
    await phone.open(route, { id });
    await phone.settle();
    // The truck changes after the page has settled, so the page still holds the old number. The
    // side task must show the new one, on either kind of order page.
    orderById(backend.use(taskState).orders, id).carId = carId;
    await phone.tap('集中加油');
    await phone.expectRoute('QrCode');
    await phone.expectText(carId);
    await phone.back();
  }
});

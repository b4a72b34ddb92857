/*
 * Takes stored orders through the order history: viewing a batch, copying it, and changing its
 * drivers. Each test signs in as the leader, works the screen through the form steps, and then
 * reads what the backend received or stored. Many of them switch a fault on at one path, act while
 * it lasts and call the returned function to end it. The place of those two calls among the steps
 * decides which requests fail, so they cannot be moved freely.
 */
import type { StoredOrder } from '@/features/orders/types';
import { orderEntryState } from '../../devserver/features/orders/state';
import { expect, test } from '../support/test';
import { cardButton, copyBranchOrder, formSteps } from './formSteps';

const UPDATE = '/api/order/updateDriver';

test('a stored batch is viewed, then copied without its times', async ({ signIn, backend }) => {
  test.slow();
  const phone = await signIn('leader');
  const form = formSteps(phone);
  await phone.open('AddOrder');
  await phone.tap('历史订单');
  await phone.expectSent('/api/App/selectOrderExtendPage', { page: 1, pageSize: 10 });
  await expect(phone.page.getByRole('button', { name: '修改驾驶员' })).toHaveCount(2);

  await phone.tap(cardButton(phone, '查看详情', 1));
  await phone.expectText('查看订单', '昆山花桥网点', '南京分拨中心', '赵永刚-1003', /^342$/);
  await phone.screenshot('orders-view');
  // `:read-write` matches whatever can be edited, so a viewed order may show no open input at all.
  await expect(phone.page.locator(':read-write').filter({ visible: true })).toHaveCount(0);
  await expect(phone.button(/提交|新增途经地|历史订单/)).toBeHidden();
  await phone.back();

  await phone.tap(cardButton(phone, '复制新增订单《网点业务》'));
  // Pressed before any time is chosen: the copy must come without its planned times, and the form
  // has to ask for them.
  await phone.tap('确定新增');
  await phone.expectText('新增订单（复制）', '请选择计划发车时间');
  await form.times('', '11', '15');
  await form.times('emptyBusiness_', '16', '19');
  await phone.settle();
  await phone.tap('确定新增');
  await phone.expectRoute('Home');
  // `toMatchObject` still compares the lengths of arrays, so this also proves a single send that
  // holds exactly two orders, the loaded run and the empty one.
  expect(backend.sent('/api/order/insertOrderBatchList')).toMatchObject([
    [
      { siteName: '宁波北仑网点', laborCost: '120', businessPerson: '吴晓峰', plannedMileage: expect.any(String) },
      { actualSchedule: '宁波北仑网点-杭州分拨中心', idlerType: 'IDLER_TYPE_PLANNED', plannedMileage: '163.36' },
    ],
  ]);
});

test('a driver change reaches every order of the batch, or the screen stays', async ({ signIn, backend }) => {
  const phone = await signIn('leader');
  await phone.open('OrderHistory');
  await phone.tap(cardButton(phone, '修改驾驶员', 1));
  // Nothing has been changed yet, so this press must end in the toast. The second driver is chosen
  // only after it.
  await phone.tap('确认修改并提交');
  await phone.expectToast('未作修改，无法提交');
  await formSteps(phone).search('driverSecondConfig', '孙立新');
  await phone.screenshot('orders-drivers');

  // The test relies on this being the backend's own array: taking an order out here makes the
  // server miss it.
  const orders: StoredOrder[] = backend.use(orderEntryState).batches[1]?.orders ?? [];
  // The ids are read before the splice, so that they include the order that is taken out for a
  // while.
  const ids = orders.map(({ id }) => id);
  const missing = orders.splice(2, 1);
  await phone.tap('确认修改并提交');
  await phone.expectToast('记录不存在');
  await phone.settle();
  expect(await phone.route()).toBe('AddOrder');

  // With the order back in place, the same press has to succeed without the driver being chosen
  // again.
  orders.push(...missing);
  await phone.tap('确认修改并提交');
  await phone.expectRoute('Home');
  const drivers = { driverFirstId: 1003, driverFirstName: '赵永刚', driverSecondId: 1007, driverSecondName: '孙立新' };
  // The first press sent one update for each of the three orders, so `slice(3)` leaves those of
  // the second press. All three ids are expected again, including the two that were not missing
  // before. `arrayContaining` lets them leave in any order.
  expect(backend.sent(UPDATE).slice(3)).toEqual(expect.arrayContaining(ids.map((id) => ({ id, ...drivers }))));
  // Three updates succeed, but the user is told once.
  expect((await phone.history('toast')).filter((toast) => toast === '修改成功')).toHaveLength(1);
});

test('a driver change waits for its batch, and one that arrived unseen can be taken back', async ({
  signIn,
  backend,
}) => {
  const DETAIL = '/api/App/selectOrderExtendDetail';
  const phone = await signIn('leader');
  const form = formSteps(phone);
  // Set before the screen opens, so that the first load of the batch fails. Without a batch there
  // must be no submit button, only the offer to load again.
  const allow = backend.faults.refuse(DETAIL);
  await phone.open('OrderHistory');
  await phone.tap(cardButton(phone, '修改驾驶员', 1));
  await phone.expectText('数据加载失败，请检查网络');
  await expect(phone.button('确认修改并提交')).toBeHidden();
  allow();
  await phone.tap('重新加载');

  await form.search('driverFirstConfig', '张建国');
  // Both faults are needed: the updates arrive but their answers are lost, and the batch cannot be
  // read again to find out. The form is then left not knowing what is stored.
  const regainSignal = [backend.faults.lose(UPDATE), backend.faults.drop(DETAIL)];
  await phone.tap('确认修改并提交');
  await phone.settle();
  await phone.expectRoute('AddOrder');
  for (const regain of regainSignal) regain();
  // 赵永刚 is the driver the batch was loaded with. Compared with that first load the form now looks
  // unchanged, yet the backend may already hold 张建国, so the press must send and not answer that
  // nothing was modified.
  await form.search('driverFirstConfig', '赵永刚');
  await phone.tap('确认修改并提交');
  await phone.expectRoute('Home');
  expect(backend.use(orderEntryState).batches[1]?.orders).toMatchObject(Array(3).fill({ driverFirstId: 1003 }));
  // Two presses with three orders each make six updates.
  expect(backend.sent(UPDATE)).toHaveLength(6);
});

test('a driver change that arrived unseen is no missing change at the next press', async ({ signIn, backend }) => {
  const phone = await signIn('leader');
  await phone.open('OrderHistory');
  await phone.tap(cardButton(phone, '修改驾驶员', 1));
  await formSteps(phone).search('driverFirstConfig', '张建国');
  // As in the test before, the updates are stored while the form sees neither an answer nor the
  // new state.
  const regainSignal = [backend.faults.lose(UPDATE), backend.faults.drop('/api/App/selectOrderExtendDetail')];
  await phone.tap('确认修改并提交');
  await phone.settle();
  for (const regain of regainSignal) regain();
  // The form has not been touched since the lost press. By now the stored driver equals the chosen
  // one, and the press must still end in success and not in the toast for an unchanged form.
  await phone.tap('确认修改并提交');
  await phone.expectToast('修改成功');
  await phone.expectRoute('Home');
  expect(backend.sent(UPDATE)).toHaveLength(6);
});

const INSERT = '/api/order/insertOrderBatchList';
const DISTANCE = '/api/order/selectDistanceAddressList';

test("a copy's stored figures go with its route, and an unmeasured order is sent only when meant", async ({
  signIn,
  backend,
}) => {
  test.slow();
  const phone = await signIn('leader');
  // With the distance service gone before the copy opens, the 186 expected below can only be the
  // figure stored with the order.
  backend.faults.drop(DISTANCE);
  const form = await copyBranchOrder(phone);
  await expect(form.input('plannedMileage')).toHaveValue('186');
  // A new start makes the stored distance and toll wrong for this run, so both are emptied. The
  // empty run has a route of its own and keeps its figure.
  await form.place('start_', '苏州分拨中心');
  await expect(form.input('plannedMileage')).toHaveValue('');
  await expect(form.input('roadBridgeCostTotal')).toHaveValue('');
  await expect(form.input('emptyBusiness_plannedMileage')).not.toHaveValue('');

  await form.input('plannedMileage').fill('186');
  await form.input('roadBridgeCostTotal').fill('500');
  await phone.tap('确定新增');
  await phone.screenshot('orders-unmeasured');
  // Figures typed by hand do not replace the failed measurement without a word: the form asks, and
  // only 仍然提交 sends them.
  await phone.answerAlert('里程或油耗数据加载失败', '仍然提交');
  await phone.expectRoute('Home');
  // The empty object matches whatever the second order holds; only its presence counts here.
  expect(backend.sent(INSERT)).toMatchObject([[{ plannedMileage: '186', roadBridgeCostTotal: '500' }, {}]]);
});

test("an order keeps its route's distance, and waits for its new car's rate", async ({ signIn, backend }) => {
  test.slow();
  const phone = await signIn('leader');
  const form = await copyBranchOrder(phone);
  // Dropped after the copy is filled, so only the changed route of the empty run goes unmeasured.
  backend.faults.drop(DISTANCE);
  await form.place('emptyBusiness_end_', '苏州分拨中心');
  await expect(form.input('emptyBusiness_plannedMileage')).toHaveValue('');
  await form.input('emptyBusiness_plannedMileage').fill('230');

  const RATE = '/api/loadOilConfig/selectOilConsumption';
  // The rate request stays open until `release`, which keeps the form in its loading state for the
  // press below.
  const release = backend.faults.hang(RATE);
  await form.search('carIdConfig', '沪DA1286');
  await form.search('trailerNo', '沪K8216挂');
  await phone.tap('确定新增');
  await phone.expectToast('数据加载中，请稍后再试');
  // The early press is answered by the toast alone and must not be queued for later; a second
  // press is needed after the release.
  expect(backend.sent(INSERT)).toEqual([]);
  release();
  await phone.tap('确定新增');
  await phone.expectRoute('Home');
  expect(backend.sent(INSERT)).toMatchObject([
    [{ carId: '沪DA1286', fuelConsumptionTotal: expect.any(Number) }, { plannedMileage: '230' }],
  ]);
});

test('an order is not held up by the price of an empty run that it does not have', async ({ signIn, backend }) => {
  test.slow();
  const phone = await signIn('leader');
  const reconnect = backend.faults.drop('/api/standardOilPriceConfig/selectMaxPrice');
  const form = await copyBranchOrder(phone);
  // The service returns only after the copy has settled, so the price requests made until then
  // have failed.
  reconnect();
  // Switching the empty run off leaves one order in the batch. The expectation at the end has a
  // single element and would fail if the empty run were still sent.
  await form.select('emptyType', '否');
  await form.place('start_', '苏州分拨中心');
  await phone.settle();
  await phone.tap('确定新增');
  await phone.expectRoute('Home');
  expect(backend.sent(INSERT)).toMatchObject([[{ emptyType: 'NO', standardPrice: expect.any(Number) }]]);
});

test('an order whose answer was lost is asked about when it is entered again, and not for another one', async ({
  signIn,
  backend,
}) => {
  test.slow();
  const phone = await signIn('leader');
  // The backend takes the order, but the phone never gets the answer.
  const end = backend.faults.lose('/api/order/insertOrderBatchList');
  await copyBranchOrder(phone);
  await phone.tap('确定新增');
  await phone.settle();
  end();
  await phone.back();
  // The form gives the times the minute of now.
  await phone.jump(60_000);

  // The order of the hours matters: 12 is a different order and goes through without a question,
  // and this success must not make the form forget the lost order of 11.
  for (const hour of ['12', '11']) {
    const form = await copyBranchOrder(phone);
    await form.select('plannedStartTime', `${hour}时`);
    await phone.tap('确定新增');
    if (hour === '11') await phone.answerAlert('上次提交的结果未知，可能已成功，仍然提交？', '取消');
    else await phone.expectRoute('Home');
  }
  // The lost order and the one for 12 o'clock; the cancelled one never left.
  expect(backend.sent('/api/order/insertOrderBatchList')).toHaveLength(2);
});

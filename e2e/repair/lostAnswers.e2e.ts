/*
 * Puts repair orders through lost answers, dropped requests and held replies, for the driver, the
 * fleet and the service provider. A lost answer leaves the work done in the backend, whereas a
 * dropped request never gets there, and the app must tell the two apart by reading the order
 * again. The tests therefore compare the screen with the backend's orders and with the number of
 * requests sent.
 */
import { REPAIR, repairState, repairStatus } from '../../devserver/features/repair/state';
import { addPhoto, choose } from '../support/formSteps';
import { expect, test } from '../support/test';
import { search, tapRadio } from './steps';

const path = (name: string) => `/api/carRepair/${name}`;

test("each role's lost answers are found out: nothing is done twice, and the next step shows", async ({
  signIn,
  backend,
}) => {
  // Triples the time limit, as three roles sign in and work in turn.
  test.slow();
  const { orders } = backend.use(repairState);
  // orders is the backend's own array and grows in place, so its length has to be noted before
  // anything is sent.
  const stored = orders.length;
  const driver = await signIn('driver');
  await driver.open('ApplyRepair', { type: 'add' });
  await search(driver, '报修车牌号', '沪DA1286');
  await driver.tap('灯光故障');
  await addPhoto(driver, 'faultPhotos', { cameraOnly: true });
  backend.faults.lose(path('driver/insertRepair'));
  await driver.tap('申请维修');
  await driver.expectToast('操作成功');
  await driver.expectRoute('Home');
  expect(orders).toHaveLength(stored + 1);

  await driver.open('ApplyRepair', { type: 'update', repairId: REPAIR.REJECT_DECLARE });
  await driver.tap('编辑');
  await addPhoto(driver, 'faultPhotos', { cameraOnly: true });
  await driver.tap('申请维修');
  await driver.expectRoute('Home');

  const fleet = await signIn('leader');
  await fleet.open('FleetRepairDetail', { repairId: REPAIR.STAY_DEAL });
  await fleet.tap('处理');
  await choose(fleet, '审核', '同意维修');
  await choose(fleet, '维修方式', '厂家三包');
  // It never arrives, while a colleague decides likewise.
  backend.faults.drop(path('fleet/updateDealRepair'));
  // The colleague's decision goes straight into the state, because this phone's request is
  // dropped. The empty object satisfies the type when find returns nothing.
  Object.assign(orders.find(({ repairId }) => repairId === REPAIR.STAY_DEAL) ?? {}, {
    repairStatus: repairStatus.FINISH,
  });
  await fleet.tap('确定');
  await expect(fleet.page.getByTestId('drawer')).toHaveCount(0);
  await fleet.expectText('待维修');
  // The order moved on, but not through this phone, so the drawer closes without claiming success.
  expect(await fleet.history('toast')).not.toContain('操作成功');

  const provider = await signIn('service');
  await provider.open('RepairTaskDetail', { repairId: REPAIR.STAY_QUOTED });
  await provider.tap('报价');
  await provider.tap('+ 添加维保项');
  await provider.fill('服务内容', '更换灯泡');
  await tapRadio(provider, '维修');
  await provider.fill('费用', '80.5');
  await addPhoto(provider, 'quotedList[].faultPhotos');
  // With reading blocked as well, the app cannot learn whether the quotation arrived, and the
  // drawer has to stay open.
  const regainSignal = backend.faults.drop(path('servicer/selectId'));
  backend.faults.lose(path('servicer/updateQuote'));
  await provider.tap('提交');
  await provider.settle();
  await expect(provider.page.getByTestId('drawer')).toBeVisible();
  regainSignal();
  await provider.tap('提交');
  await provider.expectText('报价: 80.5元', '待审核');
  // The second press found the stored quotation by reading the order, and did not send it again.
  expect(backend.sent(path('servicer/updateQuote'))).toHaveLength(1);
});

test('the ledger that is still on its way is awaited, however often 维修完成 is pressed', async ({
  signIn,
  backend,
}) => {
  const phone = await signIn('service');
  const answer = backend.faults.hang(path('service/selectRepairInfo'));
  await phone.open('RepairTaskDetail', { repairId: REPAIR.FINISH });
  await phone.tap('维修完成');
  await phone.wait(2500);
  // force skips Playwright's checks that the button can be clicked, so the press is made even if
  // something covers or disables it while the ledger is loading.
  await phone.button('维修完成').click({ force: true });
  answer();
  await phone.expectText('总计费用: 0元');
  expect(backend.sent(path('service/selectRepairInfo'))).toHaveLength(1);
});

test('an order that changed unseen is read before its next step, and a ledger that arrived goes out once', async ({
  signIn,
  backend,
}) => {
  const phone = await signIn('service');
  await phone.open('RepairTaskDetail', { repairId: REPAIR.STAY_QUOTED });
  await phone.tap('退回任务');
  await phone.fill('备注', '缺少配件');
  // The return arrives but its answer is lost, and the order cannot be read either. The screen
  // still offers a step that the backend has already taken.
  let regainSignal = backend.faults.drop(path('servicer/selectId'));
  backend.faults.lose(path('servicer/updateBackQuote'));
  await phone.tap('提交');
  await phone.settle();
  regainSignal();
  await phone.back();
  await phone.tap('退回任务');
  // The next press must reload the order before opening the form, which is what brings up its new
  // state.
  await phone.expectToast(/正在重新加载/);
  await phone.expectText('待处理');
  await phone.back();

  await phone.open('RepairTaskDetail', { repairId: REPAIR.LEDGER_REJECT });
  await phone.tap('重新提报');
  await addPhoto(phone, 'quotedList[].afterPhotos');
  // Here success is reported although the order itself is unreadable, so the new state appears
  // only after the signal is back and the reload is tapped.
  regainSignal = backend.faults.drop(path('servicer/selectId'));
  backend.faults.lose(path('service/saveAccount'));
  await phone.tap('确认');
  await phone.expectToast('操作成功');
  regainSignal();
  await phone.tap('重新加载');
  await phone.expectText('台账待审核');
  expect(backend.sent(path('service/saveAccount'))).toHaveLength(1);
});

test('a ledger that is being filled in outlasts the answer to the one before', async ({ signIn, backend }) => {
  const phone = await signIn('service');
  await phone.open('RepairTaskDetail', { repairId: REPAIR.LEDGER_REJECT });
  await phone.tap('重新提报');
  const answer = backend.faults.hang(path('service/saveAccount'));
  await phone.tap('确认');
  // Leaving earlier could abandon the form before the ledger had been sent.
  await expect.poll(() => backend.sent(path('service/saveAccount'))).toHaveLength(1);
  await phone.back();
  await expect(phone.page.getByTestId('drawer')).toHaveCount(0);
  await phone.back();
  await phone.expectRoute('Home');
  await phone.open('RepairTaskDetail', { repairId: REPAIR.FINISH });
  await phone.tap('维修完成');
  await phone.tap('+ 添加维保项');
  await phone.fill('服务内容', '更换灯泡');
  answer();
  await phone.expectToast('操作成功');
  // The toast proves that the late answer was handled. Settling then gives any reload or reset it
  // causes time to finish before the other order's field is checked.
  await phone.settle();
  await expect(phone.field('服务内容')).toHaveValue('更换灯泡');
});

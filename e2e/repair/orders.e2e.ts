/*
 * Plays repair orders through from application to ledger, with several signed-in phones sharing
 * one backend. What one role sends changes the order that the next role opens, so the steps of the
 * long test depend on their sequence. Shorter tests start from stored orders in a given state and
 * cover refusals, corrections and slow answers. Requests are compared field by field, because
 * clearing a field matters as much as filling it.
 */
import { REPAIR, repairIdOf } from '../../devserver/features/repair/state';
import { addPhoto, choose, field, onePhoto } from '../support/formSteps';
import { expect, test } from '../support/test';
import { search, tapRadio } from './steps';

const path = (name: string) => `/api/carRepair/${name}`;

/**
 * Fields that are sent as null when they do not apply. It has to be spread first, so that the real
 * values after it win.
 */
const UNASSIGNED = {
  estimatedCost: null,
  scatterServicer: null,
  scatterServicerName: null,
  scatterServicerPhone: null,
  servicerId: null,
  servicerZoneId: null,
  servicerSiteName: null,
};

test('one order passes between the driver, the fleet and the service provider', async ({ signIn, backend }) => {
  test.slow();
  // The id the next new order will get. The fleet's own application further down expects the same
  // one, so both tests must start from the same stored orders.
  const repairId = repairIdOf(12);
  const driver = await signIn('driver');
  await driver.open('ApplyRepair', { type: 'add' });
  await search(driver, '报修车牌号', '沪DA1286');
  await search(driver, '关联车牌号', '沪DB5072');
  await driver.expectToast('报修车牌号与关联车牌号不能同为车头！');
  // 198 characters plus the four of the tapped phrase would make 202, and the field stops at 200.
  // With 左侧 typed instead, the same tap gives 左侧灯光故障, so a phrase is appended and does not replace
  // the text.
  await driver.fill('故障描述', '漏'.repeat(198));
  await driver.tap('灯光故障');
  await driver.expectText('200/200');
  await driver.fill('故障描述', '左侧');
  await driver.tap('灯光故障');
  await addPhoto(driver, 'faultPhotos', { cameraOnly: true });
  await driver.tap('申请维修');
  await driver.expectSent(path('driver/insertRepair'), {
    carTrailerId: '沪DA1286',
    relationCarTrailerId: '沪DB5072',
    faultAddess: expect.stringContaining('青浦区'),
    faultDesc: '左侧灯光故障',
    faultPhotos: onePhoto,
  });
  await driver.expectRoute('Home');

  const fleet = await signIn('leader');
  await fleet.open('FleetRepairDetail', { repairId });
  await fleet.tap('处理');
  await choose(fleet, '审核', '同意维修');
  await choose(fleet, '维修方式', '零散维修');
  // This estimate belongs to the scattered repair. After the switch to a partner provider it must
  // not go along, which the null estimatedCost in the request confirms.
  await fleet.fill('预估金额', '12');
  await choose(fleet, '维修方式', '合作服务商');
  await search(fleet, '服务商', '苏州恒通汽修有限公司');
  await search(fleet, '站点', '望亭恒通汽修厂');
  // Choosing another provider clears the site, since the old one belonged to the provider before.
  // The first press is therefore stopped with an alert, until a site of the new provider is
  // chosen.
  await search(fleet, '服务商', '上海顺达汽车服务有限公司');
  await fleet.tap('确定');
  await expect(field(fleet, 'servicerSiteName').getByRole('alert')).toHaveText('请输入站点');
  await search(fleet, '站点', '青浦顺达汽车服务站');
  await fleet.tap('确定');
  await fleet.expectSent(path('fleet/updateDealRepair'), {
    ...UNASSIGNED,
    repairId,
    repairStatus: 'STAY_DEAL',
    auditResult: 'AUDIT_RESULT_PASS',
    repairType: 'TOGETHER_SERVICER',
    servicerId: 501,
    servicerZoneId: 900001,
    servicerSiteName: '青浦顺达汽车服务站',
  });
  await fleet.expectText('待报价');
  await fleet.back();

  const provider = await signIn('service');
  // The quotation and the ledger use the same line form, so one helper fills both and the caller
  // adds the photos, whose field names differ.
  const describeItem = async (nature: string, cost: string) => {
    await provider.tap('+ 添加维保项');
    await provider.fill('服务内容', '更换灯泡');
    await tapRadio(provider, nature);
    await provider.fill('费用', cost);
  };
  // Opens the first task in the list, where this order is expected. It is used for the quotation
  // and again for the ledger, so the provider has to be back on the list each time.
  const openTask = () => provider.tap(provider.page.getByRole('button', { name: '查看详情' }).first());
  await provider.open('RepairTask');
  await openTask();
  await provider.tap('报价');
  await provider.tap('提交');
  await provider.answerAlert('维保项不能为空');
  await describeItem('维修', '80.5');
  await addPhoto(provider, 'quotedList[].faultPhotos');
  await provider.tap('提交');
  // The line keeps its cost as the typed string, while estimatedCost is the total as a number.
  await provider.expectSent(path('servicer/updateQuote'), {
    repairId,
    repairStatus: 'STAY_QUOTED',
    estimatedCost: 80.5,
    quotedList: [
      { repairId, serviceContent: '更换灯泡', businessNature: 'NATURE_REPAIR', cost: '80.5', faultPhotos: onePhoto },
    ],
  });
  await provider.expectText('报价: 80.5元');
  await provider.back();

  await fleet.open('FleetRepairDetail', { repairId });
  await fleet.tap('审核');
  await choose(fleet, '审核', '同意维修');
  await fleet.fill('备注', '同意');
  await fleet.tap('确定');
  // The provider can complete the repair only after this approval, so it comes before the task is
  // opened again.
  await fleet.expectSent(path('fleet/updateAuditQuoted'), {
    repairId,
    repairStatus: 'STAY_AUDIT',
    auditResult: 'AUDIT_RESULT_PASS',
    handleRemark: '同意',
  });

  await openTask();
  await provider.tap('维修完成');
  // One hundredth above the quoted 80.5 is refused, and exactly 80.5 is accepted: the limit itself
  // is still allowed.
  await describeItem('救援', '80.51');
  await addPhoto(provider, 'quotedList[].beforePhotos');
  await addPhoto(provider, 'quotedList[].afterPhotos');
  await provider.tap('确认');
  await provider.answerAlert('超出预估金额，请联系维保岗确认');
  await provider.fill('费用', '80.5');
  await provider.tap('确认');
  await provider.expectText('台账待审核', '台账: 80.5元');
  // A list in toMatchObject must have the same length, so this also shows that the refused 80.51
  // was never sent.
  expect(backend.sent(path('service/saveAccount'))).toMatchObject([
    { targetId: repairId, maintainCost: 80.5, accountMaintainDetails: [{ carCostApplyConfigId: 33 }] },
  ]);
});

test('a ledger goes out only once loaded for the order on screen, each line with its own data', async ({
  signIn,
  backend,
}) => {
  const phone = await signIn('service');
  await phone.open('RepairTaskDetail', { repairId: REPAIR.END });
  await phone.expectText('台账: 800.5元');
  await phone.tap('报修车牌号');
  await phone.expectText('重型半挂牵引车');
  await phone.back();
  await phone.expectRoute('RepairTaskDetail');
  await phone.back();

  // The ledger is refused twice, once on opening the order and once on pressing the button. The
  // second press must ask again and not open a form built from nothing.
  const recover = backend.faults.refuse(path('service/selectRepairInfo'), '台账不可用');
  await phone.open('RepairTaskDetail', { repairId: REPAIR.LEDGER_REJECT });
  await phone.expectToast('台账不可用');
  await phone.tap('重新提报');
  await phone.expectToast('台账不可用');
  await phone.settle();
  // The refusal has to be the last word: a later message would hide why the drawer did not open.
  expect((await phone.history('toast')).at(-1)).toBe('台账不可用');
  await expect(phone.page.getByTestId('drawer')).toHaveCount(0);

  recover();
  await phone.tap('重新提报');
  // The first of the stored lines goes. The one that stays must keep its own id 2 and fault type,
  // which would go wrong if lines were matched with their data by position.
  await phone.tap(phone.page.getByTestId('drawer').getByRole('button', { name: '删除' }).first());
  await phone.expectText('总计费用: 120.5元');
  await phone.tap('确认');
  await phone.expectText('台账待审核');
  expect(backend.sent(path('service/saveAccount'))).toMatchObject([
    { targetId: REPAIR.LEDGER_REJECT, accountMaintainDetails: [{ id: 2, maintainFaultType: 'CIRCUIT' }] },
  ]);
});

test('the service provider returns a task, and a refusal keeps the remark', async ({ signIn, backend }) => {
  const phone = await signIn('service');
  await phone.open('RepairTaskDetail', { repairId: REPAIR.STAY_QUOTED });
  await phone.tap('退回任务');
  await phone.fill('备注', '缺少配件');
  const recover = backend.faults.refuse(path('servicer/updateBackQuote'), '请稍后再试');
  await phone.tap('提交');
  await phone.expectToast('请稍后再试');
  // The second press follows without typing again, so the request below can carry the remark only
  // if the refusal left it in place.
  recover();
  await phone.tap('提交');
  await phone.expectText('待处理');
  await phone.expectSent(path('servicer/updateBackQuote'), {
    repairId: REPAIR.STAY_QUOTED,
    repairStatus: 'STAY_QUOTED',
    handleRemark: '缺少配件',
  });
});

test('a driver corrects a turned-back order and reports a finished one', async ({ signIn }) => {
  const phone = await signIn('driver');
  await phone.open('ApplyRepair', { type: 'update', repairId: REPAIR.REJECT_DECLARE });
  await phone.tap('编辑');
  await phone.fill('故障描述', '后桥气管漏气');
  await phone.tap('申请维修');
  // No photo is added here, yet two are expected: the stored ones go out again with the corrected
  // text. repairId is what marks this as a change to an existing order, since a new application
  // uses the same path.
  await phone.expectSent(path('driver/insertRepair'), {
    repairId: REPAIR.REJECT_DECLARE,
    repairStatus: 'REJECT_DECLARE',
    carTrailerId: '沪DA1286',
    relationCarTrailerId: '沪K8216挂',
    faultAddess: expect.any(String),
    faultDesc: '后桥气管漏气',
    faultPhotos: [...onePhoto, ...onePhoto],
  });
  await phone.expectRoute('Home');

  await phone.open('ApplyRepair', { type: 'update', repairId: REPAIR.scatter });
  await phone.tap('维修完成');
  // One list supplies both the fields to fill and the keys to expect, so a group cannot be added
  // to one and forgotten in the other.
  const groups = ['licensing', 'damage', 'middle', 'after', 'bill', 'payment'].map((name) => `${name}Photos`);
  for (const group of groups) await addPhoto(phone, group);
  await phone.tap('提报');
  await phone.expectSent(path('driver/updateReport'), {
    repairId: REPAIR.scatter,
    repairStatus: 'FINISH',
    repairType: 'SCATTER',
    ...Object.fromEntries(groups.map((group) => [group, onePhoto])),
  });
  await phone.expectText('已完结', '付款截图');
  await expect(phone.button('维修完成')).toBeHidden();
});

test('the fleet creates an application, and its list shows it', async ({ signIn, backend }) => {
  const phone = await signIn('leader');
  await phone.open('FleetRepair');
  await phone.tap('新增');
  await search(phone, '报修车牌号', '苏EH7351');
  await search(phone, '责任司机', '陈海涛-driver03');
  await phone.tap('修空调');
  await addPhoto(phone, 'faultPhotos');
  await phone.tap('提交');
  await phone.expectSent(path('fleet/insertRepair'), {
    ...UNASSIGNED,
    carTrailerId: '苏EH7351',
    faultAddess: expect.stringContaining('青浦区'),
    driverId: 1005,
    faultDesc: '修空调',
    faultPhotos: onePhoto,
  });
  await phone.expectText(repairIdOf(12));

  await phone.open('FleetRepairDetail', { repairId: REPAIR.STAY_DEAL });
  // This order offers 处理, so the button would still be there below if the refused order were shown
  // with the previous order's data.
  await expect(phone.button('处理')).toBeVisible();
  await phone.back();
  backend.faults.refuse(path('fleet/selectId'), '无权查看');
  await phone.open('FleetRepairDetail', { repairId: REPAIR.END });
  await phone.expectToast('无权查看');
  await expect(phone.button('处理')).toBeHidden();
});

test('nothing masks the order once an action has been answered', async ({ signIn, backend }) => {
  const phone = await signIn('service');
  await phone.open('RepairTaskDetail', { repairId: REPAIR.STAY_QUOTED });
  await phone.tap('退回任务');
  await phone.fill('备注', '缺少配件');
  // Held after the order has loaded, so it catches the read that follows the action. The mask must
  // be gone while that read is still waiting, which is why answer comes after the check.
  const answer = backend.faults.hang(path('servicer/selectId'));
  await phone.tap('提交');
  await phone.expectToast('操作成功');
  await expect(phone.page.getByTestId('loading-mask')).toHaveCount(0);
  answer();
  await phone.expectText('待处理');
});

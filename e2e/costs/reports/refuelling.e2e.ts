/*
 * Plays both sides of a refuelling: the station's staff report it from the driver's code, and the
 * driver confirms it with a signature. The first test runs two phones against one backend, so what
 * the staff send is what the driver later opens. The others take one side each and cover push
 * messages, late entries, replaced photos and slow answers. A scan starts from the station's form
 * and returns to it, so entries made before it have to survive.
 */
import { fuelCode } from '../../../devserver/features/costs/refuellings';
import { REPORT } from '../../../devserver/features/costs/reportState';
import { ORDER } from '../../../devserver/features/tasks/state';
import { sign } from '../../capture/steps';
import { choose, search } from '../../support/formSteps';
import type { Phone } from '../../support/Phone';
import { expect, test } from '../../support/test';
import { photograph } from './steps';

const INSERT = '/api/App/insertServiceProviderCarCostApply';
const CONFIRM = '/api/App/updateDriverConfirm';
/**
 * Any id that is not empty will do, as it is given out at upload.
 */
const fileId = expect.stringMatching(/./);

/**
 * The caller decides what the camera sees, a generated code or a picture. It is shown only after
 * the scanner has opened, and cleared once the form is back.
 */
async function scan(phone: Phone, show: () => Promise<unknown>) {
  await phone.tap('扫码');
  await phone.expectRoute('ScanCode');
  await show();
  await phone.expectRoute('AddOil');
  await phone.control('showNothing');
}

test("staff report a refuelling from the driver's code, and he confirms it", async ({ signIn, backend }) => {
  // Triples the time limit, as two phones go through the whole course.
  test.slow();
  const driver = await signIn('driver');
  const staff = await signIn('service');
  await driver.open('TaskDetail', { id: ORDER.internal });
  await driver.tap('集中加油');
  await driver.expectText('张建国');
  await driver.settle();
  // Taken once the screen is still. The staff later scan this picture, so the code that the
  // driver's app really draws is tested, not one made by the test.
  const picture = await driver.page.screenshot();

  await staff.tap('上报加油费');
  await staff.tap('新增');
  await expect(staff.field('单价')).toHaveValue('7.25');
  // Entered before any scan, to show that neither the refused scan nor the two good ones clear it.
  await staff.fill('数量', '100');
  // A code made six minutes ago is refused as expired, and the plate stays empty.
  await scan(staff, () => staff.control('showQrCode', fuelCode(backend.clock.time(-6, 'minute'))));
  await staff.answerAlert('二维码失效，重新生成二维码扫码');
  await expect(staff.field('车牌号')).toHaveValue('');
  const showPicture = () => staff.control('showPicture', `data:image/png;base64,${picture.toString('base64')}`);
  await scan(staff, showPicture);
  await expect(staff.field('车牌号')).toHaveValue('沪DA1286');
  // The plate put in by hand is sent as spareCarId beside the scanned carId.
  await search(staff, '改车牌', '沪DB5072');
  // Scans the same picture again, now that a different plate has been entered; the request below
  // still holds that plate.
  await scan(staff, showPicture);
  await staff.tap(staff.page.getByRole('radio', { name: '是', exact: true }));
  for (const key of ['annex1Id', 'annex2Id', 'annex3Id']) await photograph(staff, key, { onlyCamera: true });

  // Neither the scans nor another site cost what was entered.
  await search(staff, '加油分拨', '杭州分拨中心');
  // The other site has its own price: 100 litres at 7.22 make 722.00, where the first price of
  // 7.25 would have made 725.00.
  await expect(staff.field('金额')).toHaveValue('722.00');
  await staff.screenshot('costs/refuelling');
  await staff.tap('上报');
  await staff.expectSent(INSERT, {
    carCostApplyConfigName: '加油费',
    carCostApplyConfigId: 1,
    orderId: ORDER.internal,
    confirmerCode: 'driver01',
    carId: '沪DA1286',
    spareCarId: '沪DB5072',
    cost: 722,
    number: 100,
    unitPrice: 7.22,
    happenPlace: expect.stringContaining('华徐公路'),
    happenTime: expect.stringMatching(/^2026-06-15 10:0\d:00$/),
    annex1Id: fileId,
    annex2Id: fileId,
    annex3Id: fileId,
    otherFields: {
      fuelLocation: '杭州分拨中心',
      fuelMode: 'CENTRALIZED_REFUELING',
      maintenanceContent: null,
      fuelMeterMileage: 0,
    },
    whetherSupplement: 'WHETHER_NO',
    locationCode: '310001',
    dieselOilType: 'ZERO',
    isFull: 'WHETHER_YES',
  });
  await staff.expectText('¥722元');

  await driver.open('ManageCofirm');
  await driver.tap(driver.page.getByRole('button', { name: '去确认' }).first());
  // The driver is shown the plate that the staff put in, not the scanned one.
  await expect(driver.field('车牌号')).toHaveValue('沪DB5072');
  await driver.tap('去确认');
  await driver.screenshot('costs/plate');
  await driver.tap('修改车牌 沪DA1286');
  await driver.screenshot('costs/plates');
  await driver.tap('沪DC3915');
  await driver.tap('确认');
  await sign(driver);
  // His own correction goes in a field of its own and leaves the reported plates alone, so the
  // list can show both.
  await driver.expectSent(CONFIRM, { id: 113, confirmerAnnex: fileId, driverAlterCarId: '沪DC3915' });
  await driver.expectRoute('ManageCofirm');
  await driver.expectText('沪DB5072（沪DC3915）');
});

test('a push message opens its refuelling, and one that cannot be loaded offers no other', async ({ signIn }) => {
  const phone = await signIn();
  await phone.firstRoute();
  // Imitates a tapped message. Ids travel as strings in the extras, and the pause gives the app
  // time to open the screen.
  async function push(id: number) {
    await phone.control('push', { title: '加油确认', content: '请确认', extras: { msgType: '0', id: String(id) } });
    await phone.wait(1000);
    await phone.expectRoute('DriverConfitmDetail');
  }
  await push(REPORT.waiting);
  await expect(phone.field('金额')).toHaveValue('1400');
  // No such record exists. The new screen must stay empty and must not show the refuelling opened
  // before it.
  await push(999);
  await phone.expectToast('记录不存在');
  await expect(phone.field('金额')).toHaveValue('');
  // The earlier confirmation is still in the page underneath and has the same button, so the check
  // is limited to the topmost window.
  const topWindow = phone.page.locator('[aria-modal=true]').last();
  await expect(topWindow.getByRole('button', { name: '去确认' })).toBeHidden();

  // The one before lies beneath, as it was.
  await phone.back();
  await expect(phone.field('金额')).toHaveValue('1400');
  await phone.tap('去确认');
  await phone.tap('确认');
  await sign(phone);
  // No plate was corrected this time, so null is sent for it.
  await phone.expectSent(CONFIRM, { id: REPORT.waiting, confirmerAnnex: fileId, driverAlterCarId: null });
  await phone.expectRoute('Home');
});

test("a pushed confirmation leaves the driver's own reports in their list", async ({ signIn, backend }) => {
  const phone = await signIn();
  await phone.open('ManageCost', { title: '报销记录' });
  await phone.expectText('¥215元');
  await phone.control('push', { content: '请确认', extras: { msgType: '0', id: String(REPORT.waiting) } });
  await phone.wait(1000);
  await phone.tap('去确认');
  await phone.tap('确认');
  await sign(phone);
  await phone.expectRoute('ManageCost');
  await phone.settle();
  await phone.expectText('¥215元');
  // The list is loaded once on opening and once after the confirmation. Both requests must carry
  // the same sign, or the driver would come back to a list of another kind.
  expect(backend.sent('/api/App/selectDriverCarCostApplyAppList')).toMatchObject([{ sign: '1' }, { sign: '1' }]);
});

test('a supplementary entry has a reason, and a repeated amount is questioned', async ({ signIn, backend }) => {
  const phone = await signIn('service');
  await phone.tap('费用补录');
  await phone.tap('新增');
  await search(phone, '车牌号', '沪DC3915');
  await search(phone, '加油分拨', '苏州分拨中心');
  await choose(phone, '柴油标号', '天然气LNG');
  await phone.fill('单价', '5');
  await phone.fill('金额', '1400');
  // The quantity follows from the other two fields: 1400 at 5 a unit gives 280.00.
  await expect(phone.field('数量')).toHaveValue('280.00');
  await phone.tap(phone.page.getByRole('radio', { name: '否', exact: true }));
  for (const key of ['annex1Id', 'annex2Id']) await photograph(phone, key);
  await phone.tap('上报');
  // The reason must be the only thing still missing, as toHaveText on the alerts would fail if
  // there were a second one.
  await expect(phone.page.getByRole('alert')).toHaveText('请下拉选择或输入原因');
  await choose(phone, '选择补录原因', '忘记上报');
  await phone.screenshot('costs/supplement');
  await phone.tap('上报');
  // The repeated amount is a question, not a refusal: answering it lets the entry go out.
  await phone.answerAlert('已上报过相同金额一致费用，请问是否继续上报');
  const entry = { carId: '沪DC3915', dieselOilType: 'LNG', unitPrice: 5, annex3Id: null };
  const lateness = { whetherSupplement: 'WHETHER_YES', supplementReason: '忘记上报' };
  await phone.expectSent(INSERT, expect.objectContaining({ ...entry, ...lateness }));
  await phone.expectRoute('Supplement');

  await phone.tap('新增');
  await phone.tap('返回');
  await phone.expectRoute('Supplement');
  await phone.back();
  // Leaving the screen gives back a token, which ends in 13 digits.
  await phone.expectSent('/api/App/delete', { token: expect.stringMatching(/\d{13}$/) });
  // The second form was opened and left without sending, so there is still one entry.
  expect(backend.sent(INSERT)).toHaveLength(1);
});

test('a stored refuelling keeps its price and scanned plate, and its photos can be replaced', async ({ signIn }) => {
  const phone = await signIn('service');
  await phone.tap('上报加油费');
  await phone.tap('修改上报费用');
  // The form shows the plate that was put in by hand, while the update below must still carry the
  // scanned one as carId.
  await expect(phone.field('车牌号')).toHaveValue('沪DB5072');
  await phone.settle();
  await phone.tap('上报');
  await phone.expectSent(
    '/api/App/updateServiceProviderCarCostApply',
    expect.objectContaining({
      id: REPORT.waiting,
      carId: '沪DA1286',
      spareCarId: '沪DB5072',
      unitPrice: 7,
      cost: 1400,
    }),
  );
  await phone.expectToast('修改成功');

  await phone.tap(phone.page.getByRole('button', { name: '查看详情' }).first());
  await expect(phone.field('审核状态')).toHaveValue('已审核');
  await expect(phone.button('上报')).toBeHidden();
  await phone.screenshot('costs/refuelling-view');
  await phone.tap('关闭');

  await phone.tap(phone.page.getByRole('tab', { name: '需修改图片' }));
  await phone.tap('修改图片');
  await phone.settle();
  await photograph(phone, 'annex2Id');
  await phone.tap('保存');
  // Only the photos travel with the id. Both are sent, the untouched first one too.
  await phone.expectSent('/api/App/updatePicture', { id: REPORT.blurred, annex1Id: fileId, annex2Id: fileId });
  // The corrected refuelling has left this tab, and it was the only one there.
  await phone.expectText('暂无数据...');
});

test('a list that reloads slowly after a save leaves the next report on its form', async ({ signIn, backend }) => {
  const phone = await signIn('service');
  await phone.tap('上报加油费');
  await phone.tap('修改上报费用');
  await phone.settle();
  // Set after the list was first shown, so that only its reload after the save hangs.
  const release = backend.faults.hang('/api/App/selectServiceCarCostApplyAppList');
  await phone.tap('上报');
  await phone.expectRoute('ManageCost');
  await phone.wait(1000);
  await phone.tap('修改上报费用');
  await expect(phone.field('金额')).toHaveValue('1400');
  release();
  // The message comes only after the reload has ended. By then another form is open, and finishing
  // the save must neither close it nor empty it.
  await phone.expectToast('修改成功');
  await phone.settle();
  await expect(phone.field('金额')).toHaveValue('1400');
});

test('prices that come late keep what was typed', async ({ signIn, backend }) => {
  const phone = await signIn('service');
  await phone.tap('上报加油费');
  const release = backend.faults.hang('/api/App/selectServiceOilPriceMessage');
  await phone.tap('新增');
  // Typed while the prices are still on their way; their arrival may fill in the unit price but
  // must not reset the form.
  await phone.fill('数量', '100');
  release();
  await expect(phone.field('单价')).toHaveValue('7.25');
  await expect(phone.field('数量')).toHaveValue('100');
});

import { fuelCode } from '../../../devserver/features/costs/refuellings';
import { REPORT, reportState } from '../../../devserver/features/costs/reportState';
import { ORDER } from '../../../devserver/features/tasks/state';
import { centres } from '../../../devserver/fleet/sites';
import { sign } from '../../capture/steps';
import { search } from '../../support/formSteps';
import type { Phone } from '../../support/Phone';
import { expect, test } from '../../support/test';
import { fillTimeAndCost, photograph } from './steps';

const INSERT = '/api/App/insertServiceProviderCarCostApply';
const PICTURES = '/api/App/updatePicture';
const SAME_AMOUNT = '已上报过相同金额一致费用，请问是否继续上报';

async function scanDriver(phone: Phone, time: string) {
  await phone.tap('扫码');
  await phone.control('showQrCode', fuelCode(time));
  await phone.expectRoute('AddOil');
  await phone.control('showNothing');
}

test('a refuelling whose answer was lost is questioned before it is reported again', async ({ signIn, backend }) => {
  const phone = await signIn('service');
  await phone.tap('上报加油费');
  await phone.tap('新增');
  await expect(phone.field('单价')).toHaveValue('7.25');
  await scanDriver(phone, backend.clock.time());
  await phone.fill('数量', '100');
  await phone.tap(phone.page.getByRole('radio', { name: '否', exact: true }));
  for (const key of ['annex1Id', 'annex2Id']) await photograph(phone, key, { onlyCamera: true });

  const regainSignal = backend.faults.lose(INSERT, 504);
  await phone.tap('上报');
  await expect.poll(() => backend.sent(INSERT)).toHaveLength(1);
  await phone.tap('上报');
  await phone.answerAlert(SAME_AMOUNT, '取消');
  regainSignal();
  // Nor does a corrected amount make a second one unasked.
  await phone.fill('数量', '110');
  await phone.tap('上报');
  await phone.answerAlert('上次提交可能已成功，请问是否继续上报', '取消');
  expect(backend.sent(INSERT)).toHaveLength(1);
  await phone.back();
  await phone.expectText('¥725元');
});

test('new photos whose answer was lost are found to have arrived', async ({ signIn, backend }) => {
  const phone = await signIn('service');
  await phone.tap('上报加油费');
  await phone.tap(phone.page.getByRole('tab', { name: '需修改图片' }));
  await phone.tap('修改图片');
  await phone.settle();
  backend.faults.lose(PICTURES);
  await photograph(phone, 'annex2Id');
  await phone.tap('保存');
  await phone.expectToast('操作成功');
  await phone.expectRoute('ManageCost');
  await phone.expectText('暂无数据...');
  expect(backend.sent(PICTURES)).toMatchObject([{ id: REPORT.blurred }]);
});

test('a cost whose answer was lost is reported once, and one that never arrived again', async ({ signIn, backend }) => {
  const REPORT_COST = '/api/App/insertDriverCarCostApply';
  const phone = await signIn('driver');
  const { costs } = backend.use(reportState);
  const stored = costs.length;
  await phone.open('TaskDetail', { id: ORDER.internal });
  await phone.tap('费用报销');
  await search(phone, '费用项', '路桥费');
  await fillTimeAndCost(phone, '215');
  await photograph(phone, 'annex1Id');
  const reconnect = backend.faults.drop(REPORT_COST);
  await phone.tap('费用上报');
  await phone.settle();
  expect(await phone.route()).toBe('IncidentReporting');
  reconnect();
  backend.faults.lose(REPORT_COST, 504);
  await phone.tap('费用上报');
  await phone.expectToast('操作成功');
  await phone.expectRoute('TaskDetail');
  expect(costs).toHaveLength(stored + 1);
});

for (const isReadable of [true, false]) {
  const when = isReadable ? '' : ', nor when that shows later';
  test(`a refuelling that was confirmed unseen asks for no second signature${when}`, async ({ signIn, backend }) => {
    const phone = await signIn('driver');
    await phone.open('ManageCofirm');
    await phone.tap('去确认');
    await phone.tap('去确认');
    await phone.tap('确认');
    backend.faults.lose('/api/App/updateDriverConfirm', 504);
    if (isReadable) {
      await sign(phone);
      await phone.expectToast('操作成功');
      await phone.expectRoute('ManageCofirm');
    } else {
      const regainSignal = backend.faults.drop('/api/App/selectCarCostApplyAppDriverConfirmDetail');
      await sign(phone);
      await phone.settle();
      regainSignal();
      await phone.back();
      await phone.expectText('已确认');
      await expect(phone.page.getByTestId('drawer')).toHaveCount(0);
    }
    await expect(phone.button('去确认')).toBeHidden();
  });
}

test('a station without a price is told so, and no locked row asks for it', async ({ signIn, backend }) => {
  const phone = await signIn('service');
  const { code, name } = centres.wuhan;
  backend.faults.answer('/api/App/selectServiceOilPriceMessage', {
    carCostApplyConfigName: '加油费',
    locationCode: code,
    locationName: name,
    oilPriceVos: [],
  });
  await phone.tap('上报加油费');
  await phone.tap('新增');
  await scanDriver(phone, backend.clock.time());
  await phone.tap(phone.page.getByRole('radio', { name: '否', exact: true }));
  await phone.tap('上报');
  await phone.expectText('请输入数量', '请输入金额');
  await expect(phone.page.getByRole('alert').filter({ hasText: '请输入单价' })).toHaveCount(0);
  await phone.fill('数量', '100');
  await phone.fill('金额', '725');
  await phone.tap('上报');
  await phone.answerAlert('当前分拨中心没有绑定标准油价，请联系管理员！');
});

test('a place that was typed while the position was sought stays', async ({ signIn, backend }) => {
  const phone = await signIn('service');
  await phone.tap('上报加油费');
  const release = backend.faults.hang('/v3/geocode/regeo');
  await phone.tap('新增');
  await phone.fill('发生地点', '花桥服务区');
  await phone.settle();
  release();
  await phone.settle();
  await expect(phone.field('发生地点')).toHaveValue('花桥服务区');

  const releaseAgain = backend.faults.hang('/v3/geocode/regeo');
  await phone.tap('定位');
  await phone.fill('发生地点', '花桥服务区西');
  releaseAgain();
  await phone.settle();
  await expect(phone.field('发生地点')).toHaveValue('花桥服务区西');
  await phone.tap('定位');
  await expect(phone.field('发生地点')).toHaveValue(/华徐公路/);
});

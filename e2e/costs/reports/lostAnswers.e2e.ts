/*
 * Covers answers that never arrive, arrive late or come back empty. In the first tests the backend
 * has stored a cost or a confirmation that the phone knows nothing of, and reopening the screen
 * must reveal it. The later ones withhold the station's prices or the address of the position and
 * check that the form neither asks for what cannot be entered nor overwrites what was typed.
 */
import { fuelCode } from '../../../devserver/features/costs/refuellings';
import { reportState } from '../../../devserver/features/costs/reportState';
import { ORDER } from '../../../devserver/features/tasks/state';
import { centres } from '../../../devserver/fleet/sites';
import { sign } from '../../capture/steps';
import { startNavigation, tapTile } from '../../navigation/steps';
import { expect, test } from '../../support/test';
import { fillToll, scanDriver } from './steps';

// Makes one test for each way into the form, since both ways must find the earlier report.
for (const from of ['the order', 'the navigation']) {
  test(`a cost that arrived unseen shows in the form that is opened again from ${from}, and is found`, async ({
    signIn,
    backend,
  }) => {
    const phone = await signIn('driver');
    const isNavigating = from === 'the navigation';
    if (isNavigating) await startNavigation(phone);
    else await phone.open('TaskDetail', { id: ORDER.internal });
    const openForm = () => (isNavigating ? tapTile(phone, '费用上报') : phone.tap('费用报销'));
    await openForm();
    await fillToll(phone);
    // The report is stored, but from then on the phone gets no answers, until the returned
    // function restores the connection.
    const leaveTunnel = backend.faults.loseFrom('/api/App/insertDriverCarCostApply', 'drop');
    await phone.tap('费用上报');
    await phone.settle();
    await phone.back();
    await phone.settle();
    leaveTunnel();

    await openForm();
    await phone.expectText('报销记录', '215元');
    await fillToll(phone);
    await phone.tap('费用上报');
    await phone.answerAlert('上次提交已成功，仍然提交？', '取消');
    // The cancelled second attempt adds no row. The two are the report that arrived unseen and one
    // of the same amount that the backend held before.
    expect(backend.use(reportState).costs.filter(({ cost }) => cost === 215)).toHaveLength(2);
  });
}

test('a refuelling that was confirmed unseen asks for no second signature', async ({ signIn, backend }) => {
  const phone = await signIn('driver');
  await phone.open('ManageCofirm');
  await phone.tap('去确认');
  await phone.tap('去确认');
  await phone.tap('确认');
  // The confirmation takes effect although the phone sees a 504.
  backend.faults.lose('/api/App/updateDriverConfirm', 504);
  await sign(phone);
  await phone.settle();
  await phone.back();
  await phone.expectText('已确认');
  // No signature pad may be open, as the refuelling already counts as confirmed.
  await expect(phone.page.getByTestId('drawer')).toHaveCount(0);
  await expect(phone.button('去确认')).toBeHidden();
});

test('a station without a price is told so, and no locked row asks for it', async ({ signIn, backend }) => {
  const phone = await signIn('service');
  const { code, name } = centres.wuhan;
  // The site is known but its price list is empty.
  backend.faults.answer('/api/App/selectServiceOilPriceMessage', {
    carCostApplyConfigName: '加油费',
    locationCode: code,
    locationName: name,
    oilPriceVos: [],
  });
  await phone.tap('上报加油费');
  await phone.tap('新增');
  await scanDriver(phone, fuelCode(backend.clock.time()));
  await phone.tap(phone.page.getByRole('radio', { name: '否', exact: true }));
  await phone.tap('上报');
  await phone.expectText('请输入数量', '请输入金额');
  // The unit price is not for the staff to type here, so asking for it would leave them stuck. The
  // missing price is reported by an alert once the other fields are filled.
  await expect(phone.page.getByRole('alert').filter({ hasText: '请输入单价' })).toHaveCount(0);
  await phone.fill('数量', '100');
  await phone.fill('金额', '725');
  await phone.tap('上报');
  await phone.answerAlert('当前分拨中心没有绑定标准油价，请联系管理员！');
});

test('a place that was typed while the position was sought stays', async ({ signIn, backend }) => {
  const phone = await signIn('service');
  await phone.tap('上报加油费');
  // Holds back the address lookup that starts as the form opens, so that typing comes first.
  const release = backend.faults.hang('/v3/geocode/regeo');
  await phone.tap('新增');
  await phone.fill('发生地点', '花桥服务区');
  await phone.settle();
  release();
  await phone.settle();
  await expect(phone.field('发生地点')).toHaveValue('花桥服务区');

  const releaseAgain = backend.faults.hang('/v3/geocode/regeo');
  // Even a lookup that was asked for by hand gives way to what is typed while it runs.
  await phone.tap('定位');
  await phone.fill('发生地点', '花桥服务区西');
  releaseAgain();
  await phone.settle();
  await expect(phone.field('发生地点')).toHaveValue('花桥服务区西');
  // Nothing is typed during this one, so its address does replace the text.
  await phone.tap('定位');
  await expect(phone.field('发生地点')).toHaveValue(/华徐公路/);
});

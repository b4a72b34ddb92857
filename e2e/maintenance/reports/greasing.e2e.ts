/*
 * Follows greasing reports from pricing to submission. The price depends on the vehicle and the
 * servicer, and a report without one cannot be sent. The tests cover new, drafted and rejected
 * reports, comparing the price on screen with the body sent and the state on the card.
 */
import { REPORT, reportState } from '../../../devserver/features/maintenance/reportState';
import { choose, search } from '../../support/formSteps';
import { expect, test } from '../../support/test';
import { card, cardButton, REPORTS, uploaded } from './steps';

const PRICE = `${REPORTS}/selectButterCarAndCost`;
const INSERT = `${REPORTS}/insertButterReport`;

test('a vehicle without a price is refused; another is priced, photographed and submitted', async ({ signIn }) => {
  const phone = await signIn('service');
  await phone.tap('打黄油');
  await phone.tap('新建');
  await search(phone, '车牌号', '皖KM6638');
  await phone.answerAlert('该车辆未配置打黄油价格');
  // The dashes mean that there is no price, which is not the same as a cost of 0.
  await phone.expectText('总计费用:--');
  await search(phone, '车牌号', '沪K8216挂');
  await phone.expectSent(PRICE, { carTrailerId: '沪K8216挂', servicerId: 71 });
  await phone.expectText('总计费用:45.50元');
  await choose(phone, '维修站', '嘉定维修站');
  await phone.tap('提报');
  await phone.expectText('照片不能为空');
  await phone.pick('添加照片');
  // The photo must be uploaded before 提报, since the body refers to it by its id.
  await uploaded(phone, 'annexList');
  await phone.tap('提报');
  await phone.expectRoute('BeatButter');
  await phone.expectSent(INSERT, {
    afterPhotos: [{ after_photo: expect.any(String) }],
    cost: 45.5,
    servicerId: 71,
    servicerZoneId: '712',
    servicerSiteName: '嘉定维修站',
    carTrailerId: '沪K8216挂',
    servicerName: '青浦顺达汽车服务站',
    maintainReportRemark: '',
  });
  await expect(card(phone, 35)).toContainText('沪K8216挂');

  await phone.tap(cardButton(phone, REPORT.greasingDraft, '查看详情'));
  // The draft shows the cost stored with it, not the 45.50 just looked up for the new report.
  await phone.expectText('总计费用:60.00元');
});

test('a rejected report without a cost is priced on "提报", and a draft is submitted from its card', async ({
  signIn,
  backend,
}) => {
  // Removes the stored costs, so that a cost sent later cannot come from the report itself.
  for (const report of backend.use(reportState).reports) report.cost = null;
  const phone = await signIn('service');
  await phone.open('BeatButter');
  await phone.tap(cardButton(phone, REPORT.greasingDraft, '提报'));
  await phone.answerAlert('确定要提报吗？');
  await expect(card(phone, REPORT.greasingDraft)).toContainText('待审核');
  await phone.expectRoute('BeatButter');

  await phone.tap(phone.page.getByRole('tab', { name: '驳回' }));
  await phone.tap(cardButton(phone, REPORT.greasingRejected, '查看详情'));
  await phone.settle();
  // Set only after the detail screen has settled, so the 55 in the body must stem from a lookup
  // made by 提报.
  backend.faults.answer(PRICE, [{ cost: 55 }]);
  await phone.tap('提报');
  await phone.expectSent(INSERT, expect.objectContaining({ id: REPORT.greasingRejected, rejectBy: '周敏', cost: 55 }));
});

test("a stored report's price does not pass to another vehicle", async ({ signIn, backend }) => {
  const phone = await signIn('service');
  await phone.open('BeatButter');
  await phone.tap(cardButton(phone, REPORT.greasingDraft, '查看详情'));
  await phone.expectText('总计费用:60.00元');
  await search(phone, '车牌号', '皖KM6638');
  await phone.answerAlert('该车辆未配置打黄油价格');
  await phone.expectText('总计费用:--');
  await phone.tap('提报');
  await phone.answerAlert('该车辆未配置打黄油价格');
  // Had the 60.00 of the first vehicle been kept, the report would have gone out at a price that
  // does not belong to this one.
  expect(backend.sent(INSERT)).toEqual([]);
});

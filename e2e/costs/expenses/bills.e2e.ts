/*
 * Follows the filter of the service bills through month, audit state, date range and operator, and
 * checks the queries that result. A second test opens the partner's page with a good log-in, an
 * unreadable one and a refused one. Within the first test the choices add up, so each expectation
 * depends on the steps before it.
 */
import { choose } from '../../support/formSteps';
import { expect, test } from '../../support/test';

test('service staff change the month, the audit state, the range and the operator', async ({ signIn }) => {
  const phone = await signIn('service');
  // Dates are given as month and day and widened to whole days: 05-20 to 05-28 runs from 00:00:00
  // on the 20th to 23:59:59 on the 28th. The total and the first page must use the same filter.
  const expectAsked = async (start: string, end: string, state: string, userId = '') => {
    const filter = {
      startHappenTime: `2026-${start} 00:00:00`,
      endHappenTime: `2026-${end} 23:59:59`,
      auditStatus: `AUDITSTATUS_${state}`,
      userId,
    };
    await phone.settle();
    await phone.expectSent('/api/carCostBill/selectBillTotal', filter);
    await phone.expectSent('/api/carCostBill/selectPage', { ...filter, servicerId: '301', page: '1', pageSize: '10' });
  };
  await phone.open('ServiceBill');
  await expectAsked('06-01', '06-15', 'ALREADY');
  await phone.wait(1100);
  await phone.page.getByText('发生地点').last().scrollIntoViewIfNeeded();
  await phone.settle();
  await phone.expectSent('/api/carCostBill/selectPage', expect.objectContaining({ page: '2', servicerId: '301' }));
  await phone.tap('2026年5月');
  await expectAsked('05-01', '05-31', 'ALREADY');
  await phone.tap('待审核');
  await expectAsked('05-01', '05-31', 'WAIT');

  await phone.tap('筛选');
  // The fields are found by the date they show, so each choice needs the result of the one before.
  // From the 20th to the 10th is refused, and the end is then found under the 10th.
  await choose(phone, '2026年05月01日', '20日');
  await choose(phone, '2026年05月31日', '10日');
  await phone.tap('确定');
  await phone.expectToast('起始日期不能晚于结束日期');
  await choose(phone, '2026年05月10日', '28日');
  await choose(phone, '操作人员', '孙丽华');
  await phone.screenshot('bill-filter');
  await phone.tap('确定');
  await expectAsked('05-20', '05-28', 'WAIT', '2002');
  await phone.expectText('待审核账单', '2026.05.20-2026.05.28');
  await phone.screenshot('bill-short');

  await phone.tap('筛选');
  // Cancelling drops the 21st: the refresh still asks from the 20th.
  await choose(phone, '2026年05月20日', '21日');
  await phone.tap('取消');
  await phone.control('pullToRefresh');
  await expectAsked('05-20', '05-28', 'WAIT', '2002');
  await phone.tap('已审核');
  // Changing the audit state returns the range to the whole month but keeps the operator.
  await expectAsked('05-01', '05-31', 'ALREADY', '2002');
});

test("the partner's page opens only on a readable log-in", async ({ signIn, backend }) => {
  const LOGIN = '/api/App/selectZhaoYouLogin';
  const phone = await signIn('driver');
  const reopen = async () => {
    await phone.tap('返回');
    await phone.settle();
    await phone.open('Pemo');
  };
  await phone.open('Pemo');
  await expect(phone.page.frameLocator('iframe[title="苇塘加油"]').getByText('附近油站')).toBeVisible();

  const restore = backend.faults.answer(LOGIN, '<html>');
  await reopen();
  await phone.answerAlert('苇塘加油登录错误，请重试或联系管理员');
  restore();
  // The good answer is put back first, then the refusal is set for the next opening.
  backend.faults.refuse(LOGIN, '账号未开通', -1);
  await reopen();
  await phone.expectText('温馨提示', '当前账号未开通，请联系车队长处理');
});

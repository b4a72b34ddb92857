/*
 * Follows a driver through the pay list, the change of salary card and the monthly details while
 * calls are refused or lost. Faults are switched on per endpoint, and the recorded requests show
 * what left the phone and how often.
 */
import { chooseIn, firstButton } from '../support/formSteps';
import { expect, test } from '../support/test';

const CHANGE = '/api/driverSalary/updateBankCard';

test('a failed payment gets another card', async ({ signIn, backend }) => {
  const phone = await signIn('driver');
  await phone.open('Wage');
  await phone.expectText('发放失败', '收款账户已销户');
  await phone.tap('更换工资卡');
  await phone.fill('请输入卡号', '6222021001000054321');
  await phone.tap('确定');
  await expect(phone.page.getByRole('alert').filter({ hasText: '请选择开户行' })).toBeVisible();
  await chooseIn(phone, 'reBankName', '招商银行');
  await phone.tap('确定');
  await phone.expectText('银行卡号输入错误');
  await phone.screenshot('records-states/changeCard');
  // Both attempts so far, without a bank and with a card number that the form rejects, were
  // stopped on the phone.
  expect(backend.sent(CHANGE)).toEqual([]);

  // refuse returns the function that lifts the refusal. The second press after it sends what was
  // typed before, so the form has to keep its entries when the bank turns it down.
  const accept = backend.faults.refuse(CHANGE, '银行系统维护中');
  await phone.fill('请输入卡号', '6225880100005432');
  await phone.tap('确定');
  await phone.expectToast('银行系统维护中');
  accept();
  await phone.tap('确定');
  await phone.expectToast('工资卡更换成功');
  await phone.expectSent(CHANGE, {
    reBankName: 'CMB',
    reBankAccount: '6225880100005432',
    reBankerName: '张建国',
    month: '4',
    year: '2026',
  });
  await phone.expectText('未发放', '6225880100005432');
  await expect(phone.button('更换工资卡')).toBeHidden();
});

test("a month that fails to load shows no other month's pay", async ({ signIn, backend }) => {
  const phone = await signIn('driver');
  await phone.open('Wage');
  await phone.tap(firstButton(phone, '查看工资明细'));
  await phone.expectText(/^2026年5月$/, /^9860.5$/, '公里提成', '-775.5');
  await expect(phone.text('病假工资')).toBeHidden();

  await phone.back();
  // Set after month 1 has loaded, so that the earlier month's lines are there to be shown by
  // mistake when month 2 fails.
  backend.faults.refuse('/api/driverSalary/selectSalaryDetail');
  await phone.open('WageDetail', { id: 2 });
  await phone.settle();
  await expect(phone.text('公里提成')).toBeHidden();
});

test('the pay list does not ask on and on while its call fails', async ({ signIn, backend }) => {
  const phone = await signIn('driver');
  const SELECT = '/api/driverSalary/selectSalary';
  backend.faults.lose(SELECT);
  // The recorded requests add up over both visits: one after the first, two after the second. The
  // five waits of a second give a repeating call time to show itself, which a single check right
  // after the error would miss.
  for (const visit of [1, 2]) {
    await phone.open('Wage');
    await phone.expectText('重新加载');
    for (let second = 0; second < 5; second++) await phone.wait(1000);
    expect(backend.sent(SELECT)).toHaveLength(visit);
    await phone.back();
  }
});

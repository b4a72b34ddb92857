import { canChangeCard, cardNumberError, compositionRows, hasNewCard, payNoticeText, payStatusText } from './rules';

test.each([
  [50101, '未发放', false],
  [50102, '发放失败', true],
  [50103, '发放成功', false],
  [50104, '未发放', true],
  [undefined, '未发放', false],
])('pay status %s reads %s', (key, text, changeable) => {
  const month = { id: 1, payStatus: key ? { key, name: '', value: '' } : null };
  expect([payStatusText(month), canChangeCard(month)]).toEqual([text, changeable]);
});

test.each([
  ['招商银行', 16, true],
  ['招商银行', 19, false],
  ['工商银行', 19, true],
  ['工商银行', 16, false],
  [undefined, 5, true],
])('%s takes %d digits: %s', (bank, length, passes) => {
  expect(cardNumberError('6'.repeat(length), bank)).toBe(passes ? undefined : '银行卡号输入错误');
});

test('the number 0 is left out, a written zero is not', () => {
  expect(payNoticeText({ id: 1, actSalary: 0 })).toBe('');
  expect(compositionRows({ personalIncomeTax: -12, baseSalary: '0.00', dietSubsidy: 0, safeReward: '' })).toEqual([
    { title: '基本工资', num: '0.00' },
    { title: '个税', num: -12 },
  ]);
});

test.each([
  ['old', 'new', 5, true],
  ['old', 'old', 5, false],
  ['old', 'new', 4, false],
  // The same card named anew may bring another payment, so it must go out.
  ['new', 'new', 5, false],
])('from card %s to card %s in month %d: the change to "new" has arrived is %s', (before, now, month, arrived) => {
  const change = { year: 2026, month: 5, reBankName: 'CMB', reBankAccount: 'new', reBankerName: '' };
  expect(hasNewCard({ bankAccount: before }, [{ id: 1, year: 2026, month, bankAccount: now }], change)).toBe(arrived);
});

/*
 * Pins down the pay rules with small tables of status keys, card lengths and amounts.
 */
import { canChangeCard, cardNumberError, compositionRows, payNoticeText, payStatusText } from './rules';

// The undefined key becomes a null `payStatus`. 50104 reads as unpaid like 50101, yet it allows a
// change of card.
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

// Without a bank no length can be expected, so even 5 digits pass.
test.each([
  ['招商银行', 16, true],
  ['招商银行', 19, false],
  ['工商银行', 19, true],
  ['工商银行', 16, false],
  [undefined, 5, true],
])('%s takes %d digits: %s', (bank, length, passes) => {
  expect(cardNumberError('6'.repeat(length), bank)).toBe(passes ? undefined : '银行卡号输入错误');
});

// The tax is given first but comes out second, because the rows follow the order of `PAY_ITEMS`.
test('the number 0 is left out, a written zero is not', () => {
  expect(payNoticeText({ id: 1, actSalary: 0 })).toBe('');
  expect(compositionRows({ personalIncomeTax: -12, baseSalary: '0.00', dietSubsidy: 0, safeReward: '' })).toEqual([
    { title: '基本工资', num: '0.00' },
    { title: '个税', num: -12 },
  ]);
});

/*
 * Pins the figure checks, the sums between price, quantity and amount, and the order in which a
 * form is refused. The clock is handed in as a fixed 10:00:00, so the age of each code is exact
 * and no test waits. The row 0.5 × 2.01 = 1.005 expects 1.01, a half cent rounded up, which plain
 * floating-point rounding would turn into 1.00.
 */
import { CODE_EXPIRED, derivedFigure, figureError, litresError, refusalOf, SCAN_FIRST } from './rules';

test('figures are money amounts above zero, and litres stop at 1500', () => {
  for (const zero of ['0', '0.0', '0.00']) expect(figureError('单价', zero)).toBe('单价必须大于0');
  for (const odd of ['05', '12.345', '1.']) expect(figureError('单价', odd)).toBe('请输入数字，小数点最多后两位');
  expect([figureError('单价', '0.5'), litresError('1500')]).toEqual([undefined, undefined]);
  expect(litresError('1500.01')).toBeDefined();
});

test.each([
  ['number', { number: '3', unitPrice: '7.85' }, { cost: '23.55' }],
  ['unitPrice', { number: '0.5', unitPrice: '2.01' }, { cost: '1.01' }],
  ['cost', { cost: '100', unitPrice: '3' }, { number: '33.33' }],
  ['cost', { cost: '100', unitPrice: '0' }, {}],
  ['number', { number: '3.', unitPrice: '7.85' }, {}],
  ['number', { number: '3', unitPrice: '' }, {}],
] as const)('typing the %s of %j gives %j', (typed, figures, derived) => {
  expect(derivedFigure(typed, figures)).toEqual(derived);
});

const scanned = (time: string) => ({ scanData: { confirmerCode: 'driver01', time } });

test.each([
  ['a code of 5:59', scanned('2026-06-15 09:54:01'), undefined],
  ['a code of 6:00', scanned('2026-06-15 09:54:00'), CODE_EXPIRED],
  ['a code from the future', scanned('2026-06-15 11:00:00'), undefined],
  ['a code whose time is unreadable', scanned('soon'), CODE_EXPIRED],
  ['no code', {}, SCAN_FIRST],
  ['no code for a stored report', { report: { id: 7 } }, undefined],
  ['no code for a late entry', { isScanMode: false }, undefined],
])('%s', (_, facts, refusal) => {
  // The item has a label and the price row is absent, so the last check of refusalOf passes and
  // only the scan can cause a refusal.
  const values = { carCostApplyConfigName: { key: 1, label: '加油费' } };
  const usual = { report: {}, isScanMode: true, spareCarId: '' };
  expect(refusalOf(values, { ...usual, ...facts }, '2026-06-15 10:00:00')).toBe(refusal);
});

/*
 * Removes a row at either end and one without a hint; the two-digit position shows that the whole
 * number is read.
 */
import { withoutRow } from './hints';

test.each([
  [0, { addDateHint1: 'c', addDateHint10: 'l' }],
  [1, { addDateHint0: 'a', addDateHint1: 'c', addDateHint10: 'l' }],
  [11, { addDateHint0: 'a', addDateHint2: 'c' }],
])('hints stay with their days when row %i goes', (removed, expected) => {
  expect(withoutRow({ addDateHint0: 'a', addDateHint2: 'c', addDateHint11: 'l' }, removed)).toEqual(expected);
});

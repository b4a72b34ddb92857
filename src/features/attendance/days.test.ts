/*
 * Checks that two lists of days count as equal whatever their order, time of day or joined form,
 * while a missing day or null does not match.
 */
import { isSameDays } from './days';

const SENT = ['2026-06-03 00:00:00', '2026-06-01 00:00:00'];

test.each<[unknown, boolean]>([
  [['2026-06-01 00:00:00', '2026-06-03 00:00:00'], true],
  [['2026-06-03', '2026-06-01'], true],
  ['2026-06-03 00:00:00,2026-06-01 00:00:00', true],
  [['2026-06-03 00:00:00'], false],
  [null, false],
])('the days of a record that reads %j are those applied for: %s', (stored, expected) =>
  expect(isSameDays(stored, SENT)).toBe(expected),
);

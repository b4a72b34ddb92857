/*
 * Runs pairs of days through the count, then the line and verdict drawn from it: the time of day
 * is ignored, both ends count, and a period may reach into the next month, even across a year's
 * end, but not beyond.
 */
import { calculateTotalDays, isValidPeriod, periodLine } from './rules';

test.each([
  ['2024-05-10 18:00', '2024-05-10 09:00', '共计 1 天', true],
  ['2024-05-10 23:00', '2024-05-11 01:00', '共计 2 天', true],
  ['2023-01-31', '2023-02-28', '共计 29 天', true],
  ['2024-12-20', '2025-01-05', '共计 17 天', true],
  ['2024-05-10', '2024-07-01', '只能申请当月或者下个月之间的时间', false],
  ['2024-05-10', '2025-05-10', '只能申请当月或者下个月之间的时间', false],
  ['2024-05-10', '2024-05-09', '结束时间不能小于开始时间', false],
])('from %s to %s: %s', (start, end, line, isValid) => {
  const period = calculateTotalDays(start, end);
  expect([periodLine(period), isValidPeriod(period)]).toEqual([line, isValid]);
});

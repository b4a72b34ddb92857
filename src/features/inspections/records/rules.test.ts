/*
 * Checks that a heading stands where the day changes, with the year left out, so 15 June of two
 * years forms one run.
 */
import { withDayHeadings } from './rules';

test('a day heading starts each run of one month and day', () => {
  const times = ['2026-06-15 09:00:00', '2025-06-15 08:00:00', '2025-06-14 08:00:00'];
  const rows = withDayHeadings(times.map((createTime, checkId) => ({ checkId, createTime })));
  expect(rows.map(({ dayHeading }) => dayHeading)).toEqual(['06月15日', null, '06月14日']);
});

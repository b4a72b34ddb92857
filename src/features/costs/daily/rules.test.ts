/*
 * Pins the period check, the filter's month arithmetic and the summing of amounts; the current
 * time is passed in, so results don't depend on the day of the run.
 */
import dayjs from 'dayjs';
import { checkPeriod, listFilter, totalOf } from './rules';

// On 31 March 2026 a start may go back to 2025-03-31 00:00; one day later the limit is 2026-01-01.
test.each([
  ['2026-06-15 18:00', ['2026-06-15 08:00'], '请选择结束时间'],
  ['2026-06-15 18:00', ['2026-06-15 19:00', '2026-06-15 20:00'], '开始时间不可晚于当前时间'],
  ['2026-06-15 18:00', ['2026-06-15 08:00', '2026-06-15 19:00'], '结束时间不可晚于当前时间'],
  ['2026-06-15 18:00', ['2026-06-15 08:00', '2026-06-15 07:00'], '结束时间不可早于开始时间'],
  ['2026-06-15 18:00', ['2026-01-01 00:00', '2026-01-01 00:00'], undefined],
  ['2026-04-01 08:00', ['2025-12-31 08:00', '2026-01-01 08:00'], '不允许选择去年的时间'],
  ['2026-03-31 08:00', ['2025-12-31 08:00', '2026-01-01 08:00'], undefined],
  ['2026-03-31 08:00', ['2025-03-30 08:00', '2025-03-30 09:00'], '不允许选择去年的时间'],
])('at %s the period %j gives %s', (now, period, message) => expect(checkPeriod(period, dayjs(now))).toBe(message));

// Six months before 31 August would be 31 February, which dayjs clamps to the 29th.
test.each([
  [{ startCreateTime: [6] }, { startCreateTime: '2024-02-29 00:00:00' }],
  [{ costItemList: ['A'] }, { costItemList: ['A'] }],
])('the filter %j on the last of August', (choice, sent) =>
  expect(listFilter(choice, dayjs('2024-08-31 15:00'))).toStrictEqual(sent),
);

test('the total is exact, and passes over what is not a number yet', () => {
  expect(totalOf(['0.10', '0.2', '1,', ''])).toBe(0.3);
});

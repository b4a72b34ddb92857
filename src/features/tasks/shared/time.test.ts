/*
 * Checks the time helpers against a fixed clock, which is passed in so that no case depends on
 * when the tests run.
 */
import { calculateTimeDifference, formatToYMDHM, isOnHour, isWithinTimeRange } from './time';

/**
 * Months count from 0, so this is 5 March 2024, 06:00 local time.
 */
const now = new Date(2024, 2, 5, 6).getTime();

// In the second row '600' gives an arrival at 06:10, which is 1 day, 1 hour, 10 minutes and 20
// seconds after the plan; the spare seconds are dropped.
test.each([
  [3600, '2024/03/05 08:30', true, '1小时30分'],
  ['600', '2024-03-04 04:59:40', false, '1天1小时10分'],
  [59, now, false, '0分'],
  [0, '2024-03-01', true, '0分'],
  [60, '2024-03-01T08:30', true, '0分'],
  ['soon', '2024-03-01', true, '0分'],
])('%s seconds to go against a plan of %s', (seconds, plan, sign, data) => {
  expect(calculateTimeDifference(seconds, plan, now)).toEqual({ sign, data });
});

test('bounds are included', () => {
  expect([90_000, 90_001].map((age) => isWithinTimeRange(now - age, 90, now))).toEqual([true, false]);
  // These moments are 06:10:59 and 06:11:00, the two sides of the limit.
  expect([659_000, 660_000].map((past) => isOnHour(now + past))).toEqual([true, false]);
});

test('only a full time text loses its seconds', () => {
  expect(['2024-03-05 08:30:15', '2024-03-05', null].map(formatToYMDHM)).toEqual([
    '2024-03-05 08:30',
    '2024-03-05',
    '',
  ]);
});

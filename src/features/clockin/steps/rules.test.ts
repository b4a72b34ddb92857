/*
 * Checks when the arrival steps trade states, and when a recorded clock-in counts as that of a
 * given press.
 */
import type { TaskStep } from '@/core/enums';
import { isClockedAt } from '../drawer/timeOfDay';
import { arrivalStates } from './rules';

const DUE: TaskStep[] = ['NOT_FINISHED', 'NOT_STARTED'];

// Only the first row trades the states. The others fail one condition each: the stop is on the
// way, no time is recorded, or the list has a single entry, whose missing second state reads as
// 'NOT_STARTED'.
test.each<[TaskStep[], string | null, boolean, TaskStep[]]>([
  [DUE, '10:00', false, ['NOT_STARTED', 'NOT_FINISHED']],
  [DUE, '10:00', true, DUE],
  [DUE, null, false, DUE],
  [['NOT_FINISHED'], '10:00', false, DUE],
])('arrival states %j, recorded at %s, on the way: %s', (arriveStepStatus, appArriveTimeStr, onTheWay, expected) => {
  const [clockIn, carCheck] = expected;
  expect(arrivalStates({ arriveStepStatus, appArriveTimeStr }, onTheWay)).toEqual({ clockIn, carCheck });
});

// A record without seconds matches a press within that minute; the next minute and an empty record
// do not.
test.each([
  ['2026-06-15 10:00:23', true],
  ['2026-06-15 10:00', true],
  ['2026-06-15 10:01', false],
  ['', false],
])('a clock-in recorded at "%s" is that of the press: %s', (recorded, expected) =>
  expect(isClockedAt(recorded, '2026-06-15 10:00:23')).toBe(expected),
);

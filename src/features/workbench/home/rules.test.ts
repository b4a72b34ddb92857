/*
 * Checks the two workbench rules against tables of cases, without rendering or network.
 */
import dayjs from 'dayjs';
import { type Audience, countersOf, isPayNoticeDue } from './rules';

// The comparison covers order as well. In the last row the greasing permission comes first, yet
// its counter comes last, and the driver's cost permission adds nothing for a service user.
test.each<[Audience, string[], string[]]>([
  ['internalDriver', [], ['taskTab', 'deviceRepairs']],
  ['internalDriver', ['/app/costConfirm', '/app/maintenance'], ['fuelConfirm', 'taskTab', 'deviceRepairs']],
  ['externalDriver', ['/app/costConfirm'], []],
  ['service', ['/app/beatButter', '/app/MaintenanceTask', '/app/costConfirm'], ['upkeepTasks', 'rejectedGreasing']],
])('the counters of %s with %j', (audience, permissions, counters) => {
  expect(countersOf(audience, permissions)).toEqual(counters);
});

// The present moment is passed in as a fixed value, so the results do not depend on the day of the
// run.
test.each([
  ['never raised', '2026-06-10 09:00:00', 9800, null, true],
  ['last raised on the day of the import', '2026-06-10 09:00:00', 9800, '2026-06-10', true],
  ['raised on a later day', '2026-06-10 09:00:00', 9800, '2026-06-11', false],
  ['the import lies ahead', '2026-06-16 09:00:00', 9800, '2026-06-11', false],
  ['no pay', '2026-06-10 09:00:00', 0, null, false],
  ['no import time', null, 9800, null, false],
])('the pay notice: %s', (_, importTime, actSalary, lastRaised, due) => {
  expect(isPayNoticeDue({ id: 1, importTime, actSalary }, lastRaised, dayjs('2026-06-15 10:00:00'))).toBe(due);
});

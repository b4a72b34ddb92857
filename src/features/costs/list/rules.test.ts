/*
 * Covers who may still change a record, with the two-day limit tested one second to either side of
 * the point where it tips over, and a rejection without a time.
 */
import { mayChange } from './rules';

test.each([
  ['AUDITSTATUS_WAIT', null, false, true],
  ['AUDITSTATUS_ALREADY', '2026-06-15 09:00:00', true, false],
  ['AUDITSTATUS_LOSE', '2026-06-15 09:00:00', false, false],
  ['AUDITSTATUS_LOSE', '2026-06-13 09:59:01', true, true],
  ['AUDITSTATUS_LOSE', '2026-06-13 09:59:00', true, false],
  ['AUDITSTATUS_LOSE', null, true, false],
])('%s at %s, supplementary %s: may be changed %s', (name, auditTime, isSupplement, expected) => {
  const record = { auditStatus: { key: 0, name, value: '' }, auditTime };
  expect(mayChange(record, isSupplement, '2026-06-15 10:00:00')).toBe(expected);
});

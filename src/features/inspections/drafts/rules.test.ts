/*
 * Checks that `hasTaken` holds only once an own inspection is as late as the newest draft.
 */
import { hasTaken } from './rules';

const at = (createTime: string, checkId = 1) => ({ checkId, createTime: `2026-06-15 ${createTime}` });

test.each([
  ['08:30', false],
  ['09:30', false],
  ['10:00', true],
])('drafts of 09:00 and 10:00, and an own inspection of %s: taken is %s', (time, taken) => {
  // The inspection of 07:00 is older than both drafts, so the result hangs on `time` alone.
  const drafts = [at('09:00'), at('10:00')];
  expect(hasTaken(drafts, [at('07:00'), at(time)])).toBe(taken);
});

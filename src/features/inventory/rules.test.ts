/*
 * Pins down when a task counts as gone from a reread page, and when a sent inventory counts as
 * arrived.
 */
import { isGone, isTaken } from './rules';
import type { InventoryTask } from './types';

/**
 * Builds the smallest task the rules need; by default it is open and has no photos.
 */
const task = (id: number, statusKey = 46201, annexList: string[] = []): InventoryTask => ({
  id,
  annexList,
  status: { key: statusKey, name: '', value: '' },
});

// Each row gives the ids on the reread page, the reported total and the expected answer for task
// 2.
test.each<[string, number[], number, boolean]>([
  ['is missing before its successors', [1, 3, 4], 9, true],
  ['is still there', [1, 2, 3], 3, false],
  ['may have been pushed to the next page', [8, 9, 1], 9, false],
  ['was the last of those that are left', [1], 1, true],
])('task 2 of four %s', (_, ids, total, gone) => {
  const before = [1, 2, 3, 4].map((id) => task(id));
  expect(isGone({ rows: ids.map((id) => task(id)), total }, before, 2)).toBe(gone);
});

test('an inventory has arrived when the task was open and now holds its photos', () => {
  const taken = task(1, 46203, ['a', 'b']);
  expect(isTaken(taken, task(1), ['a', 'b'])).toBe(true);
  expect(isTaken(taken, task(1), ['a', 'c'])).toBe(false);
  // An unchanged status 46204 does not count, even with matching photos, nor does a task that was
  // inventoried before.
  expect(isTaken(task(1, 46204, ['a']), task(1, 46204, ['a']), ['a'])).toBe(false);
  expect(isTaken(taken, taken, ['a', 'b'])).toBe(false);
});

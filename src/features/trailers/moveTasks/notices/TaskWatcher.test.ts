/*
 * Drives TaskWatcher by hand, one cycle at a time, against a mocked API and a fake clock. A helper
 * sets the detail the server will answer with, runs a cycle and gives back the notice last drawn.
 * The watchers share one remembered task at module level, so the clock matters between tests as
 * well as within them.
 */
import { selectMoveTrailerTaskPage, selectTaskDetail } from '../api';
import { STATUS } from '../rules';
import type { MoveTrailerTaskRecord } from '../types';
import { type Notice, TaskWatcher, type WatchOptions } from './TaskWatcher';

jest.mock('../api');

const TASK = { taskId: 7, version: 1, route: 'A->B', status: { key: STATUS.EXECUTING } };
const CANCELLED = { status: { key: STATUS.CANCELLED } };

/**
 * The merge is shallow: a `status` in the changes replaces that of TASK, while fields left out
 * keep version 1, route A->B and the executing status.
 */
const serve = (changes: MoveTrailerTaskRecord) =>
  jest.mocked(selectTaskDetail).mockResolvedValue({ code: 1, data: { ...TASK, ...changes } });

function watch(options: WatchOptions) {
  let notice: Notice | undefined;
  // The options sit in a plain `{ current }` object, the shape in which the hook passes its latest
  // options.
  const watcher = new TaskWatcher({ current: options }, (next) => {
    notice = next;
  });
  async function noticeAfter(changes: MoveTrailerTaskRecord) {
    serve(changes);
    await watcher.cycle();
    return notice;
  }
  return { watcher, noticeAfter };
}

beforeEach(() => {
  // The jump of an hour puts a task remembered by an earlier test beyond the two-minute memory.
  jest.useFakeTimers({ now: Date.now() + 3_600_000 });
  jest.clearAllMocks();
  // Row 3 has no status, so a search has to pass over it to reach task 7.
  jest.mocked(selectMoveTrailerTaskPage).mockResolvedValue({ code: 1, data: { rows: [{ taskId: 3 }, TASK] } });
});

test('a change needs both a higher version and another card, and its notice stops the cycles', async () => {
  const onAdjustAck = jest.fn();
  const { watcher, noticeAfter } = watch({ taskId: 7, initialTask: TASK, onAdjustAck });
  expect(await noticeAfter({ version: 2 })).toBeUndefined();
  // The cycle before raised the held version to 2 although the card was the same, so another card
  // at version 2 is not newer.
  expect(await noticeAfter({ version: 2, route: 'A->C' })).toBeUndefined();
  expect(await noticeAfter({ version: 3, route: 'A->C' })).toMatchObject({ changes: [{ from: 'B', to: 'C' }] });
  // The open notice ends the cycle before any request, so the cancellation is not read yet.
  expect(await noticeAfter(CANCELLED)).toMatchObject({ kind: 'adjust' });
  watcher.acknowledge();
  expect(onAdjustAck).toHaveBeenCalledWith(expect.objectContaining({ version: 3 }));
});

test('after the screen was covered a change is handed over silently, but a cancellation is told', async () => {
  const onRealign = jest.fn();
  const { watcher, noticeAfter } = watch({ taskId: 7, initialTask: TASK, onRealign });
  watcher.blur();
  // The answer arrives while the watcher is blurred and is dropped, not kept for later.
  expect(await noticeAfter(CANCELLED)).toBeUndefined();
  watcher.focus();
  expect(await noticeAfter({ version: 2, route: 'A->C' })).toBeUndefined();
  expect(onRealign).toHaveBeenCalledWith(expect.objectContaining({ route: 'A->C' }));
  watcher.blur();
  watcher.focus();
  expect(await noticeAfter(CANCELLED)).toEqual({ kind: 'cancel' });
});

test.each([
  [119_000, { kind: 'cancel' }],
  [120_000, undefined],
])('the list looks up the task opened %i ms ago without searching', async (age, notice) => {
  watch({ taskId: 7 });
  jest.advanceTimersByTime(age);
  // The second watcher knows no task of its own; it learns of task 7 from the first one's memory,
  // which ends at exactly 120 000 ms.
  expect(await watch({ hasExecuting: false }).noticeAfter(CANCELLED)).toEqual(notice);
  expect(selectMoveTrailerTaskPage).not.toHaveBeenCalled();
});

test('the list follows its first executing task until that leaves execution', async () => {
  const { noticeAfter } = watch({});
  await noticeAfter({});
  expect(selectTaskDetail).toHaveBeenLastCalledWith(7, { silentError: true });
  // The route changed under a higher version too, but a task that has left execution is let go
  // before versions are compared.
  expect(await noticeAfter({ version: 2, route: 'A->C', status: { key: STATUS.WAITING } })).toBeUndefined();
  expect(selectMoveTrailerTaskPage).toHaveBeenCalledTimes(1);
  await noticeAfter({});
  expect(selectMoveTrailerTaskPage).toHaveBeenCalledTimes(2);
});

/*
 * Drives `withTimeLimit` with fake timers and hand-sent app states, to show that time in the
 * background costs the work none of its limit.
 */
import { AppState, type AppStateStatus } from 'react-native';
import { TimeLimitError, withTimeLimit } from './timeLimit';

jest.useFakeTimers();

function moveApp(state: AppStateStatus) {
  for (const [, listener] of jest.mocked(AppState.addEventListener).mock.calls) listener(state);
}

test('time in the background does not count, and the clock starts anew on the return', async () => {
  const failed = jest.fn();
  withTimeLimit(30_000, () => new Promise(() => {})).catch(failed);
  await jest.advanceTimersByTimeAsync(10_000);
  moveApp('background');
  await jest.advanceTimersByTimeAsync(120_000);
  moveApp('active');
  // With the 10 s from before, this makes 39 s in the foreground, yet the 30 s count only from the
  // return.
  await jest.advanceTimersByTimeAsync(29_000);
  expect(failed).not.toHaveBeenCalled();
  await jest.advanceTimersByTimeAsync(1000);
  expect(failed).toHaveBeenCalledWith(expect.any(TimeLimitError));
});

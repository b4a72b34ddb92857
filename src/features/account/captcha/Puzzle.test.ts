/*
 * Runs a `Puzzle` against a made-up service and fake timers, so that the debounce and the time a
 * message stays up pass at once. Each test fixes one verdict for its checks and follows the slides
 * from there.
 */
import type { Answer } from '@/core/http/envelope';
import { Puzzle } from './Puzzle';

async function loadedPuzzle(verdict: Answer<{ status: boolean }>) {
  jest.useFakeTimers();
  let puzzles = 0;
  const onVerification = jest.fn();
  const puzzle = new Puzzle(
    {
      // Numbers the puzzles p1, p2 and so on, so an id tells how many loads there have been.
      newPuzzle: async () => ({ code: 1, data: { uid: `p${++puzzles}` } }),
      openPuzzle: async () => ({ code: 1, data: { number: 2 } }),
      pictures: async () => ({ imgSrc: 'picture', validateBlockSrc: 'piece' }),
      check: async () => verdict,
    },
    onVerification,
  );
  // Two calls within the debounce make one load, which is why the tests start at p1 and not p2.
  puzzle.getImageSrc();
  puzzle.getImageSrc();
  await jest.runAllTimersAsync();
  return { puzzle, onVerification };
}

test('refused slides stay on the picture until its slides are used up', async () => {
  const { puzzle } = await loadedPuzzle({ code: 1, data: { status: false } });
  // Two slides are allowed. The first refusal leaves 1 and keeps p1; the second leaves 0 and loads
  // p2.
  for (const id of ['p1', 'p2']) {
    await puzzle.release(0.2);
    expect(puzzle.state.get().errMessage).toBe('验证失败!');
    await jest.runAllTimersAsync();
    expect(puzzle.state.get()).toMatchObject({ id, value: 0, errMessage: null });
  }
});

test('a failed check shows the server’s words and brings a new puzzle', async () => {
  const { puzzle } = await loadedPuzzle({ code: 9, message: '验证码已过期' });
  await puzzle.release(0.6);
  expect(puzzle.state.get().errMessage).toBe('验证码已过期');
  // Passes both the message's time and the debounce of the load that follows it.
  await jest.runAllTimersAsync();
  expect(puzzle.state.get().id).toBe('p2');
});

test('a pass hands the id over, and a reload takes it back', async () => {
  const { puzzle, onVerification } = await loadedPuzzle({ code: 1, data: { status: true } });
  await puzzle.release(0.6);
  expect(onVerification).toHaveBeenLastCalledWith(true, expect.objectContaining({ id: 'p1' }));
  // The load resets before it fetches, and that reset reports `false`.
  puzzle.getImageSrc();
  await jest.runAllTimersAsync();
  expect(onVerification).toHaveBeenLastCalledWith(false, expect.anything());
});

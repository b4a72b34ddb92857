/*
 * Overlapping loads are answered by hand here, in an order the test picks, to show which may still
 * write to the held list.
 */
import type { PageAnswer } from '@/core/paging/readPage';
import { type HeldList, pageLoader } from './pageLoader';

test('neither an earlier reload nor a page of the replaced list reaches the reloaded one', async () => {
  let held: HeldList<string> = { rows: ['old'], total: 20, reloads: 0 };
  const load = pageLoader<string>({ read: () => held, write: (list) => (held = list) });
  function ask(isRefresh: boolean) {
    let answer: (page: PageAnswer<string>) => void;
    // The loader calls its fetch before its first await, so `answer` is set by the time `ask`
    // returns.
    const done = load(() => new Promise((resolve) => (answer = resolve)), isRefresh);
    return (row: string) => {
      answer({ code: 1, data: { rows: [row], total: 12 } });
      return done;
    };
  }

  // All three start while `reloads` is 0. Once 'first' arrives it is 1, so the page asked for at 0
  // is dropped.
  const [earlierReload, reload, oldPage] = [ask(true), ask(true), ask(false)];
  await reload('first');
  await earlierReload('stale');
  await oldPage('stale');
  await ask(false)('second');
  expect(held).toEqual({ rows: ['first', 'second'], total: 12, reloads: 1 });
});

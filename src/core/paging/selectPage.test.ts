/*
 * These tests run the loader of `createSelectPage` against a plain state object and check the rows
 * and paging fields it leaves there. The answers come from the tests, and a second load is started
 * before the first is awaited wherever their overlap matters.
 */
import { quietly } from '../async/quietly';
import type { PageAnswer } from './readPage';
import { createSelectPage, initialPaging } from './selectPage';

function createList() {
  // The spread copies `initialPaging`, since `write` below changes the state in place.
  const state = { ...initialPaging, rows: [] as string[] };
  const loader = createSelectPage<string>({
    getRows: () => state.rows,
    // A write without rows keeps those already held.
    write: (fields, rows = state.rows) => Object.assign(state, fields, { rows }),
  });
  const load = (page: number, answer: PageAnswer<string> | Promise<PageAnswer<string>>) =>
    loader.selectPage({ page }, async () => answer);
  return { state, load, ...loader };
}

/**
 * Each letter is one row, so 'ab' is a page of two.
 */
const pageOf = (rows: string, total: number) => ({ code: 1, data: { rows: [...rows], total } });

it('keeps page and footer in step, and asks again for a page that failed', async () => {
  const { state, load } = createList();
  // Each step asks for the page the step before left in the state. The refusal leaves it at 2, so
  // 'cd' answers page 2 again; after 'e' five rows match the total of 5, and the page stays 3.
  const steps = [
    [pageOf('ab', 5), { page: 2, showFoot: 3, total: 5 }],
    [{ code: 0 }, { page: 2, showFoot: 0 }],
    [pageOf('cd', 5), { page: 3, showFoot: 0 }],
    [pageOf('e', 5), { page: 3, showFoot: 1, rows: [...'abcde'] }],
  ] as const;
  for (const [answer, expected] of steps) {
    expect(await load(state.page, answer)).toBe(answer);
    expect(state).toMatchObject({ ...expected, isRefreshing: false });
  }
});

it('reads a success without data as an empty list, also when the app reads a lost one again by itself', async () => {
  const { state, load } = createList();
  await load(1, undefined);
  expect(state.isListLost).toBe(true);
  await quietly(() => load(1, { code: 1 }));
  expect(state).toEqual({ rows: [], page: 1, total: 0, showFoot: 1, isRefreshing: false, isListLost: false });
});

it('drops a further page that arrives after a refresh or a reset', async () => {
  const { state, load, resetPaging } = createList();
  await load(1, pageOf('ab', 5));
  // The load of page 1 makes the one of page 2 void, though both are answered.
  await Promise.all([load(2, pageOf('cd', 5)), load(1, pageOf('xy', 3))]);
  expect(state).toMatchObject({ rows: [...'xy'], page: 2, showFoot: 3 });

  const late = load(2, pageOf('z', 3));
  resetPaging();
  await late;
  expect(state).toEqual({ ...initialPaging, rows: [...'xy'] });
});

it('reads all its pages again unnoticed, and a further one after them', async () => {
  const { state, selectPage } = createList();
  const server = { rows: 'abcde', isReached: true };
  const load = (page: number) =>
    selectPage({ page }, async (query) =>
      server.isReached ? pageOf(server.rows.slice(query.page * 2 - 2, query.page * 2), server.rows.length) : undefined,
    );
  await load(1);
  await load(2);
  const before = { ...state };

  server.isReached = false;
  const lost = quietly(() => load(1));
  // A quiet reading writes nothing until it has an answer, so neither its start nor its loss
  // shows.
  expect(state).toEqual(before);
  await lost;
  expect(state).toEqual(before);

  Object.assign(server, { rows: 'xbcde', isReached: true });
  // Four rows are held, so the quiet reading fetches pages 1 and 2. Page 3 waits for it and then
  // adds 'e' to 'xbcd'.
  await Promise.all([quietly(() => load(1)), load(state.page)]);
  expect(state).toMatchObject({ rows: [...'xbcde'], showFoot: 1, isRefreshing: false });
});

it('adds no page to the rows of another query, and ends at an empty page whatever the total says', async () => {
  const { state, selectPage } = createList();
  const asked: number[] = [];
  const load = (page: number, plate: string, answer: PageAnswer<string>) =>
    selectPage({ page, plate }, async (query) => {
      asked.push(query.page);
      return answer;
    });
  await load(1, '沪A', pageOf('ab', 5));
  await load(1, '沪B', { code: 0 });
  await load(state.page, '沪B', pageOf('xy', 5));
  await load(state.page, '沪B', pageOf('', 5));
  // After the refusal the rows still belong to the first plate, so asking for page 2 fetches page
  // 1. Once 'xy' is in, page 2 is really fetched; being empty, it ends the list at two rows of a
  // total of 5.
  expect(asked).toEqual([1, 1, 1, 2]);
  expect(state).toMatchObject({ rows: [...'xy'], showFoot: 1 });
});

/*
 * Drives the paged lists against a fake server and checks mainly which pages they ask for, in
 * order. Three holders give the lists one shared set of tests, and two tests after it cover
 * `TulvFlatList` alone. Timers are fake, so time passes only through `wait`, and the helpers built
 * on it play the user's scrolling and pulling. Tests steer the answers by changing `server`.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { createRef, type Ref, useState } from 'react';
import { FlatList, RefreshControl, ScrollView, Text } from 'react-native';
import { refreshShown } from '@/core/navigation/shownAgain';
import type { PageAnswer } from '@/core/paging/readPage';
import { noteUnansweredSend } from '@/core/send/unansweredSends';
import { PagedList, type PagedListHandle } from './PagedList';
import { TulvFlatList, type TulvFlatListHandle } from './TulvFlatList';
import type { PageQuery } from './types';

type Filter = { plate?: string };

/**
 * Shared by the tests. `beforeEach` puts back everything but `lostPage`, so a test that sets it
 * must return it to 0, which matches no page.
 */
const server = { total: 0, outcome: 'answer', lostPage: 0, gate: Promise.resolve() };

/**
 * Waits for the gate in place at the time of the call, but reads the outcome after it. 'reject'
 * throws, 'lose' answers with a transport failure, and 'refuse' is a real answer without data.
 */
const fetchPage = jest.fn(async ({ page, pageSize }: PageQuery): Promise<PageAnswer<{ id: number }>> => {
  await server.gate;
  if (server.outcome === 'reject') throw new Error('offline');
  if (server.outcome === 'lose' || page === server.lostPage) return { code: -1, transportFailure: 'timeout' };
  if (server.outcome === 'refuse') return { code: 0 };
  // With a total of 25 and 10 rows a page, page 3 takes slice(20, 30) and gets the ids 20 to 24.
  const ids = [...Array(server.total).keys()].slice((page - 1) * pageSize, page * pageSize);
  return { code: 1, data: { rows: ids.map((id) => ({ id })), total: server.total } };
});

const rowProps = {
  renderItem: ({ item }: { item: { id: number } }) => <Text>row {item.id}</Text>,
  keyExtractor: ({ id }: { id: number }) => id,
};

interface HolderProps {
  handle?: Ref<TulvFlatListHandle<{ id: number }, Filter>>;
  restartKey?: number;
  mountLimitFetch?: boolean;
}

/**
 * Plays a holder that keeps the rows: a refresh replaces them, a further page is appended, and an
 * answer without data leaves them alone. The rows are set before the answer is returned, as
 * `PagedList` demands of its `onFetch`.
 */
function useStoredRows() {
  const [held, setHeld] = useState({ rows: [] as { id: number }[], total: 0 });
  const onFetch = async (query: PageQuery) => {
    const answer = await fetchPage(query);
    const data = answer?.data;
    if (data)
      setHeld(({ rows }) => ({
        rows: [...(query.isRefresh ? [] : rows), ...(data.rows ?? [])],
        total: data.total ?? 0,
      }));
    return answer;
  };
  // A fresh list at every drawing, as from a holder that filters its rows.
  return { ...rowProps, onFetch, dataSource: [...held.rows], total: held.total };
}

const Uncontrolled = ({ handle, ...props }: HolderProps) => (
  <TulvFlatList uncontrolled ref={handle} onFetch={fetchPage} {...rowProps} {...props} />
);
const Controlled = ({ handle, ...props }: HolderProps) => <TulvFlatList ref={handle} {...useStoredRows()} {...props} />;
const Paged = ({ handle, restartKey }: { handle?: Ref<PagedListHandle<Filter>>; restartKey?: number }) => (
  <PagedList ref={handle} restartKey={restartKey} {...useStoredRows()} />
);

/**
 * Even with 0 milliseconds this lets pending promises settle and their state updates be drawn.
 */
const wait = (milliseconds = 0) => act(() => jest.advanceTimersByTimeAsync(milliseconds));
const list = () => screen.UNSAFE_getByType(FlatList);
const loadedIds = () => list().props.data.map(({ id }: { id: number }) => id);
const askedPages = () => fetchPage.mock.calls.map(([{ page }]) => page);

/**
 * The default of 1001 ms is just past the second in which a list ignores a further end signal.
 */
async function reachEnd(after = 1001) {
  await wait(after);
  fireEvent(list(), 'endReached');
  await wait();
}

async function pull() {
  fireEvent(screen.UNSAFE_getByType(RefreshControl), 'refresh');
  await wait();
}

/**
 * Reports the height of the viewport and of the content, from which a list can tell whether it is
 * too short to scroll.
 */
function measure(height: number, content: number) {
  const scroller = screen.UNSAFE_getByType(ScrollView);
  fireEvent(scroller, 'layout', { nativeEvent: { layout: { width: 390, height } } });
  fireEvent(scroller, 'contentSizeChange', 390, content);
}

/**
 * Six separate seconds let effects run in between, so a list that keeps asking by itself would
 * show it in `askedPages`.
 */
async function rest() {
  for (let second = 0; second < 6; second++) await wait(1000);
}

/**
 * Holds back fetches from now on, until the returned function is called. That one waits twice,
 * which leaves room for a load that starts only when the held one has ended.
 */
function holdAnswers() {
  let release = () => {};
  server.gate = new Promise((resolve) => {
    release = resolve;
  });
  return async () => {
    release();
    await wait();
    await wait();
  };
}

beforeEach(() => {
  jest.useFakeTimers();
  jest.spyOn(console, 'warn').mockImplementation();
  Object.assign(server, { total: 25, outcome: 'answer', gate: Promise.resolve() });
});

describe.each([
  ['an uncontrolled TulvFlatList', Uncontrolled],
  ['a controlled TulvFlatList', Controlled],
  ['PagedList', Paged],
])('%s', (_, Holder) => {
  it('pages to the end, at most once a second, and then stops', async () => {
    render(<Holder />);
    // Exactly 1000 ms after the first load the signal is still too early, so only page 1 has been
    // asked for.
    await reachEnd(1000);
    expect(askedPages()).toEqual([1]);
    // The 25 rows fill three pages: the first two signals fetch pages 2 and 3, and the third must
    // fetch nothing.
    for (let signal = 0; signal < 3; signal++) await reachEnd();
    expect(askedPages()).toEqual([1, 2, 3]);
    expect(loadedIds()).toEqual([...Array(25).keys()]);
    expect(screen.getByText('没有更多数据了')).toBeTruthy();
  });

  it.each(['refuse', 'reject'])('neither skips nor repeats a page when fetches %s', async (outcome) => {
    render(<Holder />);
    await wait();
    await reachEnd();
    server.outcome = outcome;
    await reachEnd();
    await pull();
    server.outcome = 'answer';
    await reachEnd();
    // Page 3 fails, then the pulled page 1 fails too. The 20 rows stay, so the next page is again
    // 3, neither 2 nor 4.
    expect(askedPages()).toEqual([1, 2, 3, 1, 3]);
    expect(loadedIds()).toEqual([...Array(25).keys()]);
  });

  it.each([
    ['lose', '重新加载'],
    ['reject', '重新加载'],
    ['refuse', '暂无数据...'],
  ])('says that it is empty only once the server has answered: %s', async (outcome, text) => {
    server.outcome = outcome;
    render(<Holder />);
    await wait();
    await wait();
    // The pattern matches both texts and `getByText` accepts one match only, so the two can never
    // show together.
    expect(screen.getByText(/重新加载|暂无数据/)).toHaveTextContent(text);
    if (outcome === 'refuse') return;
    const release = holdAnswers();
    await pull();
    expect(screen.queryByText('暂无数据...')).toBeNull();
    await release();
    expect(screen.getByText('重新加载')).toBeTruthy();
  });

  it('loads by itself only while it is too short to scroll', async () => {
    render(<Holder />);
    await wait();
    // 700 of content in a viewport of 900 cannot scroll, so page 2 is asked for without a signal.
    // While its answer is held no second request may follow, and at 1400 the list must stop.
    measure(900, 700);
    const release = holdAnswers();
    await rest();
    await release();
    measure(900, 1400);
    await rest();
    expect(askedPages()).toEqual([1, 2]);
  });

  it('too short to scroll, asks once for a page that fails, and again after a pull', async () => {
    render(<Holder />);
    await wait();
    server.outcome = 'refuse';
    measure(2000, 700);
    await rest();
    expect(askedPages()).toEqual([1, 2]);
    expect(screen.getByLabelText('加载更多').props.animating).toBe(false);

    server.outcome = 'answer';
    await pull();
    await rest();
    // The failed page 2 is not retried during the rest. The pull loads page 1 and lets the
    // automatic loading go on with 2 and 3.
    expect(askedPages()).toEqual([1, 2, 1, 2, 3]);
  });

  it('adds no page to the rows of the former filter', async () => {
    const handle = createRef<TulvFlatListHandle<{ id: number }, Filter>>();
    render(<Holder handle={handle} />);
    await wait();
    server.outcome = 'refuse';
    act(() => void handle.current?.executeRefreshAction({ plate: '沪A' }));
    await wait();
    await pull();
    server.outcome = 'answer';
    await reachEnd();
    await reachEnd();
    // Both the refresh with the new filter and the pull fail, so the first end signal asks for
    // page 1 once more. Page 2 may follow only after that has arrived, or it would be added to
    // rows of the old filter.
    expect(askedPages()).toEqual([1, 1, 1, 1, 2]);
  });

  it('runs the latest refresh after the running page, and ignores a pull meanwhile', async () => {
    const handle = createRef<TulvFlatListHandle<{ id: number }, Filter>>();
    render(<Holder handle={handle} />);
    await wait();
    const release = holdAnswers();
    await reachEnd();
    await pull();
    // Two refreshes wait behind the running page 2. Only the later one is sent, yet the promises
    // of both must settle.
    const refreshes = ['沪A', '沪B'].map((plate) => handle.current?.executeRefreshAction({ plate }));
    expect(askedPages()).toEqual([1, 2]);

    await release();
    await Promise.all(refreshes);
    expect(fetchPage).toHaveBeenLastCalledWith(expect.objectContaining({ page: 1, plate: '沪B' }));
    expect(loadedIds()).toHaveLength(10);

    // Shows how long the keys last: `TulvFlatList` sends them with further pages too, `PagedList`
    // with the one refresh only. An expected `undefined` also matches a key that is absent.
    await reachEnd();
    expect(fetchPage).toHaveBeenLastCalledWith({
      page: 2,
      pageSize: 10,
      isRefresh: Holder === Uncontrolled ? undefined : false,
      plate: Holder === Paged ? undefined : '沪B',
    });
  });

  // Page 1 gave 10 rows, so page 2 comes back empty with a total of 0 or 5. The second signal must
  // not ask again.
  it.each([0, 5])('stops asking when the total shrinks to %i', async (total) => {
    render(<Holder />);
    await wait();
    server.total = total;
    await reachEnd();
    await reachEnd();
    expect(askedPages()).toEqual([1, 2]);
  });

  // The new key sends no request by itself. It only sets the count back, so that the next page is
  // 2 although 20 rows are held.
  it('asks for page 2 again after its restart key changed', async () => {
    render(<Holder restartKey={0} />);
    await wait();
    await reachEnd();
    screen.rerender(<Holder restartKey={1} />);
    await reachEnd();
    expect(askedPages()).toEqual([1, 2, 2]);
  });

  it('reads all its pages again unnoticed, whether they arrive or not', async () => {
    render(<Holder />);
    await wait();
    await reachEnd();
    const both = loadedIds();
    // Clears the recorded calls first, so the pages expected below count from the latest reading.
    // After each answer the rows must be unchanged and the refresh spinner off.
    async function readAgain(answers: number) {
      noteUnansweredSend();
      fetchPage.mockClear();
      act(refreshShown);
      for (let answer = 0; answer < answers; answer++) {
        await wait();
        expect([loadedIds(), screen.UNSAFE_getByType(RefreshControl).props.refreshing]).toEqual([both, false]);
      }
    }
    await readAgain(3);
    expect(askedPages()).toEqual([1, 2]);

    server.lostPage = 2;
    await readAgain(3);
    server.lostPage = 0;
    await reachEnd();
    // The reading gets page 1 and loses page 2. One end signal then fetches page 2 again and goes
    // on to page 3.
    expect(askedPages()).toEqual([1, 2, 2, 3]);
    expect(loadedIds()).toEqual([...Array(25).keys()]);
  });

  it('says that it is empty only after the first load', async () => {
    server.total = 0;
    const release = holdAnswers();
    render(<Holder />);
    expect(screen.queryByText('暂无数据...')).toBeNull();
    await release();
    expect(screen.getByText('暂无数据...')).toBeTruthy();
  });
});

// New rows alone are no proof that a page arrived, since a poll can bring them during a load that
// fails. The answer must decide, whether it is a refusal or a plain `false`.
it.each([
  ['a further page', reachEnd, undefined, [1, 2, 3, 3]],
  ['a refresh that says so', pull, false, [1, 2, 1, 3]],
])('%s has failed although a poll renewed the rows meanwhile', async (_, startLoad, verdict, pages) => {
  const onFetch = jest.fn(async (query: PageQuery) => {
    const answer = await fetchPage(query);
    return answer?.data ? answer : (verdict ?? answer);
  });
  const holding = (count: number) => (
    <TulvFlatList
      {...rowProps}
      onFetch={onFetch}
      total={25}
      dataSource={[...Array(count).keys()].map((id) => ({ id }))}
    />
  );
  // Redraws with fresh row objects while the answer is held, which stands for the holder's update
  // or for a poll.
  async function redrawDuring(start: () => Promise<void>, count: number) {
    const release = holdAnswers();
    await start();
    screen.rerender(holding(count));
    await release();
  }
  await redrawDuring(async () => void render(holding(0)), 10);
  await redrawDuring(reachEnd, 20);
  server.outcome = 'refuse';
  await redrawDuring(startLoad, 20);
  await reachEnd();
  expect(askedPages()).toEqual(pages);
});

it('a held-back list loads when it is let go, but not again once it has rows', async () => {
  render(<Uncontrolled mountLimitFetch={false} />);
  expect(fetchPage).not.toHaveBeenCalled();
  // Letting go the first time loads page 1. Holding back and letting go again must not reload,
  // because the list knows of records by then.
  for (const mountLimitFetch of [true, false, true]) {
    screen.rerender(<Uncontrolled mountLimitFetch={mountLimitFetch} />);
    await wait();
  }
  expect(askedPages()).toEqual([1]);
});

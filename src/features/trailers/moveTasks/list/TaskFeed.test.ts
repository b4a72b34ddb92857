/*
 * Tests the polling of TaskFeed against a fake server that cuts pages out of a list of adjustable
 * length. feedOf first loads pages as the driver would and then clears the mocks, so later calls
 * belong to the poll.
 */
import { TaskFeed, type TaskFetch } from './TaskFeed';

async function feedOf(total: number, pages: number) {
  // An object, so that a test can change the total after the fake fetch has closed over it.
  const server = { total };
  const fetch = jest.fn<ReturnType<TaskFetch>, Parameters<TaskFetch>>(async ({ page, pageSize }) => {
    const all = Array.from({ length: server.total }, (_, index) => ({ taskId: index + 1 }));
    return { code: 1, data: { rows: all.slice((page - 1) * pageSize, page * pageSize), total: server.total } };
  });
  const draw = jest.fn();
  const feed = new TaskFeed(fetch, draw);
  for (let page = 1; page <= pages; page += 1) await feed.loadPage({ page, pageSize: 10 });
  fetch.mockClear();
  draw.mockClear();
  return { feed, server, fetch, draw };
}

// asked holds the page size of each request. With 13 tasks on two pages the poll asks for 13; if
// the server now has 15, min(15, 20) is above 13 and a second request asks for 20. With one page
// loaded, min(15, 10) is 10 and one request is enough.
test.each([
  { total: 3, pages: 1, now: 3, asked: [10], shown: 3 },
  { total: 35, pages: 4, now: 35, asked: [35], shown: 35 },
  { total: 13, pages: 1, now: 15, asked: [10], shown: 10 },
  { total: 13, pages: 2, now: 15, asked: [13, 20], shown: 15 },
  { total: 13, pages: 2, now: 25, asked: [13, 20], shown: 20 },
])('a poll of $pages pages of $total tasks, now $now, asks for $asked', async ({ total, pages, now, asked, shown }) => {
  const { feed, server, fetch, draw } = await feedOf(total, pages);
  server.total = now;
  await feed.poll();
  expect(fetch.mock.calls.map(([{ pageSize }]) => pageSize)).toEqual(asked);
  expect(feed.shown.rows).toHaveLength(shown);
  // Unchanged rows must not cause a draw, and a poll of two requests must still draw just once.
  expect(draw).toHaveBeenCalledTimes(now === total ? 0 : 1);
});

test('a poll that a page load has overtaken is dropped', async () => {
  const { feed, fetch } = await feedOf(13, 1);
  // Page 2 is loaded inside the poll's own request, so it is applied before the poll's answer
  // returns. That answer has 10 rows, and taking it would cut the list of 13 back to 10.
  fetch.mockImplementationOnce(async () => {
    await feed.loadPage({ page: 2, pageSize: 10 });
    return { code: 1, data: { rows: feed.shown.rows.slice(0, 10), total: 13 } };
  });
  await feed.poll();
  expect(feed.shown.rows).toHaveLength(13);
});

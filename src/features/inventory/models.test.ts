/*
 * Runs the list and check models against a mocked request, so that paging, late answers and odd
 * data can be tested without a server. Answers are queued and used up in order, which is why each
 * test queues its own before it calls an effect.
 */
import { request } from '@/core/http/request';
import { checkCarTrailerInventory as check } from './check/model';
import { carTrailerInventory as list } from './list/model';
import { FIRST_PAGE, reloadList } from './modelParts';

jest.mock('@/core/http/request');
jest.mock('@/platform/toast');

const answerWith = (data: unknown) => jest.mocked(request).mockResolvedValueOnce({ code: 1, data });
/**
 * A total of 30 with ten rows to a page leaves a third page to ask for.
 */
const answerPage = (id: number) => answerWith({ rows: [{ id }], total: 30 });
const refuse = () => jest.mocked(request).mockResolvedValueOnce({ code: 0 });

function load(paging: typeof FIRST_PAGE) {
  list.update(paging);
  return list.fetchCarTrailerInventory();
}

// Each test starts with pages 1 and 2 loaded, so the list holds rows 1 and 2.
beforeEach(async () => {
  check.resetState();
  answerPage(1);
  await load(FIRST_PAGE);
  answerPage(2);
  await load({ page: 2, isRefresh: false });
});

test.each([{ page: 3, isRefresh: false }, FIRST_PAGE])(
  'a failed load of %j leaves the page that arrived',
  async (paging) => {
    // Even a failed FIRST_PAGE load must put page back to 2, because the held rows still reach
    // that far.
    refuse();
    await load(paging);
    expect(list.getState()).toMatchObject({ page: 2, dataSource: [{ id: 1 }, { id: 2 }] });
  },
);

test('the list is reloaded from its first page', async () => {
  answerPage(7);
  await reloadList(list);
  expect(list.getState()).toMatchObject({ page: 1, dataSource: [{ id: 7 }] });
});

// Starting from id 1, an unwanted answer keeps 1, a found task gives 2, and a vehicle without a
// task clears the id.
test.each([
  ['a dropped answer', { id: 2 }, false, 1],
  ['a vehicle with a task', { id: 2 }, true, 2],
  ['a vehicle without one', undefined, true, ''],
])('the task after %s', async (_, carTrailerInventory, isWanted, id) => {
  check.update({ id: 1 });
  answerWith({ carIdsIsSame: false, carTrailerInventory });
  await check.checkInventoryCarTrailer({ id: 1, carTrailerId: '沪B2' }, () => isWanted);
  expect(check.getState().id).toBe(id);
});

test('a task that arrives after the form has closed is dropped', async () => {
  answerWith({ id: 1 });
  // The array starts the fetch first and closes the task before the answer can be handled.
  await Promise.all([check.fetchCarTrailerInventoryById({ id: 1 }), check.closeTask()]);
  expect(check.getState().queryInfo).toEqual({});
});

test('a task whose photos come as an empty text has none', async () => {
  answerWith({ id: 1, annexList: '' });
  await check.fetchCarTrailerInventoryById({ id: 1 });
  expect(check.getState()).toMatchObject({ queryInfo: { id: 1 }, photoList: [], uploadedIdx: {} });
});

/*
 * Runs the order store against a mocked request, to pin which reading ends up in costInfo when
 * several overlap, fail or come late. The store is shared by the whole file and is not reset
 * between tests; only the mocks are. A test therefore has to open, hold or close an order itself
 * before it relies on what is held.
 */
import { showAlert } from '@/core/alerts';
import { quietly } from '@/core/async/quietly';
import type { Answer } from '@/core/http/envelope';
import { request } from '@/core/http/request';
import { beginOrderReading, closeOrder, holdOrder, mineTask, refreshOrder, reloadOrder } from './model';
import { withDetailFacts } from './rules';

jest.mock('@/core/http/request');
jest.mock('@/core/alerts');
const server = jest.mocked(request);

// Drops queued answers as well as call counts. A request without a queued answer then gives
// undefined, which several tests use as a lost reading.
beforeEach(() => jest.resetAllMocks());

test('a late answer does not replace the order opened after it', async () => {
  // The promise runs its function at once, so the real resolver is in place before the first order
  // is asked for.
  let answerFirst = () => {};
  server.mockReturnValueOnce(
    new Promise((resolve) => {
      answerFirst = () => resolve({ code: 1, data: { id: 'A' } });
    }),
  );
  server.mockResolvedValueOnce({ code: 1, data: { id: 'B' } });
  const first = mineTask.selectOrderOne({ orderId: 'A' });
  await mineTask.selectOrderOne({ orderId: 'B' });
  // By now B is open, so the reading begun for A finds that its order is no longer the open one.
  answerFirst();
  await first;
  expect(mineTask.getState().costInfo.id).toBe('B');
});

// With A opened twice, the reload makes a third request. With B opened last, the reload of A sends
// nothing and the count stays at 2.
test.each([
  ['A', 3],
  ['B', 2],
])('a slow change of order A reads it again, unless order %s has been opened meanwhile', async (opened, loads) => {
  for (const id of ['A', opened]) {
    server.mockResolvedValue({ code: 1, data: { id } });
    await mineTask.selectOrderOne({ orderId: id });
  }
  await reloadOrder({ orderId: 'A' });
  expect(mineTask.getState().costInfo.id).toBe(opened);
  expect(server).toHaveBeenCalledTimes(loads);
});

test('an order that he waits for arrives although a later reading of the app’s own is lost', async () => {
  let answer = (_: Answer) => {};
  server.mockReturnValueOnce(new Promise((resolve) => (answer = resolve)));
  const opened = mineTask.selectOrderOne({ orderId: 'D' });
  // No answer is queued for this reading, so it is lost. Having begun quietly, it must not outdate
  // the one still on its way.
  await quietly(() => reloadOrder({ orderId: 'D' }));
  answer({ code: 1, data: { id: 'D' } });
  await opened;
  expect(mineTask.getState()).toMatchObject({ costInfo: { id: 'D' }, orderStatus: 'loaded' });

  // One that was lost is still offered for loading.
  await mineTask.selectOrderOne({ orderId: 'D' });
  // A quiet attempt does not set the status to "loading", so the failure before it must still
  // show.
  await quietly(() => mineTask.selectOrderOne({ orderId: 'D' }));
  expect(mineTask.getState().orderStatus).toBe('failed');
});

test('the newest reading of the open order wins, whoever made it and in whatever order they arrive', () => {
  const held = () => mineTask.getState().costInfo;
  holdOrder({ id: 'A', carId: '沪A1', dockBindings: [] });
  // The numbers are given out here, not on arrival. Once newer has landed, older carries a lower
  // number and is dropped.
  const [older, newer, same] = [1, 2, 3].map(() => beginOrderReading('A'));
  newer?.({ id: 'A', carId: '沪A3' });
  older?.({ id: 'A', carId: '沪A2' });
  // The order is already held as loaded, so this record is ignored and 沪A3 stays.
  holdOrder({ id: 'A', carId: '沪A1' });
  // The trailers that the dock has bound are unknown again.
  expect(held()).toMatchObject({ carId: '沪A3', dockBindings: null });

  const before = held();
  same?.({ id: 'A', carId: '沪A3' });
  // The very same object is expected, not just an equal one, because a new one would count as a
  // change.
  expect(held()).toBe(before);
});

test.each([
  ['holds another', () => holdOrder({ id: 'B' }), { id: 'B' }],
  ['closes it', closeOrder, {}],
])('what is on its way for an order is dropped when the driver %s', async (_, step, costInfo) => {
  server.mockResolvedValueOnce({ code: 1, data: { id: 'A' } });
  server.mockResolvedValueOnce({ code: 1, data: [{ trailerNoFirst: '沪A1挂' }] });
  const loads = [mineTask.selectOrderOne({ orderId: 'A' }), mineTask.selectByOrderId({ id: 'A' })];
  // Both requests are out and neither answer has been taken in yet.
  step();
  await Promise.all(loads);
  await reloadOrder({ orderId: 'A' });
  // The two are those made before the step. The reload adds none, since A is no longer open.
  expect(server).toHaveBeenCalledTimes(2);
  expect(mineTask.getState().costInfo).toEqual(costInfo);
  expect(mineTask.getState().PDABindInfo).toEqual([]);
});

test('a failed reload keeps the record until a newer one is at hand', async () => {
  holdOrder({ id: 'C', carId: '沪A1' });
  // Nothing is queued, so the reading fails: the status changes while the record stays.
  await reloadOrder({ orderId: 'C' });
  expect(mineTask.getState()).toMatchObject({ costInfo: { carId: '沪A1' }, orderStatus: 'failed' });
  // A record at hand replaces a held one of the same order only because the status is not
  // "loaded".
  holdOrder({ id: 'C', carId: '沪A2' });
  expect(mineTask.getState()).toMatchObject({ costInfo: { carId: '沪A2' }, orderStatus: 'loaded' });
});

test('an order that is read again unasked changes only with its record', async () => {
  const record = { id: 'A', carId: '沪A1' };
  // Empties the store first, since holdOrder ignores the record of an order that is already held
  // as loaded.
  closeOrder();
  holdOrder(record);
  const detail = { dockBindings: [{ trailerNoFirst: '沪A1挂' }], isShowCheckBtn: true };
  // The held order now has the bound trailer filled in, which the plain record from the server
  // lacks.
  beginOrderReading('A')(withDetailFacts(record, detail));
  const held = mineTask.getState().costInfo;
  server.mockResolvedValueOnce({ code: 1, data: record });
  // The server's record equals the held one once the detail's facts are added to it, so the held
  // object survives.
  expect(await refreshOrder('A')).toBe(held);
  // This time no answer is queued: a failed reading also gives back what is held.
  expect(await refreshOrder('A')).toBe(held);
  server.mockResolvedValueOnce({ code: 1, data: { ...record, carId: '沪A2' } });
  // With a changed record the detail's facts no longer hold, so the bindings become null, to be
  // asked for again.
  expect(await refreshOrder('A')).toMatchObject({ carId: '沪A2', dockBindings: null });
});

test.each([
  [[{ id: 'A' }], 0],
  [[], 1],
])('without an ongoing order, the finished ones %j bring %i alerts', async (rows, alerts) => {
  // The first answer is the empty list of ongoing orders, which sets off the look for a finished
  // one. Only if that is empty too is the driver alerted.
  server.mockResolvedValueOnce({ code: 1, data: { rows: [], total: 0 } });
  server.mockResolvedValueOnce({ code: 1, data: { rows, total: rows.length } });
  await mineTask.getList({ page: 1, pageSize: 20 });
  // The marker "unFinishPending" must not reach the server.
  expect(server).toHaveBeenLastCalledWith('/api/App/selectCarryOutOrder', { formdataBody: { page: 1, pageSize: 1 } });
  expect(showAlert).toHaveBeenCalledTimes(alerts);
});

import { showAlert } from '@/core/alerts';
import { request } from '@/core/http/request';
import { mineTask } from './model';

jest.mock('@/core/http/request');
jest.mock('@/core/alerts');
const server = jest.mocked(request);

beforeEach(() => jest.resetAllMocks());

test('a late answer does not replace the order opened after it', async () => {
  let answerFirst = () => {};
  server.mockReturnValueOnce(
    new Promise((resolve) => {
      answerFirst = () => resolve({ code: 1, data: { id: 'A' } });
    }),
  );
  server.mockResolvedValueOnce({ code: 1, data: { id: 'B' } });
  const first = mineTask.selectOrderOne({ orderId: 'A' });
  await mineTask.selectOrderOne({ orderId: 'B' });
  answerFirst();
  await first;
  expect(mineTask.getState().costInfo.id).toBe('B');
});

test.each([
  ['A', 3],
  ['B', 2],
])('a slow start of order A leaves order %s, opened meanwhile, open', async (opened, loads) => {
  let acceptStart = () => {};
  server.mockResolvedValue({ code: 1, data: { id: 'A' } });
  await mineTask.selectOrderOne({ orderId: 'A' });
  server.mockReturnValueOnce(
    new Promise((resolve) => {
      acceptStart = () => resolve({ code: 1 });
    }),
  );
  const start = mineTask.updateStartShipping({ orderId: 'A' });
  server.mockResolvedValueOnce({ code: 1, data: { id: opened } });
  await mineTask.selectOrderOne({ orderId: opened });
  acceptStart();
  await start;
  expect(mineTask.getState().costInfo.id).toBe(opened);
  expect(server.mock.calls.filter(([path]) => path === '/api/App/selectOrderOne')).toHaveLength(loads);
});

test.each([
  [[{ id: 'A' }], 0],
  [[], 1],
])('without an ongoing order, the finished ones %j bring %i alerts', async (rows, alerts) => {
  server.mockResolvedValueOnce({ code: 1, data: { rows: [], total: 0 } });
  server.mockResolvedValueOnce({ code: 1, data: { rows, total: rows.length } });
  await mineTask.getList({ page: 1, pageSize: 20 });
  expect(server).toHaveBeenLastCalledWith('/api/App/selectCarryOutOrder', { formdataBody: { page: 1, pageSize: 1 } });
  expect(showAlert).toHaveBeenCalledTimes(alerts);
});

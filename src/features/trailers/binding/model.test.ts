/*
 * Checks that the first record alone decides the bind status, and that the records are stored as
 * they came.
 */
import { selectListByOrder } from './api';
import { trailer } from './model';

jest.mock('./api');

const BOUND = { id: 1, operateType: { key: 1, name: 'OPERATE_BIND', value: '绑挂' } };

test.each([
  [undefined, ''],
  [[], 'unBind'],
  [[BOUND], 'bind'],
  [[{ id: 2 }, BOUND], 'unBind'],
])('the first of the records %j makes the status "%s"', async (data, bindStatus) => {
  // Missing data is still a successful answer here, which is why the first row expects an empty
  // status and not the initial "bind".
  jest.mocked(selectListByOrder).mockResolvedValue({ code: 1, data });
  await trailer.selectListByOrder({ orderId: 'T1' });
  expect(trailer.getState()).toMatchObject({ bindStatus, bindRecords: data });
});

/*
 * Checks which site name the model keeps over three answers in a row.
 */
import { selectDistance } from './api';
import { trailerInfo } from './model';

// Replaces the API functions with mocks, so nothing is sent.
jest.mock('./api');

test('the first site is the nearest, and stays through an empty answer and a refusal', async () => {
  const query = { name: '', num: 2, latitude: 31.2, longitude: 121.2 };
  jest
    .mocked(selectDistance)
    .mockResolvedValueOnce({ code: 1, data: [{ name: '上海分拨中心' }, { name: '苏州分拨中心' }] })
    .mockResolvedValueOnce({ code: 1, data: [] })
    .mockResolvedValueOnce({ code: 0, message: '查询失败' });
  // Each call uses up one queued answer, in order: two sites, an empty list, then a refusal.
  await trailerInfo.selectDistance(query);
  await trailerInfo.selectDistance(query);
  await expect(trailerInfo.selectDistance(query)).rejects.toThrow('查询失败');
  expect(selectDistance).toHaveBeenCalledWith(query);
  expect(trailerInfo.getState().closestDistance).toBe('上海分拨中心');
});

/*
 * Checks that cached study times are kept apart by user and course, and that a damaged record
 * reads as null with a logged error.
 */
import { storage } from '@/platform/storage';
import { studyTimeCache } from './studyTimeCache';

test('records are kept by user and course, and a spoilt one counts as none', async () => {
  const log = jest.spyOn(console, 'error').mockImplementation();
  await studyTimeCache.set('d1001', 16, '40', '38');
  // A lone brace makes JSON.parse throw. The key is spelled out here, so it has to follow the
  // cache's own format.
  await storage.set('STUDY_TIME_CACHE_d1001_17', '{');
  expect(await studyTimeCache.get('d1001', '16')).toMatchObject({ studySumTime: '40', videoPosition: '38' });
  expect(await studyTimeCache.get('d1002', 16)).toBeNull();
  expect(await studyTimeCache.get('d1001', 17)).toBeNull();
  expect(log).toHaveBeenCalledWith('获取学习时间缓存失败:', expect.anything());
});

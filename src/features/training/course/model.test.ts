import { fakeFetch } from '@/testing/fakeFetch';
import { training } from './model';

test('a study report counts for the open course only', async () => {
  fakeFetch(() => ({ body: { code: 1 } }));
  training.update({ curseInfo: { courseId: 17, studySumTime: 5 } });
  await training.recordStudy({ courseId: 16, studySumTime: '300' });
  expect(training.getState().curseInfo).toEqual({ courseId: 17, studySumTime: 5 });
  await training.recordStudy({ courseId: '17', studySumTime: '6' });
  expect(training.getState().curseInfo).toEqual({ courseId: 17, studySumTime: '6' });
});

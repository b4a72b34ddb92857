/*
 * Checks that late answers do not overwrite newer state in the training model, with a faked fetch
 * supplying the answers.
 */
import { fakeFetch } from '@/testing/fakeFetch';
import { training } from './model';

test('a study report counts for the open course only', async () => {
  fakeFetch(() => ({ body: { code: 1 } }));
  training.update({ curseInfo: { courseId: 17, studySumTime: 5 } });
  await training.recordStudy({ courseId: 16, studySumTime: '300' });
  expect(training.getState().curseInfo).toEqual({ courseId: 17, studySumTime: 5 });
  // The ids are compared as text, so '17' matches the held 17; the new time is stored as the text
  // it came as.
  await training.recordStudy({ courseId: '17', studySumTime: '6' });
  expect(training.getState().curseInfo).toEqual({ courseId: 17, studySumTime: '6' });
});

test("a viewed evaluation that arrives late leaves the next one's entries alone", async () => {
  fakeFetch(() => ({ body: { code: 1, data: { adviceRemark: '很好', satisfactionNum: 25 } } }));
  const late = training.selectEvaluateById({ courseInfoId: 1 });
  training.update({ inputScore: [5], inputContent: '太长' });
  // Must come before `late` is awaited: otherwise the answer would set the scores to [25, 0, 0,
  // 0].
  await training.abandonEvaluationLoad();
  await late;
  expect(training.getState()).toMatchObject({ inputScore: [5], inputContent: '太长' });
});

/*
 * Serves the meetings through their stages: planned, attended and evaluated. No stage is stored;
 * it follows from whether a meeting has a studyPic and an evaluation. The photo arrives through
 * the offline study report in courses.ts, which writes to the same courseState, and the evaluation
 * is written here.
 */
import type { CheckInQuery, Evaluation } from '@/features/training/course/types';
import { demoCodes } from '../../demo/demoCodes';
import { metresBetween, siteAt } from '../../fleet/sites';
import { refuse, success } from '../../framework/answers';
import { defineEndpoints } from '../../framework/feature';
import { byId, type PageQuery, paged } from '../../framework/rows';
import { checkInCode, courseState, type Meeting } from './state';

const VENUE_RADIUS_METRES = 1000;
const WAIT_EVALUATE = { key: 1, name: 'WAIT_EVALUATE', value: '待评价' };
const FINISH_EVALUATE = { key: 2, name: 'FINISH_EVALUATE', value: '已评价' };

/**
 * Sends the id as courseInfoId and replaces the evaluation with a status derived from it.
 */
const toRow = ({ id, evaluation, ...meeting }: Meeting) => ({
  ...meeting,
  courseInfoId: id,
  evaluateStatus: evaluation ? FINISH_EVALUATE : WAIT_EVALUATE,
});

export const meetingEndpoints = defineEndpoints(({ json, form, none, use }) => {
  const { meetings } = use(courseState);
  // A function, not a fixed array, so that a check-in counts at the next request.
  const planned = () => meetings.filter(({ studyPic }) => !studyPic);
  const attended = () => meetings.filter(({ studyPic }) => studyPic);
  // Pushes a function that reads the meetings when called, so a meeting's code goes away once it
  // is attended.
  use(demoCodes).push(() =>
    planned().map((meeting) => ({ label: `培训签到 ${meeting.zoneCourseName}`, text: checkInCode(meeting) })),
  );

  // With nothing planned, the answer is still an object, with a null locationName.
  none('/api/courseZone/trainingPlan/selectTrainingPlan', () => planned()[0] ?? { locationName: null });
  none('/api/appCourse/selectSceneStaging', () => {
    // Attended meetings without an evaluation; the first is shown and waitCount gives their total.
    const waiting = attended().filter(({ evaluation }) => !evaluation);
    return waiting[0] ? { ...toRow(waiting[0]), waitCount: waiting.length } : { zoneCourseName: null };
  });
  json('/api/appCourse/selectListZone', () =>
    planned().map((meeting) => ({ ...meeting, courseName: meeting.zoneCourseName })),
  );
  json<PageQuery>('/api/appCourse/selectScenePage', (query) => paged(attended().map(toRow), query));
  form('/api/appCourse/selectSceneById', ({ courseInfoId }) => byId(meetings, courseInfoId));

  // Only checks the place and stores nothing. A distance of exactly 1000 metres still passes.
  json<{ address?: string; lat: number; lon: number }>('/api/driverAppPub/selectSingIn', ({ address, lat, lon }) => {
    const venue = siteAt(address ?? '') ?? refuse('培训地点不存在');
    if (metresBetween(venue, { latitude: lat, longitude: lon }) > VENUE_RADIUS_METRES) refuse('不在签到范围内');
  });
  // When both ids are sent, zoneCourseId wins.
  json<CheckInQuery>('/api/appCourse/selectInfoById', ({ courseId, zoneCourseId }) => ({
    studyPic: byId(meetings, zoneCourseId ?? courseId).studyPic,
  }));

  // The data is undefined until the meeting has been evaluated.
  form('/api/appCourse/selectEvaluate', ({ courseInfoId }) =>
    success({ message: '查询成功', data: byId(meetings, courseInfoId).evaluation }),
  );
  // A later evaluation replaces the earlier one whole.
  json<Evaluation>('/api/appCourse/updateEvaluate', (evaluation) => {
    byId(meetings, evaluation.courseInfoId).evaluation = evaluation;
    return success({ message: '评价成功' });
  });
});

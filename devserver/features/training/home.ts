/*
 * Answers the home screen's training queries with one course for tomorrow and one held six days
 * ago, dated by the clock.
 */
import { centres } from '../../fleet/sites';
import { defineEndpoints } from '../../framework/feature';

export const trainingHomeEndpoints = defineEndpoints(({ json, none, clock }) => {
  const held = (days: number) => ({
    courseStartTime: `${clock.date(days, 'day')} 14:00:00`,
    courseEndTime: `${clock.date(days, 'day')} 15:30:00`,
  });
  // Worked out once at setup, whereas held(-6) below is worked out for each request.
  const next = { coursePlace: '二楼会议室', ...held(1) };

  none('/api/courseZone/trainingPlan/selectTrainingPlan', () => ({
    ...next,
    locationName: centres.shanghai.name,
    zoneCourseName: '雨季行车安全',
  }));
  none('/api/appCourse/selectSceneStaging', () => ({
    ...held(-6),
    courseInfoId: 1,
    zoneCourseName: '防御性驾驶',
    waitCount: 1,
  }));
  json('/api/appCourse/selectListZone', () => [{ ...next, courseName: '雨季行车安全' }]);
});

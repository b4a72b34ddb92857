/*
 * Collects study reports into one record per course and checks that a driver signing in stands
 * within 1000 metres of the venue. The sign-in check stores nothing.
 */
import type { StudyReport } from '@/features/training/course/types';
import { metresBetween, siteAt } from '../../fleet/sites';
import { refuse } from '../../framework/answers';
import { defineEndpoints, defineState } from '../../framework/feature';

const VENUE_RADIUS_METRES = 1000;

/** All that has been reported of each course, by its id. */
export const studyRecords = defineState(() => new Map<string, StudyReport>());

export const studyReportEndpoints = defineEndpoints(({ json, use }) => {
  json<StudyReport>('/api/appCourse/updateInfoById', (report) => {
    const id = String(report.courseId ?? report.zoneCourseId ?? refuse('课程不存在'));
    // The old record is spread first, so new fields win and those not sent again remain. For a
    // first report there is nothing to spread.
    use(studyRecords).set(id, { ...use(studyRecords).get(id), ...report });
  });
  json<{ address?: string; lat: number; lon: number }>('/api/driverAppPub/selectSingIn', ({ address, lat, lon }) => {
    const venue = siteAt(address ?? '') ?? refuse('培训地点不存在');
    if (metresBetween(venue, { latitude: lat, longitude: lon }) > VENUE_RADIUS_METRES) refuse('不在签到范围内');
  });
});

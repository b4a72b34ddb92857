/*
 * Serves the courses and records what a driver does with them: study time, signature, check-in
 * photo and assessment result. The handlers write straight to the objects in courseState, so the
 * lists reflect a change at the next request. A course becomes finished either through a study
 * report that carries a status or through a passed final submission.
 */
import type { AssessmentSubmission } from '@/features/training/assessment/types';
import type { StudyReport } from '@/features/training/course/types';
import { drivers } from '../../fleet/people';
import { success } from '../../framework/answers';
import { enumOf } from '../../framework/enums';
import { defineEndpoints } from '../../framework/feature';
import { byId, type PageQuery, paged } from '../../framework/rows';
import { auditResult, courseState, FINISHED } from './state';

export const courseEndpoints = defineEndpoints(({ json, form, use }) => {
  const { courses, meetings } = use(courseState);

  json<PageQuery & { queryData: { label: string } }>('/api/appCourse/selectPage', (query) => {
    // A course without a studyStatus counts as unfinished, and so does every label but
    // alreadyFinish ask for unfinished ones.
    const finished = query.queryData.label === 'alreadyFinish';
    return paged(
      courses.filter(({ studyStatus }) => Boolean(studyStatus) === finished),
      query,
    );
  });
  form('/api/appCourse/selectById', ({ courseId }) => byId(courses, courseId));
  json<StudyReport>('/api/appCourse/selectZoneById', ({ zoneCourseId }) => byId(courses, zoneCourseId));
  form('/api/appCourse/selectDriverByCourseId', () => drivers.map(({ driverName }) => driverName));

  json<StudyReport>('/api/appCourse/updateInfoById', (report) => {
    // An offline report is about a meeting, which is kept in another list, so it stores the photo
    // and returns before the course lookup.
    if (report.studyMode === 'OFFLINE') {
      byId(meetings, report.zoneCourseId ?? report.courseId).studyPic = report.studyPic;
      return success({ message: '签到成功' });
    }
    const course = byId(courses, report.courseId);
    // A field left out of the report keeps its stored value, while a reported 0 does replace it.
    course.studySumTime = report.studySumTime ?? course.studySumTime;
    course.signPic = report.signPic ?? course.signPic;
    // A report without a status never reopens a finished course.
    if (report.studyStatus) course.studyStatus = FINISHED;
    return success({ message: '保存成功' });
  });

  // Object.assign returns its target, so the caller gets the stored course and can go on to change
  // it.
  const recordResult = ({ courseId, isPass }: AssessmentSubmission) =>
    Object.assign(byId(courses, courseId), { isPass: enumOf(auditResult, isPass) });
  json<AssessmentSubmission>('/api/appCourse/insertOrUpdateExamResult', (result) => void recordResult(result));
  json<AssessmentSubmission>('/api/appCourse/submitExamResultAndFinish', (result) => {
    const course = recordResult(result);
    if (result.isPass === 'AUDIT_RESULT_PASS') course.studyStatus = FINISHED;
  });
});

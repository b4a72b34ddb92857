import type { Answer } from '@/core/http/envelope';
import { selectById, selectInfoById } from '@/features/training/course/api';
import type { CheckInRecord, Course, StudyReport, TrainingSignatureParams } from '@/features/training/course/types';

/** The report that a signature completes. An assessment, if there is one, finishes the course in its place. */
export const studyReport = (
  { courseId, zoneCourseId, studyMode, studyStatus, studyPic, isExam }: TrainingSignatureParams,
  signPic: string,
): StudyReport => ({
  signPic,
  courseId,
  studyPic,
  studyMode,
  ...(!isExam && { studyStatus }),
  ...(zoneCourseId && { zoneCourseId }),
});

/** What the server holds of the course or, after a check-in, of the meeting. */
export async function readStudy(report: StudyReport): Promise<Answer<Course & CheckInRecord>> {
  const { courseId, zoneCourseId, studyMode = 'ONLINE', studyPic } = report;
  if (studyPic) return selectInfoById({ courseId, zoneCourseId, studyMode });
  return courseId === undefined ? undefined : selectById({ courseId, studyMode });
}

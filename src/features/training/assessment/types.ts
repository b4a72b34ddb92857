import type { AssessmentQuestion, CourseId } from '../course/types';

/** The kind of course screen that an assessment returns to. */
export type CourseKind = 'video' | 'material';

export interface AssessmentParams {
  courseId?: CourseId;
  examContent?: AssessmentQuestion[] | null;
  from?: CourseKind;
}

export interface AssessmentSubmission {
  courseId?: CourseId;
  userScore: number;
  isPass: 'AUDIT_RESULT_PASS' | 'AUDIT_RESULT_UNPASS';
  studyMode: 'ONLINE';
}

import { postJson } from '@/core/http/endpoints';
import type { AssessmentSubmission } from './types';

/** Offered by the back end; an assessment is handed in by the other call, which also finishes its course. */
export const saveOrUpdateExamResult = postJson<AssessmentSubmission>('/api/appCourse/insertOrUpdateExamResult');
export const submitExamResultAndFinish = postJson<AssessmentSubmission>('/api/appCourse/submitExamResultAndFinish');

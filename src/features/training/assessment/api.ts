import { postJson } from '@/core/http/endpoints';
import type { AssessmentSubmission } from './types';

export const saveOrUpdateExamResult = postJson<AssessmentSubmission>('/api/appCourse/insertOrUpdateExamResult');
export const submitExamResultAndFinish = postJson<AssessmentSubmission>('/api/appCourse/submitExamResultAndFinish');

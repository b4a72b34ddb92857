/*
 * Lists the exams, hands out the questions and stores results. The rows are shared by all users,
 * but whether the induction exam is passed is kept for each login name in inductionState, so
 * listing reads it there and saving writes to both places.
 */
import type { ExamSubmission } from '@/features/training/induction/types';
import { refuse } from '../../framework/answers';
import { yesNo } from '../../framework/enums';
import { defineEndpoints } from '../../framework/feature';
import { paged } from '../../framework/rows';
import { inductionState } from '../workbench/state';
import { inductionQuestions } from './questions';
import { examState } from './state';

export const examEndpoints = defineEndpoints(({ json, form, use, clock }) => {
  const exams = use(examState);
  const { failedExam, exam: induction } = use(inductionState);
  // Compares ids as text, so that a number and its form value match.
  const examOf = (id: unknown) => exams.find(({ trainId }) => String(trainId) === String(id)) ?? refuse('考试不存在');

  json<{ page: number; rows: number }>('/api/inductionTraining/selectExamResultPage', ({ page, rows }, { user }) => {
    const isPass = yesNo(!failedExam.has(user.loginName));
    // Copies the induction row, since isPass differs by user and must not be written to the shared
    // one here.
    const results = exams.map((exam) => (exam.trainId === induction.trainId ? { ...exam, isPass } : exam));
    return paged(results, { page, pageSize: rows });
  });
  form('/api/inductionTraining/selectExamById', ({ trainId }) => ({
    trainName: examOf(trainId).trainName,
    passScore: induction.passScore,
    questions: inductionQuestions,
  }));
  json<ExamSubmission>('/api/inductionTraining/saveOrUpdateExamResult', ({ trainId, isPass }, { user }) => {
    const passed = isPass === 'WHETHER_YES';
    Object.assign(examOf(trainId), { isPass: yesNo(passed), examTime: clock.time() });
    // Passing takes the login name out of the failed set and failing adds it; repeating either
    // changes nothing.
    if (trainId === induction.trainId) failedExam[passed ? 'delete' : 'add'](user.loginName);
  });
});

import { isSuccess } from '@/core/http/envelope';
import { defineModel } from '@/core/store/defineModel';
import { training } from '../course/model';
import { BLANK_SHEET } from '../exam/rules';
import * as api from './api';
import type { AssessmentSubmission } from './types';

/** The attempt at an online course's assessment. */
export const assessment = defineModel('assessment', {
  state: {
    ...BLANK_SHEET,
    /** Set by an accepted submission; the assessment screen takes it back. */
    examFinished: false,
    /** Set likewise; the course screen takes it back when it reloads its course. */
    assessmented: false,
  },
  effects: ({ update }) => {
    const submitTo = (endpoint: typeof api.submitExamResultAndFinish) => async (submission: AssessmentSubmission) => {
      if (!isSuccess(await endpoint(submission))) return;
      // A late answer says nothing of the course that has been opened since.
      const isOpen = String(training.getState().curseInfo.courseId) === String(submission.courseId);
      update({ examFinished: true, ...(isOpen && { assessmented: true }) });
    };
    return {
      initPage: async () => update(BLANK_SHEET),
      submitExamResultAndFinish: submitTo(api.submitExamResultAndFinish),
      saveOrUpdateExamResult: submitTo(api.saveOrUpdateExamResult),
    };
  },
});

/*
 * Describes the training submissions for defineSends, each with its path, a number showing what
 * the server has stored, the filling in and the press. The papers are filled with chooseAnswers
 * and not answerPaper, which would already send them and leave nothing for press.
 */
import { assessmentQuestions } from '../../devserver/features/training/questions';
import { COURSE, courseState, examState, MEETING } from '../../devserver/features/training/state';
import { byId } from '../../devserver/framework/rows';
import { defineSends } from '../support/sends';
import { ALL_RIGHT, chooseAnswers } from './answerPaper';

export const sends = defineSends({
  'an evaluation': {
    path: '/api/appCourse/updateEvaluate',
    stored: (backend) => backend.use(courseState).meetings.filter(({ evaluation }) => evaluation).length,
    async fill(phone) {
      await phone.open('TrainingCommit', {
        courseInfoId: MEETING.attended,
        type: 'WAIT_EVALUATE',
        title: '防御性驾驶',
      });
      // All four need their stars, as 提交评价 stays disabled until then.
      for (const question of [1, 2, 3, 4])
        await phone.tap(phone.page.getByTestId(`question-${question}`).getByLabel('4星'));
    },
    press: (phone) => phone.tap('提交评价'),
  },

  'an exam': {
    path: '/api/inductionTraining/saveOrUpdateExamResult',
    // Any truthy isPass counts, so the number rises when an exam gets its first verdict.
    stored: (backend) => backend.use(examState).filter(({ isPass }) => isPass).length,
    async fill(phone) {
      await phone.open('DriverExam', { trainId: 2, examResultId: 2 });
      await chooseAnswers(phone, ALL_RIGHT);
    },
    press: (phone) => phone.tap('提交'),
  },

  'an assessment': {
    path: '/api/appCourse/submitExamResultAndFinish',
    // Looks at one course only, so the number goes from 0 to 1 and no further.
    stored: (backend) => (byId(backend.use(courseState).courses, COURSE.document).isPass ? 1 : 0),
    async fill(phone) {
      const courseId = COURSE.document;
      // Opened first, so that the document's screen lies beneath the assessment, as it does when a
      // driver comes from there.
      await phone.open('Material', { courseId, type: 'headquarter', title: '夏季行车安全手册' });
      await phone.open('Assessment', { courseId, examContent: assessmentQuestions, from: 'material' });
      await chooseAnswers(phone, ALL_RIGHT);
    },
    press: (phone) => phone.tap('提交'),
  },
});

/*
 * Translates between the back end's assessment data and the general exam form. Questions go in
 * through `questionsOf`, which adds letters, points and a heading; the total score comes out
 * through `submissionOf`, which adds the verdict. `hasResult` then tells whether a course record
 * already shows that verdict.
 */
import type { AssessmentQuestion, Course, CourseId } from '../course/types';
import { isFailed } from '../exam/rules';
import type { Question, QuestionType } from '../exam/types';
import { hasPassed } from '../study/rules';
import type { AssessmentParams, AssessmentSubmission } from './types';

export const PASS_SCORE = 80;
/**
 * The same for each question whatever its kind, so four questions' worth equals PASS_SCORE.
 */
const POINTS = 20;

/**
 * A type that is not listed leaves the kind blank in the heading: 【，20分】.
 */
const KINDS: Partial<Record<QuestionType, string>> = {
  QUESTION_TRUE_FALSE: '判断题',
  QUESTION_SINGLE_CHOICE: '单选题',
  QUESTION_MULTIPLE_CHOICE: '多选题',
};

function toQuestion({ questionType: type, ...question }: AssessmentQuestion): Question {
  return {
    title: `【${(type && KINDS[type]) ?? ''}，${POINTS}分】${question.questionName ?? ''}`,
    type,
    options: (question.questionOptions ?? []).map((text, position) => {
      // Position 2 gives 65 + 2 = 67, the letter C. These letters have to match those in
      // `questionAnswer`.
      const flag = String.fromCharCode('A'.charCodeAt(0) + position);
      return { flag, label: `${flag}、${text}` };
    }),
    rightFlags: [...(question.questionAnswer ?? [])],
    points: POINTS,
    analysis: question.questionAnalysis ?? '',
  };
}

export const questionsOf = (examContent: AssessmentParams['examContent']) =>
  Array.isArray(examContent) ? examContent.map(toQuestion) : [];

/** The result is the driver's own. */
export const hasResult = (course: Course, { isPass }: AssessmentSubmission) =>
  Boolean(course.isPass) && hasPassed(course) === (isPass === 'AUDIT_RESULT_PASS');

export const submissionOf = (courseId: CourseId | undefined, userScore: number): AssessmentSubmission => ({
  courseId,
  userScore,
  isPass: isFailed(userScore, PASS_SCORE) ? 'AUDIT_RESULT_UNPASS' : 'AUDIT_RESULT_PASS',
  studyMode: 'ONLINE',
});

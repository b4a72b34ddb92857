/*
 * Pins down the exam rules on questions made by the converters of the induction exam and the
 * assessment, so that the raw shapes are covered along with the scoring.
 */
import { questionsOf, submissionOf } from '../assessment/rules';
import { toQuestion } from '../induction/rules';
import { BLANK_SHEET, isComplete, scoreOf, totalOf, withAnswer, withFlag } from './rules';

// Order does not matter, but a part of the answer, a wrong flag in a list of the right length, and
// a surplus flag each earn 0.
test.each([
  [['C', 'A'], 5],
  [['A'], 0],
  [['A', 'B'], 0],
  [['A', 'B', 'C'], 0],
  ['', 0],
])('the answer %p to "AC" scores %d', (answer, score) => {
  expect(scoreOf(toQuestion({ questionAnswer: 'AC', questionScore: '5' }), answer)).toBe(score);
});

// The option 80 becomes the label "80" with the flag "8", which matches the answer 8 once that is
// text too.
test('numbered options and their answer may come as numbers', () => {
  const question = toQuestion({ questionOptions: [{ optionContent: 80 }], questionAnswer: 8, questionScore: 5 });
  expect(question.options).toEqual([{ flag: '8', label: '80' }]);
  expect(scoreOf(question, '8')).toBe(5);
});

// Unticking A leaves an empty list, so the entry goes from `answerObj` and the 20 points are
// overwritten with 0.
test('unticking the last box leaves the question unanswered, and an empty paper is never complete', () => {
  const answered = withAnswer(BLANK_SHEET, { index: 1, quesAns: withFlag('', 'A', true), score: 20 });
  const cleared = withAnswer(answered, { index: 1, quesAns: withFlag(['A'], 'A', false), score: 0 });
  expect([isComplete(answered, 1), totalOf(answered)]).toEqual([true, 20]);
  expect([isComplete(cleared, 1), totalOf(cleared)]).toEqual([false, 0]);
  expect(isComplete(BLANK_SHEET, 0)).toBe(false);
});

// The fifth option must get E, and a score of exactly 80 must pass.
test('an assessment letters its options past D and passes from 80', () => {
  const [question] = questionsOf([{ questionOptions: [...'甲乙丙丁戊'], questionAnswer: ['E'] }]);
  expect(question?.options.at(-1)).toEqual({ flag: 'E', label: 'E、戊' });
  expect([60, 80].map((score) => submissionOf(1, score).isPass)).toEqual(['AUDIT_RESULT_UNPASS', 'AUDIT_RESULT_PASS']);
});

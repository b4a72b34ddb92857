/*
 * Converts induction exam records to the common question shape, filling in for null fields, and
 * reads verdicts off the result rows.
 */
import { WHETHER_YES, WHETHER_YES_KEY } from '@/core/enums';
import { isAlike } from '@/core/isAlike';
import type { Question } from '../exam/types';
import type { ExamQuestion, ExamResultRow, ExamSubmission } from './types';

export const toQuestion = (question: ExamQuestion): Question => ({
  title: question.questionName ?? '',
  type: question.questionType,
  options: (question.questionOptions ?? []).map(({ optionContent }) => {
    // An option "A. Yes" gets the flag "A" and keeps its full text as label.
    const label = String(optionContent ?? '');
    return { flag: label.charAt(0), label };
  }),
  rightFlags: [...String(question.questionAnswer ?? '')],
  points: Number(question.questionScore) || 0,
  analysis: question.questionAnalysis ?? '',
});

export const isPassed = ({ isPass }: ExamResultRow) => isPass?.key === WHETHER_YES_KEY;

/**
 * Looks for the row that a submission left behind: same exam, same verdict. The middle test
 * matters for a fail, since an exam never taken is not passed either and would match.
 */
export const hasResult = (row: ExamResultRow, { trainId, isPass }: ExamSubmission) =>
  isAlike(row.trainId, trainId) && Boolean(row.isPass) && isPassed(row) === (isPass === WHETHER_YES.name);

export function verdictOf(row: ExamResultRow) {
  // Must come first, or an exam never taken would read as failed.
  if (!row.isPass) return '未考试';
  return isPassed(row) ? '合格' : '不合格';
}

import { WHETHER_YES_KEY } from '@/core/enums';
import type { Question } from '../exam/types';
import type { ExamQuestion, ExamResultRow } from './types';

export const toQuestion = (question: ExamQuestion): Question => ({
  title: question.questionName ?? '',
  type: question.questionType,
  options: (question.questionOptions ?? []).map(({ optionContent }) => ({
    flag: optionContent?.charAt(0) ?? '',
    label: optionContent ?? '',
  })),
  rightFlags: [...(question.questionAnswer ?? '')],
  points: Number(question.questionScore) || 0,
  analysis: question.questionAnalysis ?? '',
});

export const isPassed = ({ isPass }: ExamResultRow) => isPass?.key === WHETHER_YES_KEY;

export function verdictOf(row: ExamResultRow) {
  if (!row.isPass) return '未考试';
  return isPassed(row) ? '合格' : '不合格';
}

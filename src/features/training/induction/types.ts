import type { ExamInfo } from '@/core/api/induction';
import type { EnumRecord, Whether } from '@/core/enums';
import type { QuestionType } from '../exam/types';

export type ExamIds = Pick<ExamInfo, 'trainId' | 'examResultId'>;

export interface ExamResultRow extends ExamIds {
  trainName?: string;
  /** Absent until the first attempt. */
  isPass?: EnumRecord | null;
  examTime?: string | null;
}

export interface ExamQuestion {
  questionName?: string | null;
  /** The first character of an option is its flag. */
  questionOptions?: { optionContent?: string | number | null }[] | null;
  questionType?: QuestionType;
  questionScore?: number | string;
  /** The right flags without separators, such as "AC". */
  questionAnswer?: string | number | null;
  questionAnalysis?: string | null;
}

export interface Exam {
  passScore?: number;
  trainName?: string;
  questions?: ExamQuestion[] | null;
}

export interface ExamSubmission extends ExamIds {
  userScore: number;
  isPass: Whether;
}

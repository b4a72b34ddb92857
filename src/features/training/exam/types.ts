export type QuestionType = 'QUESTION_TRUE_FALSE' | 'QUESTION_SINGLE_CHOICE' | 'QUESTION_MULTIPLE_CHOICE';

/** A question of the induction exam or of an assessment, ready to be drawn and scored. */
export interface Question {
  /** Follows the question's number. */
  title: string;
  type?: QuestionType;
  options: { flag: string; label: string }[];
  rightFlags: string[];
  points: number;
  analysis: string;
}

/** One flag, or the flags of a multiple choice. */
export type QuestionAnswer = string | string[];

/** Both by question number, counted from 1. An unanswered question has no entry in `answerObj`. */
export interface AnswerSheet {
  answerObj: Record<number, QuestionAnswer>;
  scoreObj: Record<number, number>;
}

export interface ChosenAnswer {
  index: number;
  quesAns: QuestionAnswer;
  score: number;
}

/*
 * Scores answers, files them in a sheet and judges the total. The functions are pure and return
 * new values, so a sheet held in a store is not changed in place. An answer built by `withFlag`
 * and rated by `scoreOf` goes into the sheet through `withAnswer`, from which completeness and
 * total are then read.
 */
import type { AnswerSheet, ChosenAnswer, Question, QuestionAnswer } from './types';

export const BLANK_SHEET: AnswerSheet = { answerObj: {}, scoreObj: {} };

/**
 * Brings both forms of an answer to a list: '' gives [], 'A' gives ['A'], and ['A', 'C'] stays as
 * it is.
 */
export const flagsOf = (answer: QuestionAnswer) => [answer].flat().filter(Boolean);

/** All or nothing, in any order. */
export function scoreOf({ rightFlags, points }: Question, answer: QuestionAnswer) {
  const chosen = flagsOf(answer);
  // Equal length rules out surplus flags and `every` rules out missing ones, given that no flag is
  // repeated.
  return chosen.length === rightFlags.length && rightFlags.every((flag) => chosen.includes(flag)) ? points : 0;
}

export function withFlag(answer: QuestionAnswer, flag: string, ticked: boolean) {
  // Taking the flag out first keeps a second tick from adding it twice.
  const others = flagsOf(answer).filter((chosen) => chosen !== flag);
  return ticked ? [...others, flag] : others;
}

export function withAnswer({ answerObj, scoreObj }: AnswerSheet, { index, quesAns, score }: ChosenAnswer): AnswerSheet {
  // The old entry is dropped first, because `isComplete` counts keys and an emptied answer must
  // not leave one behind.
  const { [index]: _replaced, ...others } = answerObj;
  return {
    answerObj: quesAns.length > 0 ? { ...others, [index]: quesAns } : others,
    scoreObj: { ...scoreObj, [index]: score },
  };
}

/** An exam without questions, such as one that failed to load, can never be handed in. */
export const isComplete = ({ answerObj }: AnswerSheet, questionCount: number) =>
  questionCount > 0 && Object.keys(answerObj).length === questionCount;

export const totalOf = ({ scoreObj }: AnswerSheet) => Object.values(scoreObj).reduce((sum, score) => sum + score, 0);

/**
 * Reaching the pass mark is enough: with 80, a score of 79 fails and 80 does not. Without a mark
 * the comparison is with NaN, which is false.
 */
export const isFailed = (score: number, passScore: number | string | undefined) => score < Number(passScore);

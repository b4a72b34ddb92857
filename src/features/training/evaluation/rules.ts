/*
 * Holds the evaluation's questions and the arithmetic between stars, points and the record that is
 * sent. Scores are kept as an array whose positions follow QUESTIONS; reordering the questions
 * would attach scores to the wrong fields in `evaluationOf`.
 */
import { holds } from '@/core/isAlike';
import type { CourseId, Evaluation } from '../course/types';

/**
 * Five levels make 25 points a question, and four questions make 100.
 */
export const POINTS_PER_STAR = 5;
export const ADVICE_LIMIT = 500;

const SATISFACTION = ['非常差', '差', '一般', '满意', '非常满意'];

/** In the order of `inputScore`. */
export const QUESTIONS = [
  { category: '【满意度】', text: '1、您对本场培训的评价如何？  （25%）', levels: SATISFACTION },
  { category: '【有效性】', text: '2、您觉得本场培训对您的帮助程度？  （25%）', levels: SATISFACTION },
  {
    category: '【专业性】',
    text: '3、本次课程讲述了我想听的知识和技能，还讲解了在具体场景中的应用？  （25%）',
    levels: ['不符合', '不太符合', '一般', '较符合', '非常符合'],
  },
  {
    category: '【熟悉度】',
    text: '4、本次课程前充分的准备教材完善，对课程内容熟悉程度  （25%）',
    levels: ['不充分', '不太充分', '一般', '较充分', '非常充分'],
  },
];

/** `star` counts from 0. */
export const scoreOfStar = (star: number) => (star + 1) * POINTS_PER_STAR;

/**
 * Returns a new array with one entry for each question, filling gaps with 0. Star 3 on question 1
 * of [0, 0, 0, 0] gives [0, 20, 0, 0].
 */
export const withStar = (scores: readonly number[], question: number, star: number) =>
  QUESTIONS.map((_, position) => (position === question ? scoreOfStar(star) : (scores[position] ?? 0)));

/**
 * The sum is derived here: [25, 20, 15, 10] gives a `scoreNum` of 70.
 */
export function evaluationOf(courseInfoId: CourseId, scores: readonly number[], adviceRemark: string): Evaluation {
  const [satisfactionNum = 0, effectiveNum = 0, specialNum = 0, understandNum = 0] = scores;
  const scoreNum = satisfactionNum + effectiveNum + specialNum + understandNum;
  return { courseInfoId, adviceRemark, effectiveNum, satisfactionNum, specialNum, understandNum, scoreNum };
}

/**
 * Compares the four scores and the advice; the course id and the derived sum are left out.
 */
export const isEvaluatedSo = (held: Evaluation, { courseInfoId: _, scoreNum: _sum, ...entries }: Evaluation) =>
  holds(held, entries);

/**
 * The lowest star already gives 5 points, so 0 can only mean unanswered.
 */
export const isAnswered = (scores: readonly number[]) => QUESTIONS.every((_, position) => scores[position]);

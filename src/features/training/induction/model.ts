/*
 * Holds the paged exam list and the current attempt in one store, which the list, the paper and
 * the review share. Both loads are wrapped in `latestOnly` and ask `isCurrent` after their wait,
 * so an answer overtaken by a newer call changes nothing.
 */
import { latestOnly } from '@/core/async/latestOnly';
import { dataOf, isAnswered } from '@/core/http/envelope';
import { defineModel } from '@/core/store/defineModel';
import { BLANK_SHEET } from '../exam/rules';
import * as api from './api';
import type { Exam, ExamIds, ExamQuestion, ExamResultRow } from './types';

export const PAGE_SIZE = 10;

/** The driver's induction exams, and the attempt at one of them. */
export const driverExam = defineModel('driverExam', {
  state: {
    /** False while the stand-alone exam list is open. */
    isInit: true,
    examDataSource: [] as ExamResultRow[],
    total: 0,
    pageSize: PAGE_SIZE,
    examInfo: {} as Omit<Exam, 'questions'>,
    isExamLost: false,
    examQueList: [] as ExamQuestion[],
    ...BLANK_SHEET,
  },
  effects: ({ update, getState, resetState }) => ({
    // Blanks the answers but keeps the loaded exam.
    initPage: async () => update(BLANK_SHEET),

    // Clears the attempt and leaves the list with its total alone.
    reset: async () => resetState('examInfo', 'examQueList', 'answerObj', 'scoreObj'),

    selectExamResultPage: latestOnly(async (query: { page?: number; pageSize?: number }, isCurrent) => {
      const { page = 1, pageSize = PAGE_SIZE } = query;
      const answer = await api.selectExamResultPage({ page, rows: pageSize });
      const data = dataOf(answer);
      // After a failed or overtaken load the rows already held stay; the caller still gets the
      // answer.
      if (!data || !isCurrent()) return answer;
      // Page 1 replaces the rows and later pages are added: 10 held rows and 4 from page 2 make
      // 14.
      const held = page === 1 ? [] : getState().examDataSource;
      update({ examDataSource: [...held, ...(data.rows ?? [])], total: data.total ?? 0 });
      return answer;
    }),

    selectExam: latestOnly(async (fields: Pick<ExamIds, 'trainId'>, isCurrent) => {
      // Withdrawn before the request, so the notice of a failed load does not stand during the
      // next try.
      update({ isExamLost: false });
      const answer = await api.selectExamById(fields);
      if (!isCurrent()) return;
      update({ isExamLost: !isAnswered(answer) });
      const exam = dataOf(answer);
      if (!exam) return;
      const { passScore, trainName, questions } = exam;
      // Questions and blank sheet go in together, because answers are keyed by number alone and
      // old ones would attach to the new questions.
      update({ examInfo: { passScore, trainName }, examQueList: questions ?? [], ...BLANK_SHEET });
    }),
  }),
});

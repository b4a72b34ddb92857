/*
 * Declares the requests for induction exams: a page of results, one exam with its questions, and
 * the saving of an attempt.
 */
import { postForm, postJson } from '@/core/http/endpoints';
import type { Page } from '@/core/http/envelope';
import type { Exam, ExamIds, ExamResultRow, ExamSubmission } from './types';

/** `rows` is the page size. */
export const selectExamResultPage = postJson<{ page: number; rows: number }, Page<ExamResultRow>>(
  '/api/inductionTraining/selectExamResultPage',
);
/**
 * Goes through `postForm`, unlike its two neighbours.
 */
export const selectExamById = postForm<Pick<ExamIds, 'trainId'>, Exam>('/api/inductionTraining/selectExamById');
export const saveOrUpdateExamResult = postJson<ExamSubmission>('/api/inductionTraining/saveOrUpdateExamResult');

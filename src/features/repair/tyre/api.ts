/*
 * Declares the back-end calls for tyre reports: the check on the faulty vehicle goes as a form
 * post, the insert and the paged search as JSON.
 */
import { postForm, postJson } from '@/core/http/endpoints';
import type { Page } from '@/core/http/envelope';
import type { TyreReport, TyreReportRecord } from './types';

export const insert = postJson<TyreReport>('/api/tyreReport/insert');
export const selectReportRecord = postJson<
  { queryData: object; page: number; pageSize: number },
  Page<TyreReportRecord>
>('/api/tyreReport/selectReportRecord');
export const checkWhetherCanOrder = postForm<{ brokenCarId: string }>('/api/tyreReport/checkWhetherCanOrder');

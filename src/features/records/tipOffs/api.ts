/*
 * Posts to the tip-off endpoints: the paged list, the news check, one record, and the two ways to
 * save.
 */
import { postForm, postJson } from '@/core/http/endpoints';
import type { Page } from '@/core/http/envelope';
import type { PageRequest, RecordId } from '../types';
import type { TipOffBody, TipOffRecord } from './types';

export const fetchCharacterReportList = postJson<PageRequest, Page<TipOffRecord>>('/api/characterReport/selectPage');
/** Answers a number above 0 when the history has news. */
export const changeCharacterReport = postJson<void, number>('/api/characterReport/selectChange');
/**
 * The id is optional because the edit form's detail starts as an empty object.
 */
export const fetchCharacterReportDetailById = postForm<{ reportId?: RecordId }, TipOffRecord>(
  '/api/characterReport/selectId',
);
export const insertCharacterReport = postJson<TipOffBody>('/api/characterReport/insert');
/**
 * Shares its body type with the insert, where reportId is optional. The edit form adds the id
 * itself.
 */
export const updateCharacterReport = postJson<TipOffBody>('/api/characterReport/update');

/*
 * Declares the endpoints of the trailer move registration: load the draft, save, submit or clear
 * it, and list past records by page.
 */
import { postForm, postJson } from '@/core/http/endpoints';
import type { Page } from '@/core/http/envelope';
import type { MoveTrailerRecord, MoveTrailerRecordBody } from './types';

export const moveTrailerRecordLoad = postJson<void, MoveTrailerRecord>('/api/moveTrailerRecord/load');
export const moveTrailerRecordSave = postJson<MoveTrailerRecordBody>('/api/moveTrailerRecord/save');
/**
 * Sent as a form, unlike the others, and needs the id of a saved registration.
 */
export const moveTrailerRecordClear = postForm<{ moveTrailerRecordId: number | string }>(
  '/api/moveTrailerRecord/clear',
);
export const moveTrailerRecordSubmit = postJson<MoveTrailerRecordBody>('/api/moveTrailerRecord/submit');
export const moveTrailerRecordList = postJson<{ page: number; pageSize: number }, Page<MoveTrailerRecord>>(
  '/api/moveTrailerRecord/list',
);

/*
 * Declares the requests for trailer bindings: recording one goes out as JSON, while both readings
 * send form fields.
 */
import { postForm, postJson } from '@/core/http/endpoints';
import type { Page } from '@/core/http/envelope';
import type { BindOperation, TrailerBindRecord } from './types';

export const insert = postJson<BindOperation>('/api/appBindTrailer/insert');
/**
 * Answers with a plain array, unlike the paged reading below.
 */
export const selectListByOrder = postForm<{ orderId?: string }, TrailerBindRecord[]>(
  '/api/appBindTrailer/selectListByOrder',
);
export const selectPageTrailer = postForm<{ page: number; pageSize: number }, Page<TrailerBindRecord>>(
  '/api/appBindTrailer/selectPage',
);

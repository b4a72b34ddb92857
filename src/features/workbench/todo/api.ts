/*
 * Declares the server calls for the to-do list: two post JSON, while selectById posts its id as a
 * form.
 */
import { postForm, postJson } from '@/core/http/endpoints';
import type { CertificateReport, EarlierReport, ReminderRecord } from './types';

export const fetchSelectList = postJson<void, ReminderRecord[]>('/api/appTodolist/selectList');
export const selectById = postForm<Pick<ReminderRecord, 'id'>, EarlierReport>('/api/appTodolist/selectById');
export const insertCertificateReport = postJson<CertificateReport>('/api/appTodolist/insertCertificateReport');

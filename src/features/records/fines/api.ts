/*
 * Declares the server calls for both kinds of fine, with the types of their requests and answers.
 * The kinds have parallel calls for page, single fine and appeal, but their filters and id fields
 * differ; `fineKinds` levels those differences.
 */
import { postForm, postJson } from '@/core/http/endpoints';
import type { Page } from '@/core/http/envelope';
import type { PageRequest, RecordId } from '../types';
import type { Appeal, AppealLocks, ConductFine, TimelinessFine } from './types';

export const selectCanAppeal = postJson<void, AppealLocks>('/api/fine/selectCanAppeal');

export const fineSelectPage = postJson<PageRequest<{ abnormalParentTypeList: string[] }>, Page<TimelinessFine>>(
  '/api/fine/selectPage',
);
/**
 * A form post, unlike the page and appeal calls, which send JSON.
 */
export const fineSelectOne = postForm<{ id?: RecordId }, TimelinessFine>('/api/fine/selectById');
export const fineAppeal = postJson<Appeal>('/api/fine/appeal');

export const conductFineSelectPage = postJson<
  PageRequest<{ fineDriverName?: string; dataType: string }>,
  Page<ConductFine>
>('/api/conductFine/selectPage');
/**
 * The id travels as `conductFineId` here, not as `id`.
 */
export const conductFineSelectOne = postForm<{ conductFineId?: RecordId }, ConductFine>('/api/conductFine/selectOne');
export const conductFineAppeal = postJson<Appeal>('/api/conductFine/appeal');

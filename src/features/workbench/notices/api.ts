/*
 * Defines the two notice requests, one to fetch a module's notice and one to mark a notice as
 * read.
 */
import { postForm } from '@/core/http/endpoints';

export interface ProclamationRecord {
  id?: number | string;
  title?: string;
  /** An HTML fragment. */
  content?: string | null;
  creatorName?: string;
  updateTime?: string | null;
  createTime?: string;
  /** The file ids of the banner's pictures. */
  annex?: string[] | null;
}

export interface NoticeQuery {
  /**
   * The model compares this text: '首页' fills the home notice, the other value the task notice.
   */
  module: '首页' | '我的任务';
  hasModal: boolean;
}

export const getQueryModule = postForm<NoticeQuery, ProclamationRecord>('/api/proclamation/selectQueryModule', {
  silentError: true,
});
export const updateProclamationRead = postForm<{ proclamationId: ProclamationRecord['id'] }>(
  '/api/proclamation/updateRead',
);

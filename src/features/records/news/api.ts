/*
 * Posts to the two news endpoints: one answers a page of items for a filter, the other a single
 * item's body by id.
 */
import { postForm, postJson } from '@/core/http/endpoints';
import type { Page } from '@/core/http/envelope';
import type { PageRequest } from '../types';
import type { News, NewsFilter, NewsItem } from './types';

export const selectPageNewsManage = postJson<PageRequest<NewsFilter>, Page<News>>('/api/newsManage/selectPage');
export const selectIdNewsManage = postForm<Pick<News, 'newsManageId'>, NewsItem>('/api/newsManage/selectId');

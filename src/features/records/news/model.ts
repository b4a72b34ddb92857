/*
 * Holds the news list for the manager news pages and fills it page by page. Each fetched page goes
 * through joinPage together with the rows already held, and sortNews then orders the joined rows
 * as a whole, so a pinned item from a later page can still move to the top.
 */
import type { PageQuery } from '@/components/paging/types';
import { latestOnly } from '@/core/async/latestOnly';
import { dataOf } from '@/core/http/envelope';
import { defineModel } from '@/core/store/defineModel';
import { joinPage } from '../joinPage';
import * as api from './api';
import { sortNews } from './rules';
import type { News } from './types';

const NO_FILTER = { createTimeLeft: '', createTimeRight: '', newsName: '', publisher: '' };

export const managerNews = defineModel('managerNews', {
  state: { newsDataSource: [] as News[], total: 0, pageSize: 20 },
  effects: ({ update, getState }) => ({
    selectPageNewsManage: latestOnly(async ({ page, pageSize }: PageQuery, isCurrent) => {
      const answer = await api.selectPageNewsManage({ page, pageSize, queryData: NO_FILTER });
      const arrived = dataOf(answer);
      // An answer without data, or one overtaken by a newer request, goes back to the caller and
      // leaves the held rows alone.
      if (!arrived || !isCurrent()) return answer;
      const { rows, total } = joinPage(getState().newsDataSource, arrived, page === 1);
      update({ newsDataSource: sortNews(rows), total });
      return answer;
    }),
  }),
});

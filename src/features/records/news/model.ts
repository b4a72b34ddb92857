import type { PageQuery } from '@/components/paging/types';
import { latestOnly } from '@/core/async/latestOnly';
import { dataOf } from '@/core/http/envelope';
import { defineModel } from '@/core/store/defineModel';
import { finishedFileIds } from '@/media/finishedFileIds';
import { joinPage } from '../joinPage';
import * as api from './api';
import { sortNews } from './rules';
import type { News } from './types';

const NO_FILTER = { createTimeLeft: '', createTimeRight: '', newsName: '', publisher: '' };

export const managerNews = defineModel('managerNews', {
  state: { newsDataSource: [] as News[], total: 0, pageSize: 20, pdfUrlList: [] as string[], newsContent: '' },
  effects: ({ update, getState, resetState }) => ({
    selectPageNewsManage: latestOnly(async ({ page, pageSize }: PageQuery, isCurrent) => {
      const answer = await api.selectPageNewsManage({ page, pageSize, queryData: NO_FILTER });
      const arrived = dataOf(answer);
      if (!arrived || !isCurrent()) return answer;
      const { rows, total } = joinPage(getState().newsDataSource, arrived, page === 1);
      update({ newsDataSource: sortNews(rows), total });
      return answer;
    }),

    selectIdNewsManage: latestOnly(async (news: Pick<News, 'newsManageId'>, isCurrent) => {
      resetState('newsContent', 'pdfUrlList');
      const item = dataOf(await api.selectIdNewsManage(news));
      if (item && isCurrent())
        update({ newsContent: item.newsContent ?? '', pdfUrlList: finishedFileIds(item.attachInfo) });
    }),
  }),
});

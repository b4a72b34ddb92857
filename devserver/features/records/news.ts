/*
 * Serves company news built from a short list of titles, as a page or one item at a time. Opening
 * an item raises its view count in the shared list, so later requests see the new figure.
 */
import type { News, NewsItem } from '@/features/records/news/types';
import { defineEnum } from '../../framework/enums';
import { defineEndpoints, defineState } from '../../framework/feature';
import { byId, type PageQuery, paged } from '../../framework/rows';

const priority = defineEnum(95200, { TOP: '置顶', ORDINARY: '普通' });

const TITLES = ['端午节期间运输安排', '五月安全标兵名单', '夏季高温行车安全通知', '公里提成标准调整说明'];

/**
 * Offsets of -1, -7, -13 and -19 put the titles in newest-first order, and the view counts start
 * at 126, 341, 556 and 771. Only the third title is pinned.
 */
export const newsState = defineState(({ clock, files }) => ({
  news: TITLES.map((newsName, index): News & NewsItem & { id: number } => ({
    id: index + 1,
    newsManageId: index + 1,
    newsName,
    createTime: clock.time(-1 - index * 6),
    browseVolume: String(126 + index * 215),
    priority: index === 2 ? priority.TOP : priority.ORDINARY,
    newsContent: `各车队：现将《${newsName}》印发给你们，请组织全体驾驶员学习。`,
    attachInfo: [files.pdf(newsName)],
  })),
}));

export const newsEndpoints = defineEndpoints(({ json, form, use }) => {
  const { news } = use(newsState);

  json<PageQuery>('/api/newsManage/selectPage', (query) => paged(news, query));
  form('/api/newsManage/selectId', ({ newsManageId }) => {
    const item = byId(news, newsManageId);
    // The count is stored as text, so it must become a number before adding: "126" turns into
    // "127", not "1261".
    item.browseVolume = String(Number(item.browseVolume) + 1);
    return item;
  });
});

import { tulvFetch } from '@/core/http/envelope';
import { defineModel } from '@/core/store/defineModel';
import * as api from './api';
import type { StockingMonth } from './types';

/** Which parts a service provider should keep in stock, month by month. Both effects reject on failure. */
export const stockingNotice = defineModel('stockingNotice', {
  state: {
    noticeDatas: [] as StockingMonth[],
    noticeTotal: 0,
    /** The month last opened. */
    noticeDetail: {} as StockingMonth,
  },
  effects: ({ update, getState }) => ({
    /** The server sends every month at once. */
    async queryStockingNoticeDatas() {
      const answer = await tulvFetch(api.selectMonthStList);
      const noticeDatas = answer.data ?? [];
      update({ noticeDatas, noticeTotal: noticeDatas.length });
      return answer;
    },

    queryNoticeDetailDatas({ page, pageSize }: { page: number; pageSize: number }) {
      const { servicerId, stockMonth } = getState().noticeDetail;
      return tulvFetch(api.selectMonthStockInfo, { page, pageSize, queryData: { servicerId, stockMonth } });
    },
  }),
});

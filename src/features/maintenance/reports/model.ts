import { isSuccess } from '@/core/http/envelope';
import { defineModel } from '@/core/store/defineModel';
import * as api from './api';
import { initialLists, listLoader } from './reportLists';

/** A service provider's three lists of maintenance reports. */
export const maintenance = defineModel('maintenance', {
  state: { ...initialLists, rejectedTipNum: 0 },
  effects: ({ update, getState }) => {
    const onRejectedTotal = (rejectedTipNum: number) => update({ rejectedTipNum });
    const loaderOf = listLoader({ fetchPage: api.getMaintainReportList, getState, update, onRejectedTotal });
    const loaders = {
      incomplete: loaderOf('incomplete'),
      finished: loaderOf('finished'),
      rejected: loaderOf('rejected'),
    };
    return {
      getIncompleteMaintainReportList: loaders.incomplete,
      getFinishedMaintainReportList: loaders.finished,
      getRejectedMaintainReportList: loaders.rejected,

      /** A changed report belongs among the open ones, and its card may stand on the tab in view. */
      async reloadAfterChange() {
        const lists = new Set(['incomplete', getState().shownList] as const);
        await Promise.all([...lists].map((list) => loaders[list]({ page: 1, isRefresh: true })));
      },

      async selectRejectCount() {
        const answer = await api.selectRejectCount({});
        if (isSuccess(answer)) onRejectedTotal(answer.data || 0);
      },
    };
  },
});

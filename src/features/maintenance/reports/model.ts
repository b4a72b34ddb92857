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

      /** A changed report belongs among the open ones, and its card may stand on the tab in view. Gives the latter. */
      async reloadAfterChange() {
        const { shownList } = getState();
        const query = { page: 1, isRefresh: true };
        const open = loaders.incomplete(query);
        return shownList === 'incomplete' ? open : loaders[shownList](query);
      },

      async selectRejectCount() {
        const answer = await api.selectRejectCount({});
        if (isSuccess(answer)) onRejectedTotal(answer.data || 0);
      },
    };
  },
});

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
    return {
      getIncompleteMaintainReportList: loaderOf('incomplete'),
      getFinishedMaintainReportList: loaderOf('finished'),
      getRejectedMaintainReportList: loaderOf('rejected'),

      async selectRejectCount() {
        const answer = await api.selectRejectCount({});
        if (isSuccess(answer)) onRejectedTotal(answer.data || 0);
      },
    };
  },
});

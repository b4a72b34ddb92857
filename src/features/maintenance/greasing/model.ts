import { showAlert } from '@/core/alerts';
import { latestOnly } from '@/core/async/latestOnly';
import { singleFlight } from '@/core/async/singleFlight';
import { dataOf, isSuccess } from '@/core/http/envelope';
import { popToIfExistsElseNavigate } from '@/core/navigation/goBack';
import { navigationRef } from '@/core/navigation/root';
import { defineModel } from '@/core/store/defineModel';
import { toast } from '@/platform/toast';
import * as api from '../reports/api';
import { initialLists, listLoader } from '../reports/reportLists';
import type { ButterCost, ButterCostQuery, Id, MaintainReport } from '../reports/types';

/** A service provider's greasing reports. */
export const beatButter = defineModel('beatButter', {
  state: {
    ...initialLists,
    butterRejectedTipNum: 0,
    /** The report in the form. */
    dataSource: {} as MaintainReport,
    butterCarAndCost: {} as ButterCost,
  },
  effects: ({ update, getState }) => {
    const onRejectedTotal = (butterRejectedTipNum: number) => update({ butterRejectedTipNum });
    const loaderOf = listLoader({
      fetchPage: (query) => api.selectButterPage({ ...query, pageSize: getState().pageSize }),
      getState,
      update,
      onRejectedTotal,
    });
    const lists = {
      getIncompleteButterList: loaderOf('incomplete'),
      getFinishedButterList: loaderOf('finished'),
      getRejectedButterList: loaderOf('rejected'),
    };

    return {
      ...lists,

      async selectButterRejectCount() {
        const answer = await api.selectButterRejectCount({});
        if (isSuccess(answer)) onRejectedTotal(answer.data || 0);
      },

      selectButterDetail: latestOnly(async (report: { id: Id }, isCurrent) => {
        const answer = await api.selectButterDetail(report);
        if (isCurrent() && isSuccess(answer)) update({ dataSource: answer.data ?? {} });
      }),

      selectButterCarAndCost: latestOnly(async (query: ButterCostQuery, isCurrent) => {
        const answer = await api.selectButterCarAndCost(query);
        if (!isCurrent()) return answer;
        update({ butterCarAndCost: dataOf(answer)?.[0] ?? {} });
        if (!isSuccess(answer) && answer?.message) showAlert(answer.message);
        return answer;
      }),

      insertButterReport: singleFlight(async (report: object) => {
        const answer = await api.insertButterReport(report);
        const saved = isSuccess(answer);
        if (answer?.message) (saved ? toast.success : toast.error)(answer.message);
        if (!saved) return;
        for (const load of Object.values(lists)) await load({ page: 1, isRefresh: true });
        popToIfExistsElseNavigate(navigationRef, 'BeatButter', { refresh: true });
      }),
    };
  },
});

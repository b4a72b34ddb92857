import { createLatest } from '@/core/async/latestOnly';
import { type Answer, dataOf, isAnswered, isSuccess, isTransportFailure } from '@/core/http/envelope';
import type { Id } from '@/core/id';
import { popToIfExistsElseNavigate } from '@/core/navigation/goBack';
import { currentRoute, navigationRef } from '@/core/navigation/root';
import { defineModel } from '@/core/store/defineModel';
import { toast } from '@/platform/toast';
import * as api from '../reports/api';
import { initialLists, listLoader } from '../reports/reportLists';
import { withEnumNames } from '../reports/rules';
import type { MaintainReport, MaintainReportBody } from '../reports/types';

/** A service provider's greasing reports. */
export const beatButter = defineModel('beatButter', {
  state: {
    ...initialLists,
    butterRejectedTipNum: 0,
    /** The report in the form. */
    dataSource: {} as MaintainReport,
    isReportLost: false,
  },
  effects: ({ update, getState, resetState }) => {
    const onRejectedTotal = (butterRejectedTipNum: number) => update({ butterRejectedTipNum });
    let isUnreachable = false;
    const loaderOf = listLoader({
      async fetchPage(query) {
        const answer = await api.selectButterPage({ ...query, pageSize: getState().pageSize });
        isUnreachable = isTransportFailure(answer);
        return answer;
      },
      getState,
      update,
      onRejectedTotal,
    });
    const lists = {
      getIncompleteButterList: loaderOf('incomplete'),
      getFinishedButterList: loaderOf('finished'),
      getRejectedButterList: loaderOf('rejected'),
    };
    const beginDetail = createLatest();
    const beginVisit = createLatest();
    let visit = beginVisit();

    /** Shows an accepted change in the lists, and tells whether it was accepted. */
    async function reloadAfter(answer: Answer) {
      if (!isSuccess(answer)) return false;
      if (answer.message) toast.success(answer.message);
      for (const load of Object.values(lists)) {
        await load({ page: 1, isRefresh: true });
        // Each further list would keep the user waiting as long again.
        if (isUnreachable) break;
      }
      return true;
    }

    return {
      ...lists,

      async selectButterRejectCount() {
        const answer = await api.selectButterRejectCount({});
        if (isSuccess(answer)) onRejectedTotal(answer.data || 0);
      },

      /** Runs when the form opens and when it closes. Answers that are still on their way are dropped. */
      async clearForm() {
        beginDetail();
        visit = beginVisit();
        resetState('dataSource', 'isReportLost');
      },

      async selectButterDetail(report: { id: Id }) {
        const isCurrent = beginDetail();
        const answer = await api.selectButterDetail(report);
        if (!isCurrent()) return;
        update({ isReportLost: !isAnswered(answer) });
        if (isSuccess(answer)) update({ dataSource: answer.data ?? {} });
      },

      selectButterCarAndCost: api.selectButterCarAndCost,

      async insertButterReport(report: MaintainReportBody) {
        const isSameVisit = visit;
        const answer = await api.insertButterReport(report);
        if (!isSuccess(answer) && answer?.message) toast.error(answer.message);
        if ((await reloadAfter(answer)) && isSameVisit() && currentRoute() === 'BeatButterSubmission')
          popToIfExistsElseNavigate(navigationRef, 'BeatButter', { refresh: true });
      },

      async presentButterReport(report: { id: Id }) {
        const loaded = dataOf(await api.getMaintainReportDetail(report));
        if (loaded) await reloadAfter(await api.updateMaintainReportPresent(withEnumNames(loaded)));
      },

      async deleteButterReport(report: { id: Id }) {
        await reloadAfter(await api.deleteMaintainReport(report));
      },
    };
  },
});

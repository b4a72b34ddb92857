import { createLatest } from '@/core/async/latestOnly';
import { keepQuiet } from '@/core/async/quietly';
import { type Answer, isAnswered, isSuccess, isTransportFailure, type Page } from '@/core/http/envelope';
import type { Id } from '@/core/id';
import { defineModel } from '@/core/store/defineModel';
import * as api from '../reports/api';
import { initialLists, listLoader, type ReportList } from '../reports/reportLists';
import type { MaintainReport } from '../reports/types';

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
    const loaderOf = listLoader({
      fetchPage: (query) => api.selectButterPage({ ...query, pageSize: getState().pageSize }),
      getState,
      update,
      onRejectedTotal,
    });
    const lists = {
      incomplete: loaderOf('incomplete'),
      finished: loaderOf('finished'),
      rejected: loaderOf('rejected'),
    };
    const beginDetail = createLatest();

    return {
      getIncompleteButterList: lists.incomplete,
      getFinishedButterList: lists.finished,
      getRejectedButterList: lists.rejected,

      /** A changed report may have gone from any list to any other. Gives the one in view. */
      async reloadAfterChange() {
        const start = keepQuiet();
        const answers: Partial<Record<ReportList, Answer<Page<MaintainReport>>>> = {};
        for (const list of ['incomplete', 'finished', 'rejected'] as const) {
          const answer = await start(() => lists[list]({ page: 1, isRefresh: true }));
          answers[list] = answer;
          // Each further list would keep the user waiting as long again.
          if (isTransportFailure(answer)) break;
        }
        return answers[getState().shownList];
      },

      async selectButterRejectCount() {
        const answer = await api.selectButterRejectCount({});
        if (isSuccess(answer)) onRejectedTotal(answer.data || 0);
      },

      /** Runs when the form opens and when it closes. Answers that are still on their way are dropped. */
      async clearForm() {
        beginDetail();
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
    };
  },
});

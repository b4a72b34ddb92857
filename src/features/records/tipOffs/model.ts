/*
 * Holds the state shared by the tip-off form, its history and the detail page: the edit flag, the
 * news flag, one open record and the paged list. Effects write to it only after a successful
 * answer, apart from clearing a detail that belongs to another record. Opening a record also looks
 * up its attachment through basicData, where the edit form reads the file name.
 */
import type { PageQuery } from '@/components/paging/types';
import { latestOnly } from '@/core/async/latestOnly';
import { isSuccess } from '@/core/http/envelope';
import { basicData } from '@/core/models/basicData';
import { defineModel } from '@/core/store/defineModel';
import { attachmentIds } from '../attachmentIds';
import { joinPage } from '../joinPage';
import type { RecordId } from '../types';
import * as api from './api';
import type { Evidence, TipOffRecord } from './types';

/**
 * Without ids nothing is requested, and basicData keeps whatever it held. That does no harm to the
 * form, since formItems uses the name only beside an id.
 */
async function lookUpAttachment(evidence?: Evidence | null) {
  const ids = attachmentIds(evidence?.attachment);
  if (ids.length > 0) await basicData.getFileListByFileIds(ids);
}

export const tipOff = defineModel('tipOff', {
  state: {
    /** True while the history is open. */
    isEdit: false,
    hasNewMessage: false,
    detail: {} as Partial<TipOffRecord>,
    dataSource: [] as TipOffRecord[],
    total: 0,
  },
  effects: ({ update, getState, resetState }) => ({
    fetchCharacterReportDetailById: latestOnly(async ({ reportId }: { reportId?: RecordId }, isCurrent) => {
      // Clears another record's detail before waiting, so the edit form cannot show it meanwhile.
      // Rereading the same id keeps the detail in place.
      if (getState().detail.reportId !== reportId) resetState('detail');
      const answer = await api.fetchCharacterReportDetailById({ reportId });
      if (!isSuccess(answer) || !isCurrent()) return answer;
      // The detail is stored before the file lookup ends, so the edit form can appear first
      // without the name and start afresh when it arrives.
      update({ detail: answer.data ?? {} });
      await lookUpAttachment(answer.data?.evidenceInfo);
      return answer;
    }),

    fetchCharacterReportList: latestOnly(async ({ page, pageSize, isRefresh }: PageQuery, isCurrent) => {
      const answer = await api.fetchCharacterReportList({ page, pageSize, queryData: {} });
      if (!isSuccess(answer) || !isCurrent()) return answer;
      const { rows, total } = joinPage(getState().dataSource, answer.data, isRefresh);
      update({ dataSource: rows, total });
      return answer;
    }),

    // A failed check leaves the flag as it was, and an answer without data counts as 0.
    async changeCharacterReport() {
      const answer = await api.changeCharacterReport();
      if (isSuccess(answer)) update({ hasNewMessage: (answer.data ?? 0) > 0 });
    },
  }),
});

import { latestOnly } from '@/core/async/latestOnly';
import { isSuccess } from '@/core/http/envelope';
import { defineModel } from '@/core/store/defineModel';
import * as api from './api';
import type { CertificateReport, EarlierReport, ReminderRecord } from './types';

/** The driver's to-do items, and the certificate that he is reporting. */
export const certificateUpdate = defineModel('certificateUpdate', {
  state: {
    drawVisible: false,
    commissionRemind: [] as ReminderRecord[],
    /** The item whose drawer is open. */
    rowData: null as ReminderRecord | null,
    /** That item's rejected report. */
    queryData: {} as EarlierReport,
  },
  reducers: {
    openDrawer: (state, rowData: ReminderRecord) => ({ ...state, rowData, queryData: {}, drawVisible: true }),
  },
  effects: ({ update, getState }) => {
    const isOpen = (id: ReminderRecord['id']) => getState().drawVisible && getState().rowData?.id === id;

    const fetchSelectList = latestOnly(async (_: void, isCurrent) => {
      const answer = await api.fetchSelectList();
      if (isSuccess(answer) && isCurrent()) update({ commissionRemind: answer.data ?? [] });
      return answer;
    });

    return {
      fetchSelectList,
      /** After a change, and so without the spinner that takes the place of the list. */
      rereadList: fetchSelectList,

      async selectById({ id }: Pick<ReminderRecord, 'id'>) {
        const answer = await api.selectById({ id });
        if (isSuccess(answer) && isOpen(id)) update({ queryData: answer.data ?? {} });
        return answer;
      },

      insertCertificateReport: (report: CertificateReport) => api.insertCertificateReport(report),
    };
  },
});

import type { PageQuery } from '@/components/paging/types';
import { latestOnly } from '@/core/async/latestOnly';
import { dataOf, hasData } from '@/core/http/envelope';
import { defineModel } from '@/core/store/defineModel';
import { toastSuccess } from '../toastSuccess';
import type { RecordId } from '../types';
import * as api from './api';
import type { FraudMessage, FraudReply, FraudReportDetail, NewFraudReport } from './types';

export const fraudReport = defineModel('fraudReport', {
  state: { messageRecords: [] as FraudMessage[], detail: {} as FraudReportDetail },
  effects: ({ update, resetState }) => ({
    selectFraudReportRecords: (query: PageQuery) => api.selectFraudReportRecords({ queryData: {}, ...query }),

    insertFraudReport: async (report: NewFraudReport) => toastSuccess(await api.insertFraudReport(report)),
    insertDriverAppendFraud: async (reply: FraudReply) => toastSuccess(await api.insertDriverAppendFraud(reply)),

    selectFraudReportDetailById: latestOnly(async (report: { id: RecordId }, isCurrent) => {
      // Even the same report's earlier detail is stale: it lacks the file of the last reply.
      resetState('detail');
      const answer = await api.selectFraudReportDetailById(report);
      if (hasData(answer) && isCurrent()) update({ detail: answer.data });
      return answer;
    }),

    selectFraudMsgRecordByFraudReportId: latestOnly(async (report: { id: RecordId }, isCurrent) => {
      const answer = await api.selectFraudMsgRecordByFraudReportId(report);
      const messageRecords = dataOf(answer);
      if (Array.isArray(messageRecords) && isCurrent()) update({ messageRecords });
      return answer;
    }),
  }),
});

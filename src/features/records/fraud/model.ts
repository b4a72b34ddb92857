/*
 * Fetches the list of reports and holds the messages of the one being read; the list's rows are
 * only passed on, not stored.
 */
import type { PageQuery } from '@/components/paging/types';
import { latestOnly } from '@/core/async/latestOnly';
import { dataOf } from '@/core/http/envelope';
import { defineModel } from '@/core/store/defineModel';
import type { RecordId } from '../types';
import * as api from './api';
import type { FraudMessage } from './types';

export const fraudReport = defineModel('fraudReport', {
  state: { messageRecords: [] as FraudMessage[] },
  effects: ({ update }) => ({
    // `queryData` comes first, so a query that brings its own replaces the empty one.
    selectFraudReportRecords: (query: PageQuery) => api.selectFraudReportRecords({ queryData: {}, ...query }),

    selectFraudMsgRecordByFraudReportId: latestOnly(async (report: { id: RecordId }, isCurrent) => {
      const answer = await api.selectFraudMsgRecordByFraudReportId(report);
      const messageRecords = dataOf(answer);
      // An answer without a list, or one overtaken by a later call, leaves the held messages
      // alone.
      if (Array.isArray(messageRecords) && isCurrent()) update({ messageRecords });
      return answer;
    }),
  }),
});

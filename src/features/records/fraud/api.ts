/*
 * Typed calls for fraud reports: the list, a new report, a driver's reply, the detail and the
 * messages.
 */
import { postJson } from '@/core/http/endpoints';
import type { Page } from '@/core/http/envelope';
import type { PageRequest, RecordId } from '../types';
import type { FraudMessage, FraudReply, FraudReportDetail, FraudReportRow, NewFraudReport } from './types';

export const selectFraudReportRecords = postJson<PageRequest, Page<FraudReportRow>>(
  '/api/fraudReport/selectMobilePage',
);
/**
 * Takes the body made by `reportBody`, in which the files are already ids.
 */
export const insertFraudReport = postJson<NewFraudReport>('/api/fraudReport/insert');
export const insertDriverAppendFraud = postJson<FraudReply>('/api/fraudReport/insertDriverAppendFraud');
/**
 * The detail is read for its `attachInfo`, which the rows of the list don't have.
 */
export const selectFraudReportDetailById = postJson<{ id: RecordId }, FraudReportDetail>(
  '/api/fraudReport/selectDailyById',
);
/**
 * Answers a plain array, not a page.
 */
export const selectFraudMsgRecordByFraudReportId = postJson<{ id: RecordId }, FraudMessage[]>(
  '/api/fraudReport/selectFraudMsgRecordByFraudReportId',
);

import { DEFAULT_PAGE_SIZE } from '@/components/paging/types';
import { type Answer, dataOf, isAnswered } from '@/core/http/envelope';
import { selectFraudReportDetailById, selectFraudReportRecords } from './api';
import type { FraudReportDetail, NewFraudReport } from './types';

/** Looks for a report among the latest. Each has a file of its own, by which it is known. */
export async function findFiledReport({ reportName, attachInfo }: NewFraudReport): Promise<Answer<FraudReportDetail>> {
  const latest = await selectFraudReportRecords({ page: 1, pageSize: DEFAULT_PAGE_SIZE, queryData: {} });
  for (const row of dataOf(latest)?.rows ?? []) {
    if (row.reportName !== reportName) continue;
    const detail = await selectFraudReportDetailById({ id: row.fraudReportId });
    const isIt = dataOf(detail)?.attachInfo?.some((file) => attachInfo.map(String).includes(String(file)));
    if (isIt || !isAnswered(detail)) return detail;
  }
  return latest && { ...latest, data: null };
}

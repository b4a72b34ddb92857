import { DEFAULT_PAGE_SIZE } from '@/components/paging/types';
import { readRecords } from '@/core/paging/readPage';
import { selectFraudReportDetailById, selectFraudReportRecords } from './api';
import type { NewFraudReport } from './types';

/** The latest reports of a person, with their files. */
export const readLatestReports = ({ reportName }: NewFraudReport) =>
  readRecords(
    selectFraudReportRecords({ page: 1, pageSize: DEFAULT_PAGE_SIZE, queryData: {} }),
    (row) => row.reportName === reportName,
    ({ fraudReportId }) => selectFraudReportDetailById({ id: fraudReportId }),
  );

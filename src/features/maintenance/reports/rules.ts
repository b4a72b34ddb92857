import { dayRange, type Period } from '../shared/dayRange';
import type { MaintainReport, MaintainReportBody, OpenedReport, ReportFilter } from './types';

export const REPORT_STATUS_GROUP = '70000';
const DRAFT_KEY = 70001;
export const ITEMS_MISSING = '提报内容必须包含维保项，请先添加维保项再提交';

export const isDraft = (report: MaintainReport) => report.maintainReportStatus?.key === DRAFT_KEY;

export const openedReport = ({ id, accountNo, maintainReportStatus }: MaintainReport): OpenedReport => ({
  id,
  accountNo,
  maintainReportStatusKey: maintainReportStatus?.key,
});

/** A stored report is not offered for change until it has loaded: the empty form would be saved in its place. */
export const isMissing = (opened: OpenedReport | undefined, held: MaintainReport) => Boolean(opened?.id) && !held.id;

/** A loaded report as a card submits it. */
export const withEnumNames = (report: MaintainReport): MaintainReportBody => ({
  ...report,
  maintainReportStatus: report.maintainReportStatus?.name,
  repairPosition: report.repairPosition?.name,
});

export interface FilterValues {
  carTrailerId?: string | null;
  date?: Period;
  maintainReportStatus?: string[] | '' | null;
}

export function toReportFilter({ carTrailerId, date, maintainReportStatus }: FilterValues): ReportFilter {
  const { start, end } = dayRange(date);
  const filter = {
    carTrailerId,
    reportStartTime: start,
    reportEndTime: end,
    maintainReportStatus: maintainReportStatus?.[0],
  };
  return Object.fromEntries(Object.entries(filter).filter(([, value]) => value));
}

/*
 * Holds the greasing form's rules without touching state: when a report is locked, which cost
 * counts, how it is written, and how the entered values become the request body.
 */
import type { Id } from '@/core/id';
import { type Amount, toFixed } from '@/core/money';
import { finishedFileIds, type UploadValue } from '@/media/finishedFileIds';
import type { ReportValues } from '../reports/reportFields';
import type { ButterCost, MaintainReport, MaintainReportBody } from '../reports/types';
import { splitIdName } from '../shared/idName';

const READ_ONLY_KEYS = [70002, 70003, 70005, 70006];

export interface GreasingValues extends ReportValues {
  annexList: UploadValue;
}

/**
 * An undefined key equals none of the listed ones, so a report without a status is editable.
 */
export const isReadOnly = (statusKey: number | undefined) => READ_ONLY_KEYS.some((key) => key === statusKey);

/** The server's price for the plate, else the stored one, which holds for the report's own vehicle only. */
export const displayedCost = (plate: string, butterCarAndCost: ButterCost[] | null, report: MaintainReport) =>
  butterCarAndCost?.[0]?.cost || (plate === (report.carTrailerId ?? '') ? (report.cost ?? undefined) : undefined);

/**
 * Anything that doesn't parse to a finite number gives '--': undefined becomes the text
 * "undefined", which parses to NaN. A cost of 0 is finite and is shown as an amount.
 */
export const costText = (cost: Amount) =>
  Number.isFinite(Number.parseFloat(String(cost))) ? `${toFixed(cost)}元` : '--';

export function greasingBody(
  values: GreasingValues,
  { report, cost, servicerId }: { report: MaintainReport; cost: Amount; servicerId: Id | undefined },
): MaintainReportBody {
  // The site field holds id and name in one value, which the server wants as two.
  const site = splitIdName(values.servicerSiteConfig);
  return {
    afterPhotos: finishedFileIds(values.annexList).map((after_photo) => ({ after_photo })),
    cost,
    servicerId,
    servicerZoneId: site.id,
    servicerSiteName: site.name,
    id: report.id || undefined,
    accountNo: report.accountNo || undefined,
    rejectBy: report.rejectBy || undefined,
    carTrailerId: values.carTrailerId,
    servicerName: values.servicerName,
    maintainReportRemark: values.maintainReportRemark,
  };
}

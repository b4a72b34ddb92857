import type { EnumRecord } from '@/core/enums';

export type Id = number | string;
type Amount = number | string | null;

/** A part used for an item. Rows from the server name some fields differently from the rows that are sent. */
export interface MaterialDetail {
  id?: Id | null;
  maintainDetailId?: Id | null;
  /** Whether it is one of the carrier's own parts: a key, a name or a whole record. */
  ifOwnMat?: number | string | EnumRecord | null;
  matId?: Id;
  detail?: string | null;
  partName?: string | null;
  partBrand?: string | null;
  partModel?: string | null;
  unit?: string;
  warehouseArea?: string;
  number?: Amount;
  partNum?: Amount;
  unit_price?: Amount;
  hour_cost?: Amount;
  hourCost?: Amount;
  sum_cost?: Amount;
  afterPhotos?: unknown[] | null;
  targetDetailId?: Id;
}

export interface MaintainItem {
  materialDetailList?: MaterialDetail[] | null;
}

export interface MaintainReportBody {
  id?: Id;
  accountMaintainDetails?: MaintainItem[] | null;
}

/** A maintenance report or a greasing report. */
export interface MaintainReport extends MaintainReportBody {
  accountNo?: string;
  maintainReportStatus?: EnumRecord | null;
  repairPosition?: EnumRecord | null;
  reportTime?: string | null;
  carTrailerId?: string;
  relationCarTrailerId?: string | null;
  servicerSiteName?: string;
  mileage?: Amount;
  remark?: string | null;
}

/** Only keys that have a value. */
export interface ReportFilter {
  carTrailerId?: string;
  reportStartTime?: string;
  reportEndTime?: string;
  maintainReportStatus?: string;
}

export interface ReportPageQuery extends ReportFilter {
  page: number;
  pageSize: number;
  sign: number;
}

export interface Servicer {
  serviceId?: Id;
  servicerName?: string;
  servicerZoneList?: { id: Id; servicerSiteName?: string; warehouseArea?: string }[] | null;
}

export interface ButterCostQuery {
  maintainId?: Id;
  carTrailerId?: string;
  servicerId?: Id;
  reportTime?: string;
}

export interface ButterCost {
  cost?: Amount;
}

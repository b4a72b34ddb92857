import type { EnumRecord, Whether } from '@/core/enums';
import type { Id } from '@/core/id';
import type { Amount } from '@/core/money';

/** The answer to "是否澜驰配件". */
export type OwnMatFlag = Whether;

/** A part used for an item. Rows from the server name some fields differently from the rows that are sent. */
export interface MaterialDetail {
  id?: Id | null;
  maintainDetailId?: Id | null;
  /** Whether it is one of the carrier's own parts: a key, a name or a whole record. */
  ifOwnMat?: number | string | EnumRecord | null;
  matId?: Id | null;
  productId?: Id | null;
  detail?: string | null;
  partName?: string | null;
  partBrand?: string | null;
  partModel?: string | null;
  unit?: string;
  warehouseArea?: string | null;
  number?: Amount;
  partNum?: Amount;
  unit_price?: Amount;
  hour_cost?: Amount;
  hourCost?: Amount;
  sum_cost?: Amount;
  sumCost?: Amount;
  afterPhotos?: unknown[] | null;
  targetDetailId?: Id;
}

export interface MaintainItem {
  id?: Id;
  carCostApplyId?: Id;
  accountNo?: string;
  serviceContent?: string | null;
  /** The business nature. */
  carCostApplyConfigId?: number | null;
  carCostApplyConfigName?: string | null;
  totalCost?: Amount;
  materialDetailList?: MaterialDetail[] | null;
  beforePhotos?: { before_photo?: string | null }[] | null;
  afterPhotos?: AfterPhoto[] | null;
  /** Lives on the phone only. */
  ownMatFlag?: OwnMatFlag;
  /** Its identity on the phone, which it has before the server gives it an `id` and keeps through every reload. */
  itemKey?: number;
}

export interface AfterPhoto {
  after_photo?: string | null;
}

interface ReportFields {
  id?: Id;
  accountNo?: string;
  carTrailerId?: string;
  mileage?: Amount;
  servicerId?: Id;
  servicerName?: string;
  servicerZoneId?: Id | null;
  servicerSiteName?: string;
  maintainReportRemark?: string | null;
  cost?: Amount;
  /** Present once the report has been rejected. */
  rejectBy?: string | null;
  accountMaintainDetails?: MaintainItem[] | null;
  /** The photos of a greasing report. */
  afterPhotos?: AfterPhoto[] | null;
}

/** A report as it is sent: its enums go by name. */
export interface MaintainReportBody extends ReportFields {
  maintainReportStatus?: string;
  repairPosition?: string;
}

/** A maintenance report or a greasing report. */
export interface MaintainReport extends ReportFields {
  maintainReportStatus?: EnumRecord | null;
  repairPosition?: EnumRecord | null;
  reportTime?: string | null;
  relationCarTrailerId?: string | null;
  crFleetName?: string | null;
  /** The auditor's note. */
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

export interface ServicerZone {
  id: Id;
  servicerSiteName?: string;
  /** Where own parts are issued at this site. */
  warehouseArea?: string | null;
}

export interface Servicer {
  serviceId?: Id;
  servicerName?: string;
  servicerZoneList?: ServicerZone[] | null;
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

/** What a card tells the screen that shows its report. A new report has none of it. */
export interface OpenedReport {
  id?: Id;
  accountNo?: string;
  maintainReportStatusKey?: number;
}

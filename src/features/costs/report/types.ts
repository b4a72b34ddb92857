import type { EnumRecord, Whether } from '@/core/enums';
import type { GroupTags } from '@/core/helpers/lists';
import type { SelectOption } from '@/core/helpers/options';
import type { Id } from '@/core/id';

export type ReportId = Id;

/** A figure is a number on the wire and a text in a form. */
type Figure = number | string;

export interface OtherFields {
  /** "CASH", "CENTRALIZED_REFUELING"… */
  fuelMode?: string | null;
  fuelLocation?: string | null;
  fixedPoint?: string | null;
  fuelMeterMileage?: Figure | null;
  form?: string | null;
  maintenanceContent?: string | null;
  emptyBarrels?: Figure | null;
  fineType?: string | null;
}

export interface TrafficViolationInfo {
  illegalDocumentNo?: string | null;
  illegalTime?: string | null;
  illegalCarId?: string | null;
}

export interface OilPrice {
  dieselOilType?: Partial<EnumRecord> | null;
  unitPrice?: number | null;
}

export interface OilPriceOption extends SelectOption {
  price?: number | null;
}

/** What a report holds alike when it is read, edited and sent. */
interface ReportFields extends TrafficViolationInfo {
  id?: ReportId;
  orderId?: Figure | null;
  carId?: string | null;
  /** The plate that service staff named instead of the scanned one. */
  spareCarId?: string | null;
  /** The plate that the driver named when he confirmed. */
  driverAlterCarId?: string | null;
  carCostApplyConfigId?: Figure | null;
  carCostApplyConfigName?: string | null;
  createTime?: string | null;
  actualSchedule?: string | null;
  cost?: Figure | null;
  number?: Figure | null;
  unitPrice?: Figure | null;
  numberInfo?: { unit?: string | null } | null;
  unitPriceInfo?: { unit?: string | null } | null;
  happenTime?: string | null;
  locationCode?: string | null;
  locationName?: string | null;
  auditStatus?: EnumRecord | null;
  auditTime?: string | null;
  whetherSupplement?: Whether | null;
  remark?: string | null;
  /** Photos 1 to 7 on the wire; in a form the further ones too. */
  [annexKey: `annex${number}Id`]: string | null | undefined;
  /** Photos 8 and up. */
  annexFieldRange?: { annexName: string; image?: string | null }[] | null;
  otherFields?: OtherFields | null;
  pointDeduct?: Figure | null;
  pointDeductDriver?: Figure | null;
  pointDeductDriverEmpId?: string | null;
  pointDeductDriverName?: string | null;
  punishCheckpoint?: string | null;
  punishBrigade?: string | null;
  punisherName?: string | null;
  punishReason?: string | null;
  punishApplyRemark?: string | null;
  illegalIsModify?: EnumRecord | string | boolean | null;
  supplementReason?: string | null;
  confirmerCode?: string | null;
}

/** A cost report as the server sends it. */
export interface CostApplyRecord extends ReportFields {
  /** For a fine, the province and the city joined by "-". */
  happenPlace?: string | null;
  /** 0 while it is pending, 1 once it is finished. */
  seq?: number | null;
  repairPosition?: EnumRecord | null;
  isFull?: EnumRecord | null;
  dieselOilType?: EnumRecord | null;
  /** Only in the price answer. */
  oilPriceVos?: OilPrice[] | null;
}

export type CostListRow = CostApplyRecord & GroupTags;

/** A report on a form: figures are texts, a fine's place is the picker's pair, the fuel grade an option. */
export interface CostReportForm extends ReportFields, Pick<CostApplyRecord, 'repairPosition' | 'isFull'> {
  happenPlace?: string | SelectOption[] | null;
  dieselOilType?: Partial<SelectOption> | '' | null;
}

/** A report as it is sent: enums travel by name. */
export interface CostReportBody extends ReportFields {
  happenPlace?: string | null;
  repairPosition?: string | null;
  isFull?: string | null;
  dieselOilType?: string | null;
}

export interface DriverConfirmation {
  id?: ReportId;
  /** The signature's file id. */
  confirmerAnnex: string;
  driverAlterCarId?: string | null;
}

export interface PictureChange {
  id: ReportId;
  annex1Id?: string | null;
  annex2Id?: string | null;
  annex3Id?: string | null;
}

/** The filter's choice travels beside these fields. */
export interface CostListQuery {
  page: number;
  pageSize: number;
  /** The driver's lists: 1 is what he reported, 2 what he is to confirm. */
  sign?: 1 | 2;
  whetherSupplement?: Whether;
  allowModifyPicture?: Whether;
}

/** The text of the QR code that a driver shows to the refuelling staff. Scanned, none of it can be relied on. */
export interface FuelConfirmQrPayload {
  confirmerCode?: string | null;
  carId?: string | null;
  orderId?: Figure | null;
  time?: string | null;
}

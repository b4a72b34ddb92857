import type { OrderChange, OrderModification } from '@/core/api/orderModify';
import type { EnumRecord, TaskStep } from '@/core/enums';
import type { AmapMpIdData } from '@/features/navigation/types';

export type TrailerColumn = 'ORDER_TRAILER' | 'ORDER_TRAILER_SECOND' | 'ORDER_TRAILER_THIRD';
export type DriverColumn = 'ORDER_FIRST_DIRVER' | 'ORDER_SECOND_DIRVER';

/** Which trailer of the order a stop fills, and its label. */
export interface TrailerNoField {
  field: TrailerColumn;
  value: string;
}

export interface OrderStopDetail {
  locationName?: string;
  province?: string;
  city?: string;
  address?: string | null;
  planArriveTime?: string | null;
  planDepartTime?: string | null;
  dropTrailer?: EnumRecord | null;
  trailerNoValue?: string | null;
  trailerNoField?: TrailerNoField | null;
  trailerAuditStatus?: EnumRecord | null;
}

/** One leg between two stations. It leaves stop `sectionNum` and reaches stop `sectionNum` + 1. */
export interface SectionPojo {
  orderSectionId: string;
  sectionNum: number;
  startLocationCode?: string;
  startLocationName?: string;
  startLocationAddress?: string | null;
  startDocumentRoomPhone?: string | null;
  planDepartTime?: string | null;
  arriveLocationCode?: string;
  arriveLocationName?: string;
  arriveLocationAddress?: string | null;
  arriveDocumentRoomPhone?: string | null;
  planArriveTime?: string | null;
  planMileage?: number | null;
  carId?: string | null;
  trailerId?: string | null;
  leaveStepStatus?: TaskStep[] | null;
  arriveStepStatus?: TaskStep[] | null;
  /** Added by the task detail screen. */
  amapMpIdData?: AmapMpIdData | null;
}

/** A station as the order card draws it. Those of an order that is not internal have only the first three fields. */
export interface StationEntry {
  title?: string;
  label?: string;
  labelDesc?: string | null;
  labels?: { label: string; labelDesc: string }[];
  isNineMetersSix?: boolean;
  isInternalBusiness?: boolean;
  trailerNoValue?: string | null;
  trailerNoField?: TrailerNoField | null;
  auditStatusColor?: string;
  isOrderDropTrailer?: boolean;
  isDropTrailer?: boolean;
  isFirstStation?: boolean;
  isLastStation?: boolean;
  via?: { startLocationName?: string; endLocationName?: string };
  address?: string | null;
}

interface OrderSummary {
  orderType?: EnumRecord | null;
  transportStatus?: EnumRecord | null;
  actualSchedule?: string | null;
  planScheduleName?: string | null;
  /** The planned departure. */
  time?: string | null;
  planArriveTime?: string | null;
  carId?: string;
  plannedMileage?: number | null;
  statementMileage?: number | null;
}

export interface OrderListRow extends OrderSummary {
  id: string;
  /** Goes into the fuel code of a driver who has no open task. */
  confirmerCode?: string | null;
  plannedSchedule?: string | null;
  plannedStartTime?: string | null;
  /** "No" while a trailer number of the order is missing. */
  trailerNoFillIn?: EnumRecord | null;
}

export interface CostApplyRow {
  carCostApplyConfigName?: string;
  createTime?: string;
  cost?: number | string;
}

/** A transport order. The empty record stands for none, so every field can be missing. */
export interface Order extends OrderSummary {
  id?: string;
  actualLeaveTime?: string | null;
  transportFinishTime?: string | null;
  /** The order is settled, and `statementMileage` holds. */
  isOrderFinish?: boolean;
  fuelStandard?: number | null;
  trailerNo?: string | null;
  trailerNoSecond?: string | null;
  trailerNoThird?: string | null;
  carTypeLength?: number | null;
  carFeature?: EnumRecord | null;
  dropTrailer?: EnumRecord | null;
  driverFirstId?: string | null;
  driverFirstName?: string | null;
  driverSecondId?: string | null;
  driverSecondName?: string | null;
  driverConfirmStatus?: EnumRecord | null;
  /** How many changes of drivers or trailers await their audit. */
  existsWait?: number | null;
  confirmerCode?: string | null;
  sourceProvince?: string;
  sourceCity?: string;
  sourceAddress?: string;
  destProvince?: string;
  destCity?: string;
  destAddress?: string;
  appInBusinessOrderStopDetailVos?: OrderStopDetail[] | null;
  appOutBusinessOrderStopDetailVos?: OrderStopDetail[] | null;
  sectionPojoList?: SectionPojo[] | null;
  eventReportDetailVos?: { reportType?: EnumRecord | null; createTime?: string }[] | null;
  carCostApplyDetailVos?: CostApplyRow[] | null;
  fuleTableData?: CostApplyRow[] | null;
  totalWeight?: number | null;
  /** Added by `mineTask.selectOrderOne`. */
  stopDetailVos?: StationEntry[];
  /** Added by the task detail screen: a vehicle of the order is due for its inventory. */
  isShowCheckBtn?: boolean;
  /** Added by the task detail screen, which fills in the trailers from them. Null when their look-up was lost. */
  dockBindings?: PdaBinding[] | null;
}

export interface ModifyOrderInfoItem extends OrderChange {
  modifyColumn: 'ORDER_CARD' | TrailerColumn | DriverColumn;
  getType?: 'MODIFY_BAR_CODE' | 'MODIFY_QR_CODE' | 'MODIFY_CRAFT';
  voucherPhoto?: string | null;
  /** The leg's two stations, joined by "-". */
  intervalLine?: string;
  trailerIdPhoto?: string | null;
}

/** A trailer change read from a photo of the plate. */
export interface OcrChange {
  orderId?: string;
  modifyColumn: string;
  carChangeBefore?: string | null;
  carChangeAfter?: string;
  carImgId?: string;
  takeImgAddress?: string;
  carOcrColor?: string;
}

/** The changes of one form, by the way in which each travels. */
export interface OrderChanges {
  byQr: OrderChange[];
  byOcr: OcrChange[];
  byHand: OrderModification[];
}

export interface NewTaskClaim {
  orderId: string;
  /** File ids joined by ",". */
  voucherPhoto: string;
  afterCarId: string;
  driverSecondId: string | number;
}

/** The trailers that the loading dock has bound to the order. */
export interface PdaBinding {
  trailerNoFirst?: string | null;
  trailerNoSecond?: string | null;
  trailerNoThird?: string | null;
}

/** Where a vehicle stands with this month's inventory. */
export interface VehicleInventoryState {
  /** The inventory task. */
  id?: number | string;
  carTrailerId?: string | null;
  inventoryType?: EnumRecord | null;
  status?: EnumRecord | null;
}

export interface LoadSegment {
  seq: number;
  lineName?: string | null;
  /** Tonnes. */
  totalWeight?: number | null;
  loadImage?: string | null;
}

export interface LoadEntry {
  lineName: string;
  totalWeight: string;
  loadImage: string;
}

export interface SectionInfoQuery {
  orderSectionId: string;
  checkType: 'DISPATCH_CAR_CHECK' | 'RECEIVE_CAR_CHECK';
  businessType?: string;
  intermediateSiteFlag?: boolean;
}

export interface SectionStepInfo {
  /** Drivers, tractor and trailer, vehicle check, clock-in. */
  leaveStepStatus?: TaskStep[] | null;
  /** Clock-in, vehicle check. */
  arriveStepStatus?: TaskStep[] | null;
  carId?: string | null;
  trailerId?: string | null;
  appLeaveTime?: string | null;
  appLeaveTimeStr?: string | null;
  appLeaveAddress?: string | null;
  loadCompleteTime?: string | null;
  planArriveTime?: string | null;
  appArriveTime?: string | null;
  appArriveTimeStr?: string | null;
  appArriveAddress?: string | null;
  txRemark?: string | null;
}

/** An order's mileages, with the application to correct them once there is one. */
export interface MileageApplyInfo {
  orderId?: string;
  actualSchedule?: string | null;
  plannedMileage?: number | null;
  statementMileage?: number | null;
  applyModifyMileage?: number | null;
  /** File ids joined by ",". */
  applyMileagePhotos?: string | null;
  remark?: string | null;
  auditRemark?: string | null;
  modifyMileageAuditStatus?: Partial<EnumRecord> | null;
}

export interface MileageApplication {
  orderId?: string;
  actualSchedule?: string | null;
  plannedMileage?: number | string;
  statementMileage?: number | string;
  applyModifyMileage?: number | string;
  applyMileagePhotos: string;
  remark?: string | null;
}

import type { EnumRecord } from '@/core/enums';
import type { Id } from '@/core/id';

export interface TaskRef {
  carMaintainId: Id;
}

export interface PlannedPart {
  maintainDetailId?: Id;
  carMaintainId?: Id;
  partName?: string;
  partBrand?: string;
  partModel?: string;
  partNum?: number | string;
  unitPrice?: number;
  hourCost?: number;
}

/** A photo field's file ids, or the empty text when it holds none. */
export type Photos = string[] | '';

export interface PartPhotoEntry {
  name?: string;
  /** The part's `maintainDetailId`, as text. */
  id?: string;
  pic?: Photos | null;
}

export interface NextPlanItem {
  partName?: string;
  partNum?: number;
  remark?: string;
  /** In units of 10 000 km. */
  nextMileage?: number;
}

/** The server lists a part's models as texts, or as records under one of several keys. */
export type PartModel =
  string | Partial<Record<'partModel' | 'model' | 'value' | 'name' | 'label', string | null>> | null;

/** The file ids that the upkeep screens show and send. */
export interface UpkeepPhotos {
  /** The reference photos of the upkeep standard. */
  configAttach?: string[] | null;
  carAttach?: string[] | null;
  sceneAttach?: string[] | null;
  settlementAttach?: string[] | null;
}

/** The photos of the work report. Further keys travel back unchanged. */
export interface TaskPhotos extends UpkeepPhotos {
  timerAttach?: Photos | null;
  afterAttach?: PartPhotoEntry[] | null;
}

export interface MaintainTask extends Partial<TaskRef> {
  id?: Id;
  carId?: string;
  /** The coarser status that the upkeep screens go by. */
  maintainStatus?: EnumRecord | null;
  servicerStatus?: EnumRecord | null;
  noticeTime?: string;
  adviceTime?: string;
  isOvertime?: EnumRecord | null;
  carSubBrand?: string;
  fleetName?: string;
  driverName?: string;
  driverPhone?: string;
  captainName?: string;
  captainPhone?: string;
  /** Both mileages are in units of 10 000 km. */
  totalMileage?: number;
  maintainMileage?: number;
  servicerId?: Id;
  servicerZoneId?: Id | null;
  servicerSiteName?: string | null;
  remark?: string | null;
  cost?: number;
  maintainDetailList?: PlannedPart[] | null;
  attachInfo?: TaskPhotos | null;
  nextPlanRange?: NextPlanItem[] | null;
  servicerName?: string;
  managerName?: string;
  managerPhoneNo?: string;
  receiveTaskTime?: string;
}

export interface TaskSave
  extends TaskRef,
    Pick<MaintainTask, 'attachInfo' | 'remark' | 'servicerZoneId' | 'servicerSiteName'> {
  /** The name of the task's present state. */
  servicerStatus?: string;
}

export type TaskSubmission = TaskSave &
  Pick<MaintainTask, 'cost' | 'carId' | 'servicerId' | 'totalMileage' | 'maintainMileage' | 'maintainDetailList'>;

export interface TaskFilter {
  carId?: string;
  maintainTimeLeft?: string | null;
  maintainTimeRight?: string | null;
  servicerStatus?: string | null;
}

export type PartQuery = Pick<PlannedPart, 'partName' | 'partBrand'>;
export type PartsChange = TaskRef & { maintainDetailList: PlannedPart[] };

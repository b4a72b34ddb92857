import type { EnumRecord } from '@/core/enums';
import type { Id } from '../reports/types';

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

/** The photos of the work report. Further keys travel back unchanged. */
export interface TaskPhotos {
  timerAttach?: string[] | null;
  afterAttach?: { name?: string; id?: string; pic?: string[] | null }[] | null;
}

export interface MaintainTask extends Partial<TaskRef> {
  carId?: string;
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
  nextPlanRange?: { partName?: string; partNum?: number; remark?: string; nextMileage?: number }[] | null;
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
  maintainTimeLeft?: string;
  maintainTimeRight?: string;
  servicerStatus?: string | null;
}

export type PartQuery = Pick<PlannedPart, 'partName' | 'partBrand'>;
export type PartsChange = TaskRef & { maintainDetailList: PlannedPart[] };

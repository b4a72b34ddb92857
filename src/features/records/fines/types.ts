import type { EnumRecord } from '@/core/enums';
import type { RecordId, Shown } from '../types';

export type FineKindName = 'hourlyFine' | 'behaviorFine';

/** One road section of a run that was assessed against its standard times. */
export interface ShipmentMonitor {
  id?: RecordId;
  fineReason?: EnumRecord | null;
  clockLoss?: EnumRecord | null;
  gpsMonitor?: EnumRecord | null;
  firstLocationName?: Shown;
  lastLocationName?: Shown;
  milesDistanceUpward?: Shown;
  planRunDuration?: Shown;
  actualOnWayDuration?: Shown;
  onWayDelayDuration?: Shown;
  stdAgingFineAmount?: Shown;
  actualAgingFineAmount?: Shown;
  agingFineInfo?: Shown;
  reconsiderFineAmount?: Shown;
  reconsiderDesc?: Shown;
}

interface FineBasics {
  carId?: Shown;
  appealTime?: string | null;
  appealContent?: string | null;
}

export interface TimelinessFine extends FineBasics {
  id?: RecordId;
  abnormalParentType?: EnumRecord | null;
  abnormalChildType?: EnumRecord | null;
  syncStatus?: EnumRecord | null;
  handleStatus?: EnumRecord | null;
  driverEmpId?: string | null;
  driverSecondEmpId?: string | null;
  driverFineCost?: Shown;
  driverSecondFineCost?: Shown;
  appealedTime?: string | null;
  occurrenceTime?: Shown;
  shipmentId?: Shown;
  carType?: Shown;
  mileage?: Shown;
  actualLineName?: Shown;
  stdAgingFineAmount?: Shown;
  vqDutyFine?: Shown;
  ultimatelyFineCost?: Shown;
  appealPhone?: Shown;
  appealWeChat?: Shown;
  shipmentMonitorList?: ShipmentMonitor[] | null;
}

export interface ConductFine extends FineBasics {
  conductFineId?: RecordId;
  auditStatus?: EnumRecord | null;
  exceptionSubclass?: string | null;
  fineDriverCode1?: string | null;
  fineDriverCode2?: string | null;
  penalty1?: Shown;
  penalty2?: Shown;
  occurTime?: Shown;
  orderId?: Shown;
  lineName?: Shown;
  exceptionDescription?: Shown;
  penalty?: Shown;
  deductionPenalty?: Shown;
  fineDriverName1?: Shown;
  fineDriverName2?: Shown;
}

/** A fine of either kind; it carries the fields of its own kind only. */
export type Fine = TimelinessFine & ConductFine;

/** Appeals of a kind are open while its entry is "WHETHER_YES". */
export interface AppealLocks {
  appealLock?: EnumRecord | null;
  conductAppealLock?: EnumRecord | null;
}

export interface Appeal {
  fineId?: RecordId;
  appealContent: string;
}

export interface FineCard {
  id?: RecordId;
  type?: string;
  status?: string;
  statusName?: string;
  subclass?: string | null;
  /** The user's own share; empty when there is none to show. */
  price: string;
  appealedTime?: string | null;
  appealContent?: string | null;
}

export type DetailRow = [label: string, value: Shown | undefined];

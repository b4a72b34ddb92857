import type { RouteName } from '@/core/navigation/types';
import type { ReportId } from '@/features/costs/report/types';
import type { TrainingSignatureParams } from '@/features/training/course/types';

export interface ScanCodeParams {
  pushPageNameSource?: string;
  /** The kind of code to read: a driver's fuel code, a trailer's, a urea dispenser's or a course's. */
  type?: 'manageCost' | 'trailer' | 'AddUrea' | 'CheckIn';
  /** "manageCost": the route to return to, which gets the parameter `scanData`. */
  sourceRouteName?: RouteName;
  /** "AddUrea" and "CheckIn": the route that replaces the scanner; by default the one named like the type. */
  targetRouteName?: RouteName;
  /** "AddUrea": handed on to the urea screen. */
  carId?: string | null;
}

/** The callback filed under `callbackId` gets the signature's file id. Without an action type a refuelling is confirmed. */
export type WriteNameParams =
  | TrainingSignatureParams
  | { actionType: 'driverRiskSign' | 'carHandover'; callbackId?: string }
  | { actionType?: undefined; id?: ReportId; callbackId?: string; driverAlterCarId?: string | null };

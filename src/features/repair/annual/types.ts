/*
 * Describes an annual inspection in two shapes that share their keys: AnnualInspectionCost holds
 * enum fields as records, while AnnualValues holds them as plain strings for the form. The
 * remaining types cover the list's status filter, its counts and the audit remarks.
 */
import type { EnumRecord } from '@/core/enums';
import type { Id } from '@/core/id';

export type AnnualId = Id;
export type DetailType = 'add' | 'edit' | 'view';
export type ItemNumber = 1 | 2 | 3;

/**
 * Expands to twelve keys: carId, nine such as repairExp2, and the two licence photos.
 */
export type NormalKey =
  'carId' | `repair${'Item' | 'Exp' | 'Annex'}${ItemNumber}` | `vehicleLicense${'First' | 'Second'}Annex`;
export type EnumKey = 'isContainer' | 'isPass';

export type AnnualValues = Partial<Record<NormalKey | EnumKey, string | null>>;

export interface AuditOpinion {
  auditTime?: string;
  auditType?: EnumRecord | null;
  auditRemark?: string | null;
}

export interface AnnualInspectionCost
  extends Partial<Record<NormalKey, string | null>>,
    Partial<Record<EnumKey, EnumRecord | null>> {
  id: AnnualId;
  inspectionNo?: string;
  auditStatus?: EnumRecord | null;
  /**
   * May be a number or a string, so convert it before calculating with it.
   */
  totalExp?: number | string | null;
  auditRemark?: { remarks?: AuditOpinion[] | null } | null;
}

export type StatusFilter = `AUDIT_STATUS_${'PENDING_TRIAL' | 'NO_PASS' | 'PASS' | 'ABANDON'}`;

export interface AnnualFilter {
  queryData?: { status: StatusFilter };
}

export type AnnualCounts = Partial<Record<'pendingCount' | 'rejectCount' | 'abandonCount', number | null>>;

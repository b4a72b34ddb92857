import type { EnumRecord } from '@/core/enums';

export interface ViolationRef {
  carId: string;
  serialNum: string;
}

export interface ViolationFilter {
  /** `handleStatus` is 10 while a violation is being handled, and 20 once that has ended. */
  queryData: { empId?: string; handleStatus?: 10 | 20 };
}

export interface Violation extends Partial<ViolationRef> {
  violationTime?: string;
  violations?: string;
  score?: number | null;
  fine?: number | string | null;
  address?: string;
  natureType?: EnumRecord | null;
  overDays?: number | null;
  handleType?: EnumRecord | null;
  fineType?: EnumRecord | null;
  /** "WHETHER_YES" when it was marked closed by hand. */
  manualAnnotationStatus?: EnumRecord | null;
  countDownDays?: number | null;
  documentIds?: string[] | null;
  attachInfo?: { documentId?: string[] | null } | null;
}

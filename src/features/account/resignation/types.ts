/*
 * Shapes of a resignation application as sent and as listed.
 */
import type { EnumRecord } from '@/core/enums';

export interface ResignApplication {
  /** "YYYY-MM-DD" */
  expectedResignDate: string;
  realResignReason: string;
}

/**
 * Any id may be absent; recordKey takes the first one present.
 */
export interface DriverResignApply extends Partial<ResignApplication> {
  id?: number;
  applyId?: number;
  resignApplyId?: number;
  driverResignApplyId?: number;
  applyNo?: string | null;
  applyTime?: string;
  applyStatus?: EnumRecord | null;
}

/*
 * Describes a month of pay, its detail, its notice and a change of card.
 */
import type { EnumRecord } from '@/core/enums';
import type { RecordId, Shown } from '../types';
import type { PayItem } from './payItems';

export interface PayRecord {
  id: RecordId;
  year?: number | string;
  month?: number | string;
  actSalary?: Shown;
  payStatus?: EnumRecord | null;
  payFailedReason?: string | null;
  bankName?: EnumRecord | null;
  bankAccount?: string | null;
}

/**
 * Keyed by `PayItem`, so `compositionRows` can look up each listed field with type checking.
 */
export type SalaryDetail = Pick<PayRecord, 'year' | 'month' | 'actSalary'> & Partial<Record<PayItem, Shown>>;

/** The month's pay that the workbench announces. */
export interface PayNotice extends Pick<PayRecord, 'id' | 'month' | 'actSalary'> {
  importTime?: string | null;
}

/**
 * The bank is a plain string here, though the form holds it as a list of one.
 */
export interface CardChange extends Pick<PayRecord, 'year' | 'month'> {
  reBankName: string;
  reBankAccount: string;
  reBankerName: string;
}

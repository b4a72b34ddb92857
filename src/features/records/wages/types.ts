import type { EnumRecord } from '@/core/enums';

export interface PayRecord {
  id: number | string;
  year?: number | string;
  month?: number | string;
  actSalary?: number | string | null;
  payStatus?: EnumRecord | null;
  payFailedReason?: string | null;
  bankName?: EnumRecord | null;
  bankAccount?: string | null;
}

/** The month's pay that the workbench announces. */
export interface PayNotice extends Pick<PayRecord, 'id' | 'month' | 'actSalary'> {
  importTime?: string | null;
}

export interface CardChange extends Pick<PayRecord, 'year' | 'month'> {
  reBankName: string;
  reBankAccount: string;
  reBankerName: string;
}

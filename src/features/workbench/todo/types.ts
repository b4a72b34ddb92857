import type { EnumRecord } from '@/core/enums';

/** One of the server's to-do items. */
export interface ReminderRecord {
  id: number | string;
  title?: string;
  /** "YYYY-MM-DD", with or without a time. */
  expiryDate?: string | null;
  todoType?: EnumRecord | null;
  isHandled?: EnumRecord | null;
  isHavedReject?: EnumRecord | null;
  rejectReason?: string | null;
  /** The inventory task that the item points to. */
  targetId?: number | string;
  driverEmpId?: string;
}

export interface CertificatePhotos {
  certificateAnnex?: string;
  /** The licence's main page (正本), despite the name. */
  driveCardAnnexCopy?: string;
  /** The licence's second page (副本). */
  driveCardAnnex?: string;
}

export interface EarlierReport {
  expireDate?: string | null;
  annexInfo?: CertificatePhotos | null;
}

export interface CertificateReport {
  driverEmpId?: string;
  todolistId: ReminderRecord['id'];
  reportType?: string;
  expireDate: string;
  annexInfo: CertificatePhotos;
}

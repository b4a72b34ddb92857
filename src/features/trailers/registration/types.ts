import type { EnumRecord } from '@/core/enums';

/** Before the move and after it. */
export type Side = 'before' | 'after';

/** How a side's trailer number was entered. */
export type IdentifyMode = 'OCR' | 'QR_CODE' | 'MANUAL_WRITE';

/** Each side's fields. An image field holds file ids joined by commas. */
type SideFields<Mode> = Partial<Record<`${Side}${'Image' | 'Date' | 'Place'}`, string | null>> &
  Partial<Record<`${Side}IdentifyMode`, Mode | null>>;

export interface MoveTrailerRecord extends SideFields<EnumRecord> {
  moveTrailerRecordId?: number | string | null;
  carId?: string | null;
  /** The number before the move. */
  trailerId?: string | null;
  trailerIdTwo?: string | null;
  status?: EnumRecord | null;
}

export interface MoveTrailerRecordBody extends SideFields<IdentifyMode> {
  moveTrailerRecordId?: number | string;
  carId: string;
  trailerIdOne: string;
  trailerIdTwo: string;
}

export interface RegistrationValues {
  carId: string;
  trailerIdOne: string;
  beforeImage: string[] | '';
  trailerIdTwo: string;
  afterImage: string[] | '';
}

/** What this visit has learnt of one side, beyond the form's values. */
export interface SideVisit {
  /** A scanned number cannot be replaced by search. */
  locked?: boolean;
  kind?: IdentifyMode;
  /** Where and when the side's last photo was taken. */
  photoReport?: { address: string; time: string };
}

export type Visit = Record<Side, SideVisit>;

export type SendMode = 'save' | 'submit';

import type { EnumRecord } from '@/core/enums';
import type { AttachmentValue } from '@/forms/widgets/UploadAttachments';
import type { RecordId } from '../types';

export interface Evidence {
  /** The empty text once every photo has been removed again. */
  annexList?: string[] | '' | null;
  /** As the document picker held it. */
  attachment?: AttachmentValue;
}

export interface TipOffRecord {
  reportId: RecordId;
  reportObject?: string | null;
  reportType?: EnumRecord | null;
  reportContent?: string | null;
  evidenceInfo?: Evidence | null;
  annexList?: string[] | null;
  handleStatus?: EnumRecord | null;
  remarks?: string | null;
}

export interface TipOffValues extends Evidence {
  reportObject: string;
  /** The chosen type's name, as a list of one. */
  reportType: string[];
  reportContent: string;
}

export interface TipOffBody {
  reportId?: RecordId;
  reportObject: string;
  reportType?: string;
  reportContent: string;
  evidenceInfo: Evidence;
}

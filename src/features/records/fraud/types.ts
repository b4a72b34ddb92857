import type { EnumRecord, Whether } from '@/core/enums';
import type { AttachmentValue } from '@/forms/widgets/UploadAttachments';
import type { RecordId } from '../types';

export interface FraudReportRow {
  fraudReportId: RecordId;
  status?: EnumRecord | null;
  /** The person reported. */
  reportName?: string | null;
  /** Despite its name, the count that "消息" shows as a badge. */
  readCount?: number | null;
}

export interface FraudReportDetail {
  fraudReportId?: RecordId;
  attachInfo?: string[] | null;
}

export interface FraudMessage {
  fraudMsgRecordId: RecordId;
  /** "DRIVER" or "AUDIT_DEPT". */
  msgType?: EnumRecord | null;
  content?: string | null;
  createTime?: string | null;
}

interface ReportTexts {
  subject: string;
  reportType: string;
  reportName: string;
  eventDescribe: string;
  complaintName: string;
  complaintPhone: string;
}

export interface ReportValues extends ReportTexts {
  /** The type in the driver's own words; there only while "其他" is chosen. */
  otherReportType?: string;
  attachInfo: AttachmentValue;
}

export interface NewFraudReport extends ReportTexts {
  otherReportType: Whether;
  attachInfo: string[];
}

export interface ReplyValues {
  content: string;
  attachInfo: AttachmentValue;
}

export interface FraudReply {
  fraudReportId?: RecordId;
  content: string;
  /** Replaces the report's whole list. */
  attachInfo: string[];
}

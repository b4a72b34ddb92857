/*
 * Turns the values of the two fraud forms into the bodies the server takes.
 */
import { toWhether } from '@/core/enums';
import { attachmentIds } from '../attachmentIds';
import type { FraudReply, FraudReportDetail, NewFraudReport, ReplyValues, ReportValues } from './types';

/** Stands for the type that the driver names himself; it never reaches the server. */
export const OTHER_TYPE = 'other';

/**
 * With the type 'other' and the wording 'x', `reportType` becomes 'x' and `otherReportType`
 * 'WHETHER_YES'.
 */
export function reportBody({ otherReportType = '', attachInfo, ...texts }: ReportValues): NewFraudReport {
  const isOther = texts.reportType === OTHER_TYPE;
  return {
    ...texts,
    reportType: isOther ? otherReportType : texts.reportType,
    otherReportType: toWhether(isOther),
    attachInfo: attachmentIds(attachInfo),
  };
}

/**
 * The stored files go along, since the list sent replaces the old one.
 */
export const replyBody = (detail: FraudReportDetail, { content, attachInfo }: ReplyValues): FraudReply => ({
  fraudReportId: detail.fraudReportId,
  content,
  attachInfo: [...(detail.attachInfo ?? []), ...attachmentIds(attachInfo)],
});

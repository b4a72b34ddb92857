import { finishedFileIds, isSameIdList } from '@/media/finishedFileIds';
import { attachmentIds } from '../attachmentIds';
import type { Evidence, TipOffBody, TipOffRecord, TipOffValues } from './types';

const HANDLED_KEYS = [65206, 65207];

export const statusText = ({ handleStatus }: TipOffRecord) =>
  handleStatus && HANDLED_KEYS.includes(handleStatus.key) ? '已处理' : handleStatus?.value;

const filesOf = (evidence?: Evidence | null) => [
  ...finishedFileIds(evidence?.annexList),
  ...attachmentIds(evidence?.attachment),
];

export const isTipOffOf = (record: TipOffRecord, body: TipOffBody) =>
  record.reportObject === body.reportObject &&
  record.reportType?.name === body.reportType &&
  record.reportContent === body.reportContent &&
  isSameIdList(filesOf(record.evidenceInfo), filesOf(body.evidenceInfo));

export const tipOffBody = ({ reportType, annexList, attachment, ...texts }: TipOffValues): TipOffBody => ({
  ...texts,
  reportType: reportType[0],
  evidenceInfo: { annexList: annexList && finishedFileIds(annexList), attachment },
});

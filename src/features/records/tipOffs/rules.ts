/*
 * Turns a stored status into its label and form values into a request body.
 */
import { finishedFileIds } from '@/media/finishedFileIds';
import type { TipOffBody, TipOffRecord, TipOffValues } from './types';

const HANDLED_KEYS = [65206, 65207];

/**
 * A key outside the list shows the server's own text, and a missing status gives undefined.
 */
export const statusText = ({ handleStatus }: TipOffRecord) =>
  handleStatus && HANDLED_KEYS.includes(handleStatus.key) ? '已处理' : handleStatus?.value;

export const tipOffBody = ({ reportType, annexList, attachment, ...texts }: TipOffValues): TipOffBody => ({
  ...texts,
  reportType: reportType[0],
  evidenceInfo: { annexList: annexList && finishedFileIds(annexList), attachment },
});

import { isObject, parseJson } from '@/core/json';
import type { HandoverQrPayload, HandoverType } from '../types';

export const qrText = ({ loginName, userName, handoverType, curCarHandoverId }: HandoverQrPayload) =>
  JSON.stringify({ loginName, userName, handoverType, curCarHandoverId });

export interface Invitation {
  carHandoverId: string;
  receiverName?: string;
  receiverCode?: string;
}

const textOf = (value: unknown) => (typeof value === 'string' || typeof value === 'number' ? String(value) : undefined);

/** What a scanned text offers to a tab of this type; nothing when it is to be passed over in silence. */
export function readQrText(text: string, handoverType: HandoverType): Invitation | 'otherType' | undefined {
  const payload = parseJson(text);
  if (payload == null) return undefined;
  if (!isObject(payload) || payload.handoverType !== handoverType) return 'otherType';
  const carHandoverId = textOf(payload.curCarHandoverId);
  if (!carHandoverId) return undefined;
  return { carHandoverId, receiverName: textOf(payload.userName), receiverCode: textOf(payload.loginName) };
}

import type { ChangeRequest, ChangeRequests, OrderModification } from '@/core/api/orderModify';
import { WHETHER_YES_KEY } from '@/core/enums';
import type { RecognitionEntry } from '@/core/recognition';
import type { QrRecognitionResult } from '@/forms/widgets/plate/ChassisNumRecognition';
import { isNineMetersSix } from '../rules';
import type { Order, OrderChanges } from '../types';

type Value = OrderModification['modifyAfter'];

/** One trailer of the order, as a form field. */
export interface TrailerSlot<Name extends string = string> {
  name: Name;
  label: string;
  column: string;
  current?: string | null;
  /** Where plate recognition leaves this slot's result; a form's only trailer needs none. */
  saveKey?: string;
}

/** What the two recognitions have given for a slot. */
export interface Readings {
  qr?: QrRecognitionResult;
  ocr?: RecognitionEntry;
}

export function trailerSlotsOf(order: Order): TrailerSlot[] {
  if (isNineMetersSix(order)) return [];
  if (order.dropTrailer?.key !== WHETHER_YES_KEY) {
    return [{ name: 'trailerNo', label: '车挂', column: 'ORDER_TRAILER', current: order.trailerNo }];
  }
  return (order.appInBusinessOrderStopDetailVos ?? []).flatMap(
    ({ dropTrailer, trailerNoField, trailerNoValue }, index) => {
      if (!trailerNoField || (index > 0 && dropTrailer?.key !== WHETHER_YES_KEY)) return [];
      const { field, value } = trailerNoField;
      return [{ name: field, label: value, column: field, current: trailerNoValue, saveKey: field }];
    },
  );
}

/** A trailer may be picked by hand only after a recognition has given up on it. */
export const isUnlocked = ({ qr, ocr }: Readings) => (qr ? !qr.success : Boolean(ocr?.isManyFailures));

/** The change record of a column, unless the value is the one that the order holds. Ids come as numbers or texts. */
export const modification = (
  orderId: string | undefined,
  modifyColumn: string,
  modifyBefore: Value,
  modifyAfter: Value,
): OrderModification[] =>
  String(modifyBefore ?? '') === String(modifyAfter ?? '')
    ? []
    : [{ modifyAfter, modifyBefore, modifyColumn, orderId }];

export const driverModifications = (order: Order, first: Value, second: Value) => [
  ...modification(order.id, 'ORDER_FIRST_DIRVER', order.driverFirstId, first),
  ...modification(order.id, 'ORDER_SECOND_DIRVER', order.driverSecondId, second),
];

/** The record of a slot whose number was recognised; nothing when the number shown was picked by hand. */
export function recognisedChange(orderId: string | undefined, slot: TrailerSlot, readings: Readings, shown: string) {
  const { qr, ocr } = readings;
  const modifyColumn = slot.column;
  const before = slot.saveKey ? (slot.current ?? '') : slot.current;
  if (qr?.success) return { byQr: { orderId, changeAfter: qr.carChangeAfter, changeBefore: before, modifyColumn } };
  if (!ocr?.carChangeAfter || (isUnlocked(readings) && shown !== ocr.carChangeAfter)) return undefined;
  const { carImgId, carChangeAfter, takeImgAddress, carOcrColor } = ocr;
  return {
    byOcr: { carImgId, carChangeAfter, takeImgAddress, carOcrColor, orderId, carChangeBefore: before, modifyColumn },
  };
}

/** The new values that await their audit, by column. A driver is named there, not numbered. */
export function waitingChanges({
  firstVo,
  secondVo,
  trailerVo,
}: ChangeRequests): Partial<Record<string, string | null>> {
  const waiting = (request: ChangeRequest | null | undefined) =>
    request?.auditStatus?.name === 'EXT_ORDER_WAIT' ? request : undefined;
  return {
    ORDER_FIRST_DIRVER: waiting(firstVo)?.afterDriverName,
    ORDER_SECOND_DIRVER: waiting(secondVo)?.afterDriverName,
    ORDER_TRAILER: waiting(trailerVo)?.modifyAfter,
  };
}

export interface DispatchEntries {
  driverFirstId: Value;
  driverSecondId: Value;
  trailers: { slot: TrailerSlot; readings: Readings; shown: string }[];
}

/** Each slot travels in its own way: by its QR code, else by its photo, else as a change made by hand. */
export function dispatchChanges(order: Order, { driverFirstId, driverSecondId, trailers }: DispatchEntries) {
  const changes: OrderChanges = {
    byQr: [],
    byOcr: [],
    byHand: driverModifications(order, driverFirstId, driverSecondId),
  };
  for (const { slot, readings, shown } of trailers) {
    const recognised = recognisedChange(order.id, slot, readings, shown);
    if (!recognised) changes.byHand.push(...modification(order.id, slot.column, slot.current, shown));
    else if (recognised.byQr) changes.byQr.push(recognised.byQr);
    else changes.byOcr.push(recognised.byOcr);
  }
  return changes;
}

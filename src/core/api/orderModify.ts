/*
 * Declares the calls that change an order's driver or trailer, list such requests and read a plate
 * from a photo. Two similar body types exist side by side: `OrderModification` uses the `modify…`
 * pair of values and `OrderChange` the `change…` pair, so the right one depends on the call.
 */
import type { EnumRecord } from '../enums';
import { postForm, postJson, postQuery } from '../http/endpoints';
import type { Driver, Trailer } from './basicData';

/**
 * Null and a missing value differ in JSON: null is written out, while a property that is undefined
 * is dropped.
 */
type ColumnValue = string | number | null;

/** `modifyColumn` names the order's field, spelled as the server does: "ORDER_FIRST_DIRVER", "ORDER_TRAILER"… */
interface OrderColumn {
  orderId?: number | string;
  modifyColumn: string;
}

export interface OrderModification extends OrderColumn {
  modifyBefore?: ColumnValue;
  modifyAfter?: ColumnValue;
}

export interface OrderChange extends OrderColumn {
  /**
   * Only this body type can name a section of the order besides the order itself.
   */
  orderSectionId?: number | string;
  changeBefore?: ColumnValue;
  changeAfter?: ColumnValue;
}

export interface ChangeRequest {
  auditStatus?: EnumRecord | null;
  afterDriverName?: string | null;
  modifyAfter?: string | null;
}

/**
 * A slot can be missing or null; both have to be read as no request.
 */
export type ChangeRequests = Partial<Record<'firstVo' | 'secondVo' | 'trailerVo', ChangeRequest | null>>;

export interface RecognisedPlate {
  number?: string;
  color?: string;
}

export const selectDriverList = postJson<{ id?: string }, Driver[]>('/api/orderModify/selectDriverList');
export const selectTrailerId = postForm<{ id?: string }, Trailer[]>('/api/orderModify/selectTrailerId');
/**
 * Expects a list, even for a single modification.
 */
export const insertOrderModify = postJson<OrderModification[]>('/api/orderModify/insertCollection');
/**
 * Takes one change as a bare object, whereas `modifyOrderInfo` takes the same type in a list.
 */
export const insertAndUpdateOrderChangeByQrCode = postJson<OrderChange>(
  '/api/orderModify/insertAndUpdateOrderChangeByQrCode',
);
export const selectModifyList = postJson<{ orderId?: number | string }, ChangeRequests>('/api/orderModify/selectList');
export const modifyOrderInfo = postJson<OrderChange[]>('/api/orderModify/modifyOrderInfo');
export const selectUploadTrailerPhoto = postQuery<{ orderId: number | string }, boolean>(
  '/api/orderModify/selectUploadTrailerPhoto',
);
export const getCarTrailerIdByImgId = postForm<{ imgId: string }, RecognisedPlate>(
  '/api/orderModify/getCarTrailerIdByImgId',
);
/**
 * Answers with plain text, whereas `getCarTrailerIdByImgId` gives an object whose number and
 * colour can each be missing.
 */
export const getTrailerNoByImg = postForm<{ imgId: string }, string>('/api/orderModify/getTrailerNoByImgId');

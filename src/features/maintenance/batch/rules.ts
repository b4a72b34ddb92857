/*
 * Converts batch repair data between the forms the screens use and those the server takes: the
 * list filter, the item saves and the ledger of a report. Photo fields keep three cases apart on
 * the way: ids, emptied, and never filled. The functions keep no state and leave their arguments
 * unchanged.
 */
import type { Id } from '@/core/id';
import { sum } from '@/core/money';
import { finishedFileIds } from '@/media/finishedFileIds';
import { dayRange, type Period } from '../shared/dayRange';
import type { BatchFilter, BatchLedger, BatchRepairRow, ItemSave, QuotedRepairItem } from './types';

export interface FilterValues {
  batchRepairName?: string | null;
  carTrailerId?: string | null;
  date?: Period;
}

export function batchFilter({ batchRepairName, carTrailerId, date }: FilterValues): BatchFilter {
  const { start, end } = dayRange(date);
  const entries = Object.entries({ carId: carTrailerId, createStartTime: start, createEndTime: end, batchRepairName });
  // Drops empty strings, null and undefined alike. With an empty name, no plate and the dates
  // 2026-06-01 09:30 to 2026-06-02, only createStartTime 2026-06-01 00:00:00 and createEndTime
  // 2026-06-02 23:59:59 remain.
  return Object.fromEntries(entries.filter(([, value]) => value));
}

/** Rows have no id, so their content is their identity. */
export const rowKey = (row: BatchRepairRow) => JSON.stringify(row);

/**
 * A Map keeps a key at its first place, so rows A, B, A come out as A, B.
 */
export const distinctRows = (rows: BatchRepairRow[]) => [...new Map(rows.map((row) => [rowKey(row), row])).values()];

/** A field is absent until it has held a photo. */
export interface ItemPhotos {
  beforePhoto?: string[];
  afterPhoto?: string[];
}

/**
 * Gives undefined and not an empty list when no finished id is left. sentIds would otherwise take
 * a field that never held a photo for one the user emptied.
 */
function heldIds(ids: string[] | undefined) {
  const finished = finishedFileIds(ids);
  return finished.length > 0 ? finished : undefined;
}

export const photosOf = (item: QuotedRepairItem): ItemPhotos => ({
  beforePhoto: heldIds(item.beforePhoto?.map((photo) => photo.beforePhoto)),
  afterPhoto: heldIds(item.afterPhoto?.map((photo) => photo.afterPhoto)),
});

export function isPhotographed(item: QuotedRepairItem) {
  const { beforePhoto, afterPhoto } = photosOf(item);
  // Needs a photo on both sides; an item with only its before photos is not done.
  return Boolean(beforePhoto && afterPhoto);
}

/** A field that never held a photo travels as one empty id, an emptied one as an empty list. */
const sentIds = (ids: string[] | undefined) => (ids ? finishedFileIds(ids) : ['']);

/**
 * Carries both fields even when only one was changed, so the caller must pass the photos of both.
 */
export const itemSave = (quotedId: Id, photos: ItemPhotos): ItemSave => ({
  quotedId,
  beforePhoto: sentIds(photos.beforePhoto).map((beforePhoto) => ({ beforePhoto })),
  afterPhoto: sentIds(photos.afterPhoto).map((afterPhoto) => ({ afterPhoto })),
});

export const totalCost = (quoted: readonly QuotedRepairItem[]) => sum(quoted.map(({ cost }) => cost));

/**
 * A missing cost is sent as an empty string, whereas a cost of 0 is sent as "0". A null photo list
 * is left undefined. The items 4 and 9 give the targetId "4,9".
 */
export const ledgerItems = (
  items: readonly QuotedRepairItem[],
): Pick<BatchLedger, 'accountMaintainDetails' | 'targetId'> => ({
  accountMaintainDetails: items.map((item) => ({
    serviceContent: item.detail,
    carCostApplyConfigId: 18,
    carCostApplyConfigName: '维修',
    totalCost: String(item.cost ?? ''),
    afterPhotos: item.afterPhoto?.map((photo) => ({ after_photo: photo.afterPhoto })),
    beforePhotos: item.beforePhoto?.map((photo) => ({ before_photo: photo.beforePhoto })),
  })),
  targetId: items.map(({ quotedId }) => quotedId).join(','),
});

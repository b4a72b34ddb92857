/*
 * Rewrites the own parts in a report body into the form that is sent, and builds a part's text for
 * sending and for display. The body's normaliser walks the items and then their parts, changing
 * only the rows that `isOwnMaterial` recognises. What changes is copied, so the caller's body
 * stays as it was.
 */
import { WHETHER_YES } from '@/core/enums';
import type { MaintainItem, MaintainReportBody, MaterialDetail } from './types';

/**
 * A bare flag is tried both as key and as name, so 12301, '12301' and 'WHETHER_YES' all count.
 * Null becomes the number 0 and matches neither.
 */
export function isOwnMaterial({ ifOwnMat }: MaterialDetail): boolean {
  const { key, name } = ifOwnMat && typeof ifOwnMat === 'object' ? ifOwnMat : { key: ifOwnMat, name: ifOwnMat };
  return Number(key) === WHETHER_YES.key || name === WHETHER_YES.name;
}

function partText({ partName, partBrand, partModel }: MaterialDetail) {
  // Missing halves drop out: a brand alone gives （解放）, and with neither the brackets go too.
  const make = [partBrand, partModel].filter(Boolean).join('-');
  return `${partName ?? ''}${make && `（${make}）`}`;
}

/** The product's text as it is sent. */
const formatProductDetail = (row: MaterialDetail) => row.detail || partText(row);

/** The product's text as it is shown. */
export const formatProductLabel = (row: MaterialDetail) => partText(row) || row.detail || '';

/**
 * A record shrinks to its key, while a bare key or name goes out unchanged.
 */
const normalizeIfOwnMat = (value: MaterialDetail['ifOwnMat']) =>
  value && typeof value === 'object' ? value.key : value || undefined;

/** An own part costs nothing but its labour. */
function normalizeMaterialDetail({ targetDetailId: _, ...row }: MaterialDetail): MaterialDetail {
  const labour = String(row.hour_cost ?? row.hourCost ?? 0);
  return {
    ...row,
    detail: formatProductDetail(row),
    number: String(row.number ?? row.partNum ?? ''),
    unit_price: '0',
    hour_cost: labour,
    sum_cost: labour,
    id: row.id ?? row.maintainDetailId ?? undefined,
    afterPhotos: Array.isArray(row.afterPhotos) ? row.afterPhotos : [],
    ifOwnMat: normalizeIfOwnMat(row.ifOwnMat),
  };
}

const normalizeItem = (item: MaintainItem): MaintainItem =>
  Array.isArray(item.materialDetailList)
    ? {
        ...item,
        materialDetailList: item.materialDetailList.map((row) =>
          isOwnMaterial(row) ? normalizeMaterialDetail(row) : row,
        ),
      }
    : item;

export const normalizeMaintainReportBody = (body: MaintainReportBody): MaintainReportBody =>
  Array.isArray(body.accountMaintainDetails)
    ? { ...body, accountMaintainDetails: body.accountMaintainDetails.map(normalizeItem) }
    : body;

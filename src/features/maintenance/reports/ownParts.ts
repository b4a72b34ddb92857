import { WHETHER_YES } from '@/core/enums';
import type { MaintainItem, MaintainReportBody, MaterialDetail } from './types';

export function isOwnMaterial({ ifOwnMat }: MaterialDetail): boolean {
  const { key, name } = ifOwnMat && typeof ifOwnMat === 'object' ? ifOwnMat : { key: ifOwnMat, name: ifOwnMat };
  return Number(key) === WHETHER_YES.key || name === WHETHER_YES.name;
}

export function formatProductDetail({ detail, partName, partBrand, partModel }: MaterialDetail): string {
  const make = [partBrand, partModel].filter(Boolean).join('-');
  return detail || `${partName ?? ''}${make && `（${make}）`}`;
}

const normalizeIfOwnMat = (value: MaterialDetail['ifOwnMat']) =>
  value && typeof value === 'object' ? value.key : value || undefined;

/** An own part costs nothing but its labour. */
export function normalizeMaterialDetail({ targetDetailId: _, ...row }: MaterialDetail): MaterialDetail {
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

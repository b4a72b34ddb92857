import { WHETHER_YES } from '@/core/enums';
import { toFixed } from '@/core/money';
import { formatProductLabel } from '../../reports/ownParts';
import type { MaterialDetail } from '../../reports/types';
import { typedNumber } from '../../shared/typedNumber';

/** A line of the own-parts table. It also holds the fields of its product and of the material it was loaded from. */
export interface ProductRow extends MaterialDetail {
  /** Its identity on screen. */
  rowId: string;
  /** Empty while no product is chosen. */
  productId: string;
  number: string;
  sourceMaterialDetail?: MaterialDetail;
}

const NO_PRODUCT = { productId: '', partName: '', partBrand: '', partModel: '', partNum: '', number: '', unit: '' };

/** A stored material that carries one of these shows it at the next opening, so it must not keep an old value. */
const SHOWN_FIELDS = ['productId', 'partName', 'partBrand', 'partModel', 'partNum'] as const;

const createProductDetailId = () => Math.floor(Math.random() * 10_000_000) + 1;
const createRowId = () => `${Date.now()}-${Math.random()}`;

export const normalizeProductNumber = typedNumber(1);
export const normalizeHourCost = typedNumber(2);

export const emptyProductRow = (): ProductRow => ({
  ...NO_PRODUCT,
  id: createProductDetailId(),
  rowId: createRowId(),
  hourCost: 0,
});

export const loadedProductRow = (material: MaterialDetail): ProductRow => ({
  ...material,
  id: material.id ?? undefined,
  rowId: createRowId(),
  sourceMaterialDetail: material,
  productId: String(material.productId || material.targetDetailId || material.matId || ''),
  partNum: normalizeProductNumber(material.partNum ?? material.number),
  number: normalizeProductNumber(material.number ?? material.partNum),
  hourCost: material.hour_cost ?? material.hourCost ?? 0,
});

export function withQuantity(row: ProductRow, typed: string): ProductRow {
  const number = normalizeProductNumber(typed);
  return { ...row, number, partNum: number };
}

export const withHourCost = (row: ProductRow, typed: string): ProductRow => ({
  ...row,
  hourCost: normalizeHourCost(typed),
});

/** Another product starts without quantity and labour, and with none of the old one's texts. */
export const withProduct = (row: ProductRow, product: MaterialDetail, warehouseArea: string): ProductRow => ({
  ...row,
  ...NO_PRODUCT,
  detail: '',
  ...product,
  warehouseArea,
  id: row.id,
  productId: String(product.matId),
  partNum: '',
  number: '',
  hourCost: 0,
});

/** The row as its item stores it. */
export function toOwnMaterial(row: ProductRow): MaterialDetail {
  const { targetDetailId: _, ...source } = row.sourceMaterialDetail ?? {};
  return {
    ...source,
    ...Object.fromEntries(SHOWN_FIELDS.filter((field) => field in source).map((field) => [field, row[field]])),
    detail: formatProductLabel(row),
    matId: String(row.matId ?? row.productId),
    number: row.number,
    unit: row.unit || '',
    unit_price: '0',
    sum_cost: toFixed(row.hourCost),
    hour_cost: String(Number(row.hourCost) || 0),
    id: row.id,
    afterPhotos: Array.isArray(row.afterPhotos) ? row.afterPhotos : [],
    ifOwnMat: WHETHER_YES.key,
    warehouseArea: row.warehouseArea,
  };
}

import { toWhether } from '@/core/enums';
import type { SelectOption } from '@/core/helpers/options';
import { finishedFileIds, type UploadValue } from '@/media/finishedFileIds';
import { isOwnMaterial } from '../../reports/ownParts';
import type { MaintainItem, OwnMatFlag } from '../../reports/types';
import { idNameOption, splitIdName } from '../../shared/idName';
import { createItemKey, hasQuantity, materialsCost, materialsOf } from '../rules';
import { emptyProductRow, loadedProductRow, type ProductRow, toOwnMaterial } from './productRows';

/** What the drawer holds of one item form beside its fields. */
export interface Draft {
  key: number;
  /** The item that the form stands for, once the ledger holds it. */
  itemKey: number;
  /** The name of the chosen business nature. */
  nature: string;
  ownMatFlag: OwnMatFlag;
  rows: ProductRow[];
}

export interface ItemValues {
  serviceContent: string;
  carCostApplyConfig: string[] | '';
  totalCost: string;
  beforePhotos?: UploadValue;
  afterPhotos?: UploadValue;
  /** The draft holds this answer and the table's rows. */
  ownMatFlag?: OwnMatFlag;
  materialDetailListTable?: unknown;
}

/** With own parts the table always has a row to fill in; without, it has none. */
export function withAnswer(draft: Draft, ownMatFlag: OwnMatFlag): Draft {
  if (ownMatFlag !== 'WHETHER_YES') return { ...draft, ownMatFlag, rows: [] };
  return { ...draft, ownMatFlag, rows: draft.rows.length > 0 ? draft.rows : [emptyProductRow()] };
}

export function openDraft(key: number, item: MaintainItem = {}, isTrailer = false): Draft {
  const rows = materialsOf(item).filter(isOwnMaterial).map(loadedProductRow);
  const answer = item.ownMatFlag ?? toWhether(rows.length > 0);
  const ownMatFlag = isTrailer ? 'WHETHER_NO' : answer;
  const itemKey = item.itemKey ?? createItemKey();
  return withAnswer({ key, itemKey, nature: item.carCostApplyConfigName ?? '', ownMatFlag, rows }, ownMatFlag);
}

/** An item keeps its business nature even when the server no longer offers it. */
export function natureOption(item: MaintainItem, natures: readonly SelectOption[]) {
  const { carCostApplyConfigId: id, carCostApplyConfigName: name } = item;
  return natures.find(({ label }) => label === name) ?? (id ? idNameOption(id, name ?? '') : undefined);
}

const chosenRows = (draft: Draft) => draft.rows.filter((row) => row.productId);

export const lacksProducts = (draft: Draft) =>
  draft.ownMatFlag === 'WHETHER_YES' && (chosenRows(draft).length === 0 || !chosenRows(draft).every(hasQuantity));

/** The form as an item. It takes over the identity and the bought-in materials of the item that it replaces. */
export function toItem(draft: Draft, values: ItemValues, replaced?: MaintainItem): MaintainItem {
  const nature = splitIdName(values.carCostApplyConfig);
  const beforePhotos = finishedFileIds(values.beforePhotos).map((before_photo) => ({ before_photo }));
  const materialDetailList = [
    ...materialsOf(replaced).filter((row) => !isOwnMaterial(row)),
    ...chosenRows(draft).map(toOwnMaterial),
  ];
  return {
    itemKey: draft.itemKey,
    serviceContent: values.serviceContent,
    totalCost: draft.ownMatFlag === 'WHETHER_YES' ? materialsCost(materialDetailList) : Number(values.totalCost),
    carCostApplyConfigId: Number(nature.id),
    carCostApplyConfigName: nature.name,
    materialDetailList,
    ownMatFlag: draft.ownMatFlag,
    ...(beforePhotos.length > 0 && { beforePhotos }),
    afterPhotos: finishedFileIds(values.afterPhotos).map((after_photo) => ({ after_photo })),
    ...(replaced && { id: replaced.id, carCostApplyId: replaced.carCostApplyId, accountNo: replaced.accountNo }),
  };
}

/*
 * Works out what the ledger screen shows and sends: field errors, totals, the reasons a set of
 * items is refused, and the request body itself. The functions take the held items as arguments
 * and return new lists or objects instead of changing them; the one piece of shared state is the
 * counter behind the item keys. Items carry two marks of their own, a key and the flag for waiting
 * on own parts, which are put back after a reload and stripped again before sending. An own part
 * belongs to one stock area, so changing the site drops parts of other areas and asks the user to
 * choose again.
 */
import type { Id } from '@/core/id';
import { type Amount, round, sum } from '@/core/money';
import { moneyReg } from '@/forms/rules';
import { finishedFileIds } from '@/media/finishedFileIds';
import { isOwnMaterial } from '../reports/ownParts';
import type { ReportValues } from '../reports/reportFields';
import type { MaintainItem, MaintainReportBody, MaterialDetail, OpenedReport, Servicer } from '../reports/types';
import { splitIdName } from '../shared/idName';

/**
 * Compared with ===, so a status key counts only when it is a number; an undefined key matches
 * neither.
 */
const READ_ONLY_KEYS = [70002, 70003];
/**
 * The bound itself is refused: 1499999.99 is within it, 1500000 is not.
 */
const MILEAGE_LIMIT = 1_500_000;
export const INCOMPLETE_PRODUCTS = '请完善产品明细';

/** By item position; while the drawer adds items, theirs go by form key. */
export type ItemTotals = Partial<Record<number, { total?: Amount; totalCost?: Amount }>>;

/**
 * The mileage stays text while it is being typed; ledgerBody turns it into a number.
 */
export interface LedgerValues extends ReportValues {
  mileage: string;
}

export const isReadOnly = ({ maintainReportStatusKey, isFinished }: OpenedReport & { isFinished?: boolean }) =>
  Boolean(isFinished) || READ_ONLY_KEYS.some((key) => key === maintainReportStatusKey);

/**
 * Empty text gives no error here. '0' and '1500000' get the range message, while 'abc' becomes
 * NaN, fails both comparisons and so reaches the number pattern.
 */
export function mileageError(text: string) {
  if (!text) return undefined;
  if (Number(text) <= 0 || Number(text) >= MILEAGE_LIMIT) return '公里数必须大于0并且小于150万';
  return moneyReg.test(text) ? undefined : '请输入数字，小数点最多后两位';
}

/**
 * Ids are compared as text, since the form yields '12' where the server's list may hold 12.
 */
export const zoneOf = ({ servicerZoneList }: Servicer, siteId: Id | null | undefined) =>
  servicerZoneList?.find(({ id }) => String(id) === String(siteId));

export const beforePhotoIds = ({ beforePhotos }: MaintainItem) =>
  finishedFileIds(beforePhotos?.map((photo) => photo.before_photo));

export const afterPhotoIds = ({ afterPhotos }: Pick<MaintainItem, 'afterPhotos'>) =>
  finishedFileIds(afterPhotos?.map((photo) => photo.after_photo));

/**
 * Before and after photos of every item in one list, by which a ledger without an id can be
 * recognised on the server.
 */
export const photoIdsOf = ({ accountMaintainDetails: items }: MaintainReportBody) =>
  (items ?? []).flatMap((item) => [...beforePhotoIds(item), ...afterPhotoIds(item)]);

export const materialsOf = (item: MaintainItem | undefined) => item?.materialDetailList ?? [];

/**
 * Rows come with either spelling of the cost; sum_cost wins unless it is null or undefined, so a 0
 * there counts as the cost.
 */
export const materialsCost = (rows: readonly MaterialDetail[]) =>
  round(sum(rows.map((row) => row.sum_cost ?? row.sumCost)));

/**
 * A quantity of 0, an empty text or one that is no number gives false. partNum is read only when
 * number is null or undefined.
 */
export const hasQuantity = (row: MaterialDetail) => Boolean(Number(row.number ?? row.partNum));

/**
 * Items costing 80 and 20 give { 0: { total: 80, totalCost: 80 }, 1: { total: 20, totalCost: 20 }
 * }.
 */
export const totalsOf = (items: readonly MaintainItem[]): ItemTotals =>
  Object.fromEntries(items.map(({ totalCost }, position) => [position, { total: totalCost, totalCost }]));

export const grandTotal = (totals: ItemTotals) => sum(Object.values(totals).map((entry) => entry?.total));

/**
 * An item without content is named by its place counted from 1, so position 0 reads 第1项维保项.
 */
const labelOf = (item: MaintainItem, position: number) => item.serviceContent || `第${position + 1}项维保项`;

const chooseAgain = (labels: string[]) => `请重新选择维保项【${labels.join('、')}】中的澜驰配件`;

/**
 * An own part needs an id, in matId or productId, and a quantity other than zero. Rows that are
 * not own material are not checked.
 */
const hasInvalidQelProductDetail = (items: readonly MaintainItem[]) =>
  items.flatMap(materialsOf).some((row) => isOwnMaterial(row) && !((row.matId || row.productId) && hasQuantity(row)));

/**
 * One own part among the rows ends the waiting, whatever the flag still says. An undefined item
 * does not wait, which keepLocalMarks relies on for items without a partner.
 */
const awaitsOwnParts = (item: MaintainItem | undefined) =>
  item?.ownMatFlag === 'WHETHER_YES' && !materialsOf(item).some(isOwnMaterial);

/**
 * Tests and labels in one pass, because labelOf needs the position in the whole list and a filter
 * beforehand would shift it.
 */
const labelsWhere = (items: readonly MaintainItem[], test: (item: MaintainItem) => boolean) =>
  items.flatMap((item, position) => (test(item) ? [labelOf(item, position)] : []));

const getOwnMatPendingLabels = (items: readonly MaintainItem[]) => labelsWhere(items, awaitsOwnParts);

/**
 * Raised before it is returned, so keys start at 1 and do not repeat while the module stays
 * loaded.
 */
let lastItemKey = 0;
export const createItemKey = () => ++lastItemKey;

type Likeness = (one: MaintainItem, other: MaintainItem) => boolean;

/**
 * The text by which two copies of an item are taken to be the same. Join writes a list of ids 3
 * and 4 as '3,4' and a missing value as nothing, so the order of the photos counts. Material rows
 * are left out: items that differ only in their parts have equal content.
 */
export const contentOf = (item: MaintainItem) =>
  [
    item.serviceContent?.trim(),
    item.carCostApplyConfigName,
    round(item.totalCost),
    beforePhotoIds(item),
    afterPhotoIds(item),
  ].join('|');
/**
 * Without the null check, two new items would match each other as 'undefined'.
 */
const sameId: Likeness = (one, other) => one.id != null && String(one.id) === String(other.id);
const sameContent: Likeness = (one, other) => contentOf(one) === contentOf(other);

/** The surest first. A new item has no id to go by, and what is left at the end is paired in order. */
const LIKENESSES: Likeness[] = [(...pair) => sameId(...pair) && sameContent(...pair), sameContent, sameId, () => true];

/**
 * The server lists the items in an order of its own, and knows neither their keys nor which of them wait for own
 * parts: each reloaded item takes both from the held item that it is.
 */
export function keepLocalMarks(reloaded: readonly MaintainItem[], held: readonly MaintainItem[]) {
  // A copy, since pairing removes entries and the held list belongs to the caller.
  const unpaired = [...held];
  const formers = new Map<MaintainItem, MaintainItem | undefined>();
  // Each test runs over all unpaired items before a looser one gets its chance; otherwise a loose
  // match could take the partner that a later item matches exactly. With held contents x, y and
  // reloaded y, x, all without ids, the content pass pairs both correctly and nothing is left to
  // pair by order.
  for (const isLike of LIKENESSES) {
    for (const item of reloaded.filter((other) => !formers.has(other))) {
      const place = unpaired.findIndex((other) => isLike(item, other));
      // Taking the held item out keeps it from lending its key to two reloaded ones. Items with
      // equal content are therefore paired in their order.
      if (place >= 0) formers.set(item, unpaired.splice(place, 1)[0]);
    }
  }
  // A reloaded item without a partner, or whose partner had no key, gets a fresh key. The flag is
  // set only if the partner was still waiting; otherwise the item keeps whatever it was loaded
  // with.
  return reloaded.map(
    (item): MaintainItem => ({
      ...item,
      itemKey: formers.get(item)?.itemKey ?? createItemKey(),
      ...(awaitsOwnParts(formers.get(item)) && { ownMatFlag: 'WHETHER_YES' }),
    }),
  );
}

/** Why the items cannot be sent. A background save lets an item wait for its own parts. */
export function itemsRefusal(items: readonly MaintainItem[], { implicit = false, isTrailer = false } = {}) {
  // The items a trailer may not have: those with own parts and, unless the save is implicit, those
  // still waiting for them.
  const barred = labelsWhere(
    items,
    (item) => materialsOf(item).some(isOwnMaterial) || (!implicit && awaitsOwnParts(item)),
  );
  // Comes first, because asking a trailer's user to complete or choose own parts would lead to
  // this refusal anyway.
  if (isTrailer && barred.length > 0) return `挂车不能使用澜驰配件，请修改维保项【${barred.join('、')}】`;
  // Applies to background saves too: an item may wait for parts there, but a part already chosen
  // must be complete.
  if (hasInvalidQelProductDetail(items)) return INCOMPLETE_PRODUCTS;
  const pending = implicit ? [] : getOwnMatPendingLabels(items);
  return pending.length > 0 ? chooseAgain(pending) : undefined;
}

/** Drops the own parts of any other stock, and marks their items as waiting for new ones. Null when none is dropped. */
export function switchSite(held: readonly MaintainItem[], warehouseArea: string) {
  // Filled inside the map below, with one label for each item that loses a part; an empty list
  // means nothing changed.
  const labels: string[] = [];
  const items = held.map((item, position): MaintainItem => {
    const rows = materialsOf(item);
    // A missing area is read as empty text, so such a part stays only if the new site has no area
    // either. Rows that are not own material stay in any case.
    const kept = rows.filter((row) => !isOwnMaterial(row) || String(row.warehouseArea ?? '') === String(warehouseArea));
    if (kept.length === rows.length) return item;
    labels.push(labelOf(item, position));
    // The cost is worked out anew from what is left: rows of 30, 20 and an own part of 50 come
    // down from 100 to 50.
    return { ...item, materialDetailList: kept, totalCost: materialsCost(kept), ownMatFlag: 'WHETHER_YES' };
  });
  return labels.length > 0 ? { items, message: `维修站已切换，${chooseAgain(labels)}` } : null;
}

/** Stored own parts do not say which stock they came from: it is that of the report's site. Null when all do. */
export function backFillArea(items: readonly MaintainItem[], warehouseArea: string | null | undefined) {
  // Only null and undefined count as lacking; an area of empty text is left as it is.
  const lacksArea = (row: MaterialDetail) => isOwnMaterial(row) && row.warehouseArea == null;
  // Null tells the caller to update nothing. The effect that stores the result also depends on the
  // items, so without this it would set itself off again after each filling.
  if (!warehouseArea || !items.flatMap(materialsOf).some(lacksArea)) return null;
  return items.map((item) =>
    materialsOf(item).some(lacksArea)
      ? {
          ...item,
          materialDetailList: materialsOf(item).map((row) => (lacksArea(row) ? { ...row, warehouseArea } : row)),
        }
      : item,
  );
}

/**
 * Takes out the two marks that exist only on this side; everything else in the item is sent as it
 * stands.
 */
const stripLocalFlag = (items: readonly MaintainItem[]) =>
  items.map(({ ownMatFlag: _flag, itemKey: _key, ...item }) => item);

/**
 * Builds the body from the form and the items, with the cost as the rounded sum of the item
 * totals. An empty mileage would become 0, so the form has to be validated first. The id, account
 * number and status are added by buildLedger.
 */
export function ledgerBody(
  values: LedgerValues,
  items: readonly MaintainItem[],
  servicerId: Id | undefined,
): MaintainReportBody {
  // One form field holds both the id and the name of the site; the body needs them apart.
  const site = splitIdName(values.servicerSiteConfig);
  return {
    carTrailerId: values.carTrailerId,
    servicerName: values.servicerName,
    maintainReportRemark: values.maintainReportRemark,
    servicerId,
    cost: round(sum(items.map((item) => item.totalCost))),
    accountMaintainDetails: stripLocalFlag(items),
    mileage: Number(values.mileage),
    servicerZoneId: Number(site.id),
    servicerSiteName: site.name,
  };
}

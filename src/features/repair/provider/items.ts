/*
 * Converts between the records of an order and the text-based rows edited in the drawer.
 * `quotationItems` and `ledgerItems` turn loaded data into rows, `itemsRefusal` judges the edited
 * rows, and `toQuotation` or `toLedger` builds the body to send. Totals are recomputed from the
 * rows on the way out, so a total loaded earlier is never sent back.
 */
import { sum } from '@/core/money';
import { idNameOption, splitIdName } from '@/features/maintenance/shared/idName';
import { finishedFileIds } from '@/media/finishedFileIds';
import { actionOn } from '../orders/rules';
import type {
  LedgerHead,
  Quotation,
  RepairLedger,
  RepairLedgerLine,
  RepairOrder,
  SentLedger,
  SentLedgerLine,
} from '../orders/types';
import type { ItemListType } from './rules';

/** One row of the drawer: a quotation item or a ledger line. */
export interface FormItem {
  serviceContent?: string;
  /**
   * Holds the enum's `name`, not the object that the order carries.
   */
  businessNature?: string;
  /**
   * The amount of a quotation item; a ledger line uses `totalCost` instead. Both are kept as text.
   */
  cost?: string;
  faultPhotos?: string[];
  /** The cost item's id, a bar and its name. */
  carCostApplyConfigName?: string;
  totalCost?: string;
  beforePhotos?: string[];
  afterPhotos?: string[];
  /** Travels with the row, since its position changes when one above it is deleted. */
  loadedLine?: RepairLedgerLine;
}

/**
 * A null `quotedList` gives no rows, and a missing cost becomes an empty string rather than the
 * text `null` or `undefined`.
 */
export const quotationItems = ({ quotedList }: RepairOrder): FormItem[] =>
  (quotedList ?? []).map((item) => ({
    serviceContent: item.serviceContent,
    businessNature: item.businessNature?.name,
    cost: String(item.cost ?? ''),
    faultPhotos: item.faultPhotos ?? undefined,
  }));

/**
 * The loaded line is kept whole beside its editable fields, because `toLedgerLine` later needs the
 * fields that the row does not show. Id 12 with the name `维修` becomes the single option value
 * `12|维修`.
 */
export const ledgerItems = (ledger: RepairLedger | null): FormItem[] =>
  (ledger?.accountMaintainDetails ?? []).map((line) => ({
    serviceContent: line.serviceContent,
    carCostApplyConfigName:
      line.carCostApplyConfigId == null
        ? undefined
        : idNameOption(line.carCostApplyConfigId, line.carCostApplyConfigName ?? '').value,
    totalCost: String(line.totalCost ?? ''),
    beforePhotos: line.beforePhotos?.map((photo) => photo.before_photo),
    afterPhotos: line.afterPhotos?.map((photo) => photo.after_photo),
    loadedLine: line,
  }));

export const totalOf = (type: ItemListType, items: readonly FormItem[]) =>
  sum(items.map((item) => (type === 'quota' ? item.cost : item.totalCost)));

/**
 * Emptiness is tested first and applies to both types. The estimate limits reports only, and a
 * total equal to it passes: 0.3 against 0.3 is accepted, 0.31 is refused.
 */
export function itemsRefusal(type: ItemListType, items: readonly FormItem[], { estimatedCost }: RepairOrder) {
  if (items.length === 0) return '维保项不能为空';
  return type === 'report' && totalOf(type, items) > Number(estimatedCost)
    ? '超出预估金额，请联系维保岗确认'
    : undefined;
}

/**
 * The sum of the rows is sent as `estimatedCost`, the same order field that `itemsRefusal` later
 * holds a report against. Each item also repeats the order's id.
 */
export const toQuotation = (items: readonly FormItem[], order: RepairOrder): Quotation => ({
  ...actionOn(order),
  estimatedCost: totalOf('quota', items),
  quotedList: items.map(({ serviceContent, businessNature, cost, faultPhotos }) => ({
    serviceContent,
    businessNature,
    cost,
    faultPhotos: finishedFileIds(faultPhotos),
    repairId: order.repairId,
  })),
});

/**
 * Works as an allowlist: a head field absent from it, such as `createUser`, is left out of the
 * sent ledger unless `toLedger` sets it separately.
 */
const HEAD_FIELDS: (keyof LedgerHead)[] = [
  'accountNo',
  'targetId',
  'servicerId',
  'servicerName',
  'servicerZoneId',
  'servicerSiteName',
  'servicerSiteAddress',
  'servicerSitePersonCharge',
  'servicerSitePhone',
  'carTrailerId',
  'relationCarTrailerId',
  'carType',
  'carBrand',
  'fleetId',
  'fleetName',
  'mileage',
  'outServier',
  'outServierSite',
  'outServierName',
  'outServierPhone',
  'outServierAddress',
];

/**
 * The loaded fields are spread first so that the edited values written after them win. A row added
 * in the drawer has no `loadedLine`, so it contributes just its own values.
 */
function toLedgerLine(item: FormItem): SentLedgerLine {
  // `isOldRecycle` is taken out so that it is not sent, and `maintainFaultType` because it goes
  // back as its name instead of the loaded object.
  const { isOldRecycle, maintainFaultType, ...furtherFields } = item.loadedLine ?? {};
  // Undoes the joining done in `ledgerItems`: `13|救援` is sent as id 13 and name `救援`.
  const costItem = splitIdName(item.carCostApplyConfigName);
  return {
    ...furtherFields,
    serviceContent: item.serviceContent,
    totalCost: item.totalCost,
    afterPhotos: finishedFileIds(item.afterPhotos).map((id) => ({ after_photo: id })),
    beforePhotos: finishedFileIds(item.beforePhotos).map((id) => ({ before_photo: id })),
    carCostApplyConfigId: Number(costItem.id),
    carCostApplyConfigName: costItem.name,
    maintainFaultType: maintainFaultType?.name,
  };
}

export const toLedger = (items: readonly FormItem[], ledger: RepairLedger): SentLedger => ({
  ...Object.fromEntries(HEAD_FIELDS.map((field) => [field, ledger[field]])),
  repairPosition: ledger.repairPosition?.name,
  maintainItemCategory: ledger.maintainItemCategory?.name,
  maintainCost: totalOf('report', items),
  accountMaintainDetails: items.map(toLedgerLine),
});

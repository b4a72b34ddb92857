/*
 * Describes the data of batch repairs: the rows of the lists, the quoted items with their costs
 * and photos, the body that saves an item's photos, the list filter and the ledger of a report.
 */
import type { EnumRecord } from '@/core/enums';
import type { Id } from '@/core/id';
import type { Amount } from '@/core/money';

export interface BatchRepairRow {
  carId?: string;
  repairStatus?: EnumRecord | null;
  createTime?: string;
  batchRepairName?: string;
  createName?: string;
  /** The repair items, on the list of waiting vehicles. */
  detail?: string[] | null;
}

/**
 * The id can be missing, so code that saves an item has to check it first. Each photo is an object
 * whose key repeats the name of its field.
 */
export interface QuotedRepairItem {
  quotedId?: Id | null;
  detail?: string;
  number?: Amount;
  unitPrice?: Amount;
  hourCost?: Amount;
  cost?: Amount;
  beforePhoto?: { beforePhoto: string }[] | null;
  afterPhoto?: { afterPhoto: string }[] | null;
}

/**
 * Unlike on the item, the id is required here.
 */
export type ItemSave = { quotedId: Id } & Pick<QuotedRepairItem, 'beforePhoto' | 'afterPhoto'>;

/** Only keys that have a value. */
export interface BatchFilter {
  carId?: string;
  createStartTime?: string;
  createEndTime?: string;
  batchRepairName?: string;
}

export interface BatchLedger {
  servicerId?: Id;
  servicerName?: string;
  servicerSiteName: string;
  carTrailerId: string;
  mileage: string;
  maintainCost: number;
  /**
   * The photo keys are in snake case here, unlike on QuotedRepairItem, so ledgerItems renames
   * them.
   */
  accountMaintainDetails: {
    serviceContent?: string;
    carCostApplyConfigId: 18;
    carCostApplyConfigName: '维修';
    totalCost: string;
    afterPhotos?: { after_photo: string }[];
    beforePhotos?: { before_photo: string }[];
  }[];
  /** The items' ids, joined by commas. */
  targetId: string;
}

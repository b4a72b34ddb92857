/*
 * Defines the standard kit and derives from it the text of the missing items and the body to send.
 * Counts may arrive as numbers, text or nothing at all, and `countOf` turns them into numbers for
 * both uses.
 */
import { getUploadedIdxArray, type UploadedIdx } from '@/forms/uploadedIdx';
import { type Choice, chosen } from '../rules';
import type { InventoryTask, KitField, KitInventoryBody, TaskId } from '../types';

interface KitItem {
  field: KitField;
  /**
   * The amount in a complete kit, used both as the input's maximum and as the base for what is
   * missing.
   */
  standard: number;
  label: string;
  /** Follows the number in the text of the missing items. */
  word: string;
  hint?: string;
}

/**
 * The order here is that of the form's fields and of the missing items. `buildKitBody` names each
 * count itself, so a new item has to be added there too.
 */
export const KIT: readonly KitItem[] = [
  {
    field: 'fireExtinguisherNum',
    standard: 2,
    label: '有效灭火器数量',
    word: '个灭火器',
    hint: '压力表指针在红色区域属于无效',
  },
  { field: 'tripodNum', standard: 1, label: '有效三脚架数量', word: '个三脚架' },
  { field: 'reflectiveVestNum', standard: 2, label: '有效反光背心数量', word: '件反光背心' },
  { field: 'triangleWoodStopNum', standard: 2, label: '三角木止退器', word: '个三角木止退器' },
  { field: 'bucketNum', standard: 2, label: '水桶', word: '桶水桶' },
];

type Counts = Partial<Record<KitField, number | string | null>>;

export interface KitValues extends Counts {
  carTrailerId?: string;
  inventoryTime?: string;
  inventoryAddress?: string;
  fleetName?: string;
  businessStatus?: Choice;
  missObject?: string;
  remark?: string;
}

/**
 * Absent, null, empty and non-numeric counts become 0, while the text '2' becomes 2.
 */
const countOf = (counts: Counts, field: KitField) => Number(counts[field]) || 0;

export const missingItems = (counts: Counts) =>
  KIT.flatMap(({ field, standard, word }) => {
    // A surplus gives a negative number and is skipped. With one extinguisher, no tripod and the
    // rest complete, the text is 1个灭火器,1个三脚架.
    const missing = standard - countOf(counts, field);
    return missing > 0 ? `${missing}${word}` : [];
  }).join(',');

/** A kit that has never been counted starts as wholly missing. */
export const firstMissingItems = (task: InventoryTask) =>
  task.missObject || (KIT.every(({ field }) => task[field] == null) ? missingItems({}) : '');

export const buildKitBody = (id: TaskId, values: KitValues, uploadedIdx: UploadedIdx): KitInventoryBody => ({
  id,
  businessStatus: chosen(values.businessStatus),
  carTrailerId: values.carTrailerId,
  fleetName: values.fleetName,
  inventoryTime: values.inventoryTime,
  inventoryAddress: values.inventoryAddress,
  remark: values.remark,
  fireExtinguisherNum: countOf(values, 'fireExtinguisherNum'),
  tripodNum: countOf(values, 'tripodNum'),
  reflectiveVestNum: countOf(values, 'reflectiveVestNum'),
  triangleWoodStopNum: countOf(values, 'triangleWoodStopNum'),
  bucketNum: countOf(values, 'bucketNum'),
  missObject: values.missObject ?? '',
  annexList: getUploadedIdxArray(uploadedIdx),
});

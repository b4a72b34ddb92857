/*
 * Holds the pure rules behind editing a task's planned parts. Typed text goes through
 * `withTypedPartNum`, which returns a new row with a cleaned, capped quantity and a matching
 * labour cost; `normalizeParts` strips the parked cost, and `partsChange` shapes rows for sending.
 * The model functions turn a list of mixed entries into select options and keep the row's present
 * model among them. No function here changes its arguments.
 */
import { type SelectOption, textOption } from '@/core/helpers/options';
import type { Id } from '@/core/id';
import { typedNumber } from '../../shared/typedNumber';
import type { PartModel, PartsChange, PlannedPart } from '../types';

const MAX_PART_NUM = 999;

/** A row being edited. Its labour cost is parked while its quantity is 0. */
export type EditedPart = PlannedPart & { savedHourCost?: number };

/**
 * Further decimals are cut, not rounded: "1.25" gives "1.2".
 */
const normalizePartNum = typedNumber(1);

/**
 * Text within the limit is returned as it is, so an unfinished "3." keeps its dot while "1000"
 * becomes "999".
 */
const clampPartNum = (text: string) => (Number(text) > MAX_PART_NUM ? String(MAX_PART_NUM) : text);

/** Gives both the working copy of a task's parts and what is saved of it. */
export const normalizeParts = (parts: readonly EditedPart[]): PlannedPart[] =>
  parts.map(({ savedHourCost: _, ...part }) => ({ ...part, partNum: normalizePartNum(part.partNum) }));

export function withTypedPartNum(part: EditedPart, typed: string): EditedPart {
  const partNum = clampPartNum(normalizePartNum(typed));
  // An emptied field leaves both costs alone. Without this line `Number('')`, which is 0, would
  // park the cost.
  if (partNum === '') return { ...part, partNum };
  if (Number(partNum) > 0) return { ...part, partNum, hourCost: part.savedHourCost ?? part.hourCost };
  // With a cost of 80, "0" gives `hourCost` 0 and `savedHourCost` 80. A following "0." finds
  // `hourCost` at 0 and keeps the parked 80, so that "0.5" can bring it back.
  return {
    ...part,
    partNum,
    hourCost: 0,
    savedHourCost: Number(part.hourCost) > 0 ? part.hourCost : part.savedHourCost,
  };
}

export const normalizePartModelOptions = (models: readonly PartModel[]): SelectOption[] =>
  (Array.isArray(models) ? models : []).flatMap((entry: PartModel) => {
    if (!entry) return [];
    if (typeof entry === 'string') return [textOption(entry)];
    // `||` lets an empty text fall through to the next key: `{ partModel: '', name: 'C' }` gives
    // "C". An entry with nothing but a label is dropped.
    const value = entry.partModel || entry.model || entry.value || entry.name;
    return value ? [{ label: entry.label || value, value }] : [];
  });

/** A model that the server no longer lists stays selectable. */
export const withCurrentPartModelOption = ({ partModel }: PlannedPart, options: SelectOption[] = []) =>
  partModel && !options.some(({ value }) => value === partModel) ? [textOption(partModel), ...options] : options;

/**
 * The position keeps two rows of the same part apart, so a row that moves gets another key.
 */
export const partRowKey = (part: PlannedPart, position: number) =>
  `${part.maintainDetailId || part.partName || 'part'}-${position}`;

/**
 * Prices and labour costs are left out. A row without its own `carMaintainId` takes the task's.
 */
export const partsChange = (taskId: Id, parts: readonly PlannedPart[]): PartsChange => ({
  carMaintainId: taskId,
  maintainDetailList: parts.map(({ maintainDetailId, carMaintainId, partName, partBrand, partModel, partNum }) => ({
    maintainDetailId,
    carMaintainId: carMaintainId ?? taskId,
    partName,
    partBrand,
    partModel,
    partNum,
  })),
});

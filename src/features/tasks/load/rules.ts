/*
 * Checks typed weights and turns the form's flat values back into one entry per segment.
 */
import { numberThreeDotReg } from '@/forms/rules';
import type { LoadEntry, LoadSegment } from '../types';

const MAX_TONNES = 99.999;

export type LoadValues = Partial<
  Record<'carId' | `${'lineName' | 'totalWeight' | 'loadImage'}_${number}`, string | null>
>;

/**
 * The limit is inclusive: 99.999 passes, 100 does not.
 */
export function weightError(weight: string) {
  if (!numberThreeDotReg.test(weight)) return '总重量请输入数字，小数点最多后三位';
  return Number(weight) > MAX_TONNES ? '总重量不能超过99.999吨' : undefined;
}

/**
 * Sorts a copy, because the segments belong to the store.
 */
const inOrder = (segments: readonly LoadSegment[]) => [...segments].sort((a, b) => a.seq - b.seq);

/**
 * Entries carry no seq, so their position alone tells the segments apart: seqs 3 and 1 go out as
 * 1, then 3.
 */
export const loadEntries = (segments: readonly LoadSegment[], values: LoadValues): LoadEntry[] =>
  inOrder(segments).map(({ seq }) => ({
    lineName: values[`lineName_${seq}`] ?? '',
    totalWeight: values[`totalWeight_${seq}`] ?? '',
    loadImage: values[`loadImage_${seq}`] ?? '',
  }));

/*
 * Lists the required upload rows for a report's photos; the caller's flags choose which of them
 * appear.
 */
import type { FormFieldItem } from '@/forms/FormFieldItem';
import type { CostReportForm } from '../report/types';
import type { FuelPhotos } from './types';

interface Options {
  /** The pump and the receipt. */
  ofFuel: boolean;
  ofFullTank: boolean;
  onlyCamera?: boolean;
}

/**
 * The third entry names the flag in `Options` that shows the photo: with `ofFuel` alone, pump and
 * receipt appear.
 */
const PHOTOS = [
  ['annex1Id', '加油机照片', 'ofFuel'],
  ['annex2Id', '票据照片', 'ofFuel'],
  ['annex3Id', '满箱照片', 'ofFullTank'],
] as const;

export const photoRows = (stored: CostReportForm, options: Options): FormFieldItem<FuelPhotos>[] =>
  PHOTOS.filter(([, , shownBy]) => options[shownBy]).map(([name, label]) => ({
    name,
    label,
    type: 'upload',
    uploadNeedMark: true,
    newOptions: { onlyCamera: options.onlyCamera },
    rules: { required: `${label}不能为空` },
    initValue: stored[name],
  }));

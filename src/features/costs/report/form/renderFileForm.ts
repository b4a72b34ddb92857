/*
 * Turns the photo list of a cost item's configuration into upload rows. A photo's position fixes
 * its field name, and the same numbering is used when reportBody collects the photos. For a fine
 * with a notice photo, the rows are then rearranged and the notice gets its own size limit and
 * callback.
 */
import { isNo, isYes } from '@/core/enums';
import type { PhotoTileField } from '@/forms/FormFieldItem';
import { settings } from '@/platform/settings';
import { FUEL_ITEM, isFineItem } from '../rules';
import { annexKey, photosOf } from './rules';
import type { ReportValues, RowContext } from './types';

/**
 * Positions start at zero and names at one, so this is the fifth photo in the configuration.
 */
const NOTICE_PHOTO = 'annex5Id';
/** The notice's small print must stay legible for the recognition. */
const NOTICE_HEIGHT = 1800;

type ReportPhotoField = PhotoTileField & { name: keyof ReportValues };

const EXAMPLE: ReportPhotoField = {
  name: 'exampleImage',
  label: '违法详情(例)',
  type: 'upload',
  disabled: true,
  initValue: settings.VIOLATION_EXAMPLE_FILE_ID,
};

type PhotoContext = Pick<RowContext, 'queryInfo' | 'currenCost' | 'config' | 'needsPumpPhoto' | 'onNoticePhoto'>;

/** The photo rows of the item's configuration. A fine's notice comes first, after an example of one. */
export function renderFileForm({ queryInfo, currenCost, config, needsPumpPhoto, onNoticePhoto }: PhotoContext) {
  const rows = photosOf(config).map(({ annexName, needUpload, needWatermark }, index): ReportPhotoField => {
    // For this photo the configuration's needUpload is passed over and needsPumpPhoto decides
    // instead.
    const isPump = currenCost === FUEL_ITEM && annexName === '加油机照片';
    const required = isPump ? needsPumpPhoto : isYes(needUpload);
    return {
      name: annexKey(index),
      label: annexName,
      type: 'upload',
      uploadNeedMark: !isNo(needWatermark),
      rules: { required: required && `${annexName}不能为空` },
      initValue: queryInfo[annexKey(index)],
    };
  });
  // With fewer than five photos, or an item that is no fine, the rows stay in configured order.
  // Moving the notice changes the display alone, as names were given beforehand.
  const notice = rows.find(({ name }) => name === NOTICE_PHOTO);
  if (!notice || !isFineItem(currenCost)) return rows;
  return [
    EXAMPLE,
    { ...notice, newOptions: { maxHeight: NOTICE_HEIGHT }, onSourceUrlIdx: onNoticePhoto },
    ...rows.filter((row) => row !== notice),
  ];
}

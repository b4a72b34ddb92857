/*
 * Defines the driver's three forms: the application, the read-only view of an order, and the
 * completion photos. The photo groups take their titles from COMPLETION_LABELS in the last two, so
 * both name a group alike.
 */
import type { RepairOrder } from '../orders/types';
import { faultAddressField, faultDescField, faultPlateField, PLATE_HINT } from '../shared/faultFields';
import { plateField, requiredPhotos, schemaOf, shownPhotos, shownText } from '../shared/fields';
import { COMPLETION_LABELS, perCompletionGroup } from './rules';

export const schema = schemaOf({
  carTrailerId: faultPlateField,
  relationCarTrailerId: plateField('关联车牌号', { placeholder: PLATE_HINT }),
  faultAddess: faultAddressField('故障地点'),
  faultDesc: faultDescField,
  faultPhotos: requiredPhotos('故障照片', '请上传故障照片', { onlyCamera: true }),
});

/**
 * Built anew per order, because some fields depend on what it holds. Their second argument is true
 * when repairType is missing or a photo group is null or empty, and also while there is no order.
 */
export const readSchema = (order: RepairOrder | null) =>
  schemaOf({
    repairStatus: shownText('状态'),
    carTrailerId: shownText('报修车牌号'),
    relationCarTrailerId: shownText('关联车牌号'),
    createTime: shownText('报修时间'),
    faultAddess: shownText('故障地点'),
    faultDesc: shownText('故障描述'),
    repairType: shownText('维修方式', !order?.repairType),
    faultPhotos: shownPhotos('故障照片'),
    ...perCompletionGroup((group) => shownPhotos(COMPLETION_LABELS[group], !order?.[group]?.length)),
  });

/**
 * Each group is required, and its message is made from its label: 维修票据 gives 请上传维修票据.
 */
export const finishChema = schemaOf(
  perCompletionGroup((group) => requiredPhotos(COMPLETION_LABELS[group], `请上传${COMPLETION_LABELS[group]}`)),
);

/*
 * Holds the driver's rules for a repair order: which step it allows, how it fills the form and how
 * the form becomes a request. The completion photos come in six groups, and perCompletionGroup
 * builds an object over them for the form values, the report and the schemas alike. The functions
 * are pure and take a null order where the screen may not have one yet.
 */
import { WHETHER_NO } from '@/core/enums';
import { finishedFileIds } from '@/media/finishedFileIds';
import { actionOn, faultValues, sharedKind, toFault } from '../orders/rules';
import type { Application, CompletionPhotos, CompletionReport, Fault, RepairOrder } from '../orders/types';

export const COMPLETION_LABELS: Record<keyof CompletionPhotos, string> = {
  licensingPhotos: '维修现场带车牌照片',
  damagePhotos: '维修前车辆损失照片',
  middlePhotos: '维修中照片',
  afterPhotos: '维修后照片',
  billPhotos: '维修票据',
  paymentPhotos: '付款截图',
};

/**
 * The keys are written out so that the result is typed with each group by name. A new group must
 * be added here as well as to COMPLETION_LABELS, or it would be missing from forms and reports.
 */
export const perCompletionGroup = <Value>(valueFor: (group: keyof CompletionPhotos) => Value) => ({
  licensingPhotos: valueFor('licensingPhotos'),
  damagePhotos: valueFor('damagePhotos'),
  middlePhotos: valueFor('middlePhotos'),
  afterPhotos: valueFor('afterPhotos'),
  billPhotos: valueFor('billPhotos'),
  paymentPhotos: valueFor('paymentPhotos'),
});

export const isTurnedBack = (order: RepairOrder | null) => order?.repairStatus?.name === 'REJECT_DECLARE';

/**
 * All conditions must hold. An order without photosStatus does not count as WHETHER_NO, so it is
 * not due.
 */
export const isCompletionDue = (order: RepairOrder | null) =>
  order?.repairStatus?.name === 'FINISH' &&
  order.repairType?.name === 'SCATTER' &&
  order.photosStatus?.name === WHETHER_NO.name;

const PAIR_WARNINGS = {
  tractor: '报修车牌号与关联车牌号不能同为车头！',
  trailer: '报修车牌号与关联车牌号不能同为挂车！',
};

/**
 * Returns the warning for the kind that both plates share: 'tractor' gives the text about 车头.
 * Without a shared kind, the falsy result of sharedKind is passed on.
 */
export function platePairWarning(plate: string | undefined, related: string | null | undefined) {
  const kind = sharedKind(plate, related);
  return kind && PAIR_WARNINGS[kind];
}

/**
 * Status and type are set to their display text, for reading; toCompletionReport sends the type's
 * name instead.
 */
export const orderValues = (order: RepairOrder) => ({
  ...faultValues(order),
  ...perCompletionGroup((group) => order[group]),
  repairStatus: order.repairStatus?.value,
  repairType: order.repairType?.value,
  createTime: order.createTime,
});

/**
 * Without an order the spread of null adds nothing, so a new application consists of the fault
 * alone.
 */
export const toApplication = (values: Fault, order: RepairOrder | null): Application => ({
  ...toFault(values),
  ...(order && actionOn(order)),
});

export const toCompletionReport = (photos: CompletionPhotos, order: RepairOrder): CompletionReport => ({
  repairType: order.repairType?.name,
  ...actionOn(order),
  ...perCompletionGroup((group) => finishedFileIds(photos[group])),
});

/*
 * Turns a clock order into the rows of the attendance forms. Both screens get the same read-only
 * rows, with the stop select or the mileage in the middle.
 */
import type { FormFieldItem } from '@/forms/FormFieldItem';
import { defaultStop } from './rules';
import type { ClockOrderInfo } from './types';

export const CHOOSE_STOP = '请选择打卡站点';

const BOLD = { fontWeight: 'bold' } as const;

/**
 * Null, undefined and the number 0 all become empty text here.
 */
const readOnly = (name: string, label: string, value: unknown, innerStyle?: typeof BOLD): FormFieldItem => ({
  name,
  label,
  initValue: String(value || ''),
  disabled: true,
  innerStyle,
});

/** Both attendance screens show the order alike, but for the row in the middle. */
const formItems = (order: ClockOrderInfo, ownRow: FormFieldItem) => [
  readOnly('id', '运输任务号', order.id),
  readOnly('actualSchedule', '线路名称', order.actualSchedule, BOLD),
  ownRow,
  readOnly('carId', '车牌', order.carId, BOLD),
  readOnly('plannedStartTime', '计划发车', order.plannedStartTime),
  readOnly('planArriveTime', '计划到达', order.planArriveTime),
];

export function stopFormItems(order: ClockOrderInfo) {
  // The select holds its choice as an array of text, so a default stop with stopSeq 3 starts as
  // ['3'] and matches the option '3'.
  const stop = defaultStop(order);
  return formItems(order, {
    type: 'select',
    name: 'orderStop',
    label: '打卡站点',
    rules: { required: CHOOSE_STOP },
    options: (order.orderStops ?? []).map(({ locationName = '', stopSeq }) => ({
      label: locationName,
      value: String(stopSeq),
    })),
    initValue: stop ? [String(stop.stopSeq)] : '',
  });
}

/**
 * The fallback is the text '0', since readOnly would blank a number 0. Without an id the row stays
 * empty.
 */
export const moveFormItems = (order: ClockOrderInfo) =>
  formItems(order, readOnly('milesDistanceUpward', '里程', order.id && (order.milesDistanceUpward || '0')));

/*
 * Derives the form's mode from the route parameters, holds each mode's title and button text, and
 * tells by transport status whether an order's drivers can be changed.
 */
import type { AddOrderParams, HistoryRow } from '../types';

export const MODES = {
  new: { title: '新增订单', button: '提交并审核' },
  copy: { title: '新增订单（复制）', button: '确定新增' },
  view: { title: '查看订单', button: undefined },
  driverChange: { title: '修改驾驶员', button: '确认修改并提交' },
};

export type Mode = keyof typeof MODES;

export function modeOf({ isView, viewType }: AddOrderParams): Mode {
  // `isView` takes precedence: together with 'copyOrder' it still gives 'view'.
  if (isView) return viewType === 'driverModify' ? 'driverChange' : 'view';
  return viewType === 'copyOrder' ? 'copy' : 'new';
}

const DRIVER_CHANGE_STATUSES = [19101, 19105, 19106, 19109];

export const canChangeDrivers = ({ transportStatus }: HistoryRow) =>
  DRIVER_CHANGE_STATUSES.some((key) => key === transportStatus?.key);

import type { Page } from '@/core/http/envelope';
import type { DriverResignApply } from './types';

const OPEN_STATUS_KEY = 89701;

export const canWithdraw = (record: DriverResignApply) => record.applyStatus?.key === OPEN_STATUS_KEY;

export const recordKey = (record: DriverResignApply, position: number) =>
  record.id ?? record.applyId ?? record.resignApplyId ?? record.driverResignApplyId ?? position;

/** A plain list is all there is, however long, so its total must never call for a second page. */
export const asPage = <Row>(data: Page<Row> | Row[] | null | undefined, pageSize: number) =>
  Array.isArray(data) ? { rows: data, total: Math.min(data.length, pageSize) } : data;

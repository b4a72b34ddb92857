import dayjs, { type Dayjs } from 'dayjs';
import type { MoveTrailerTaskRecord } from './types';

export const STATUS = { WAITING: 90601, EXECUTING: 90602, CANCELLED: 90604 } as const;

/** Each key is the first one plus the number of steps done. */
export const STEP = { INIT: 90501, CONNECTED: 90502, PLATFORM_BOUND: 90503, QR_BOUND: 90504 } as const;

export const hasStatus = (task: MoveTrailerTaskRecord | null | undefined, status: keyof typeof STATUS) =>
  task?.status?.key === STATUS[status];

export const versionOf = (task: MoveTrailerTaskRecord) => task.version ?? 0;

export function splitRoute(route: string | null | undefined) {
  const [routeFrom = '', routeTo = ''] = (route ?? '').split('->');
  return { routeFrom, routeTo };
}

export function formatDuration(since: string | null | undefined, now: Dayjs = dayjs()) {
  if (!since) return '';
  const minutes = now.diff(since, 'minute');
  const hours = Math.floor(minutes / 60);
  const rest = minutes % 60;
  if (hours <= 0) return `${minutes} 分钟`;
  return rest === 0 ? `${hours} 小时` : `${hours} 小时 ${rest} 分钟`;
}

const exceptionTypesOf = ({ exceptionType }: MoveTrailerTaskRecord) => [exceptionType].flat();

export const exceptionSummary = (task: MoveTrailerTaskRecord) =>
  exceptionTypesOf(task)
    .map((type) => type?.value)
    .filter(Boolean)
    .join('、');

/** `row` counts from 1. */
export const isRowDone = (row: number, step: number) => step >= STEP.INIT + row;

/** Ticking a row ticks those before it; unticking it unticks those after it, and a finished binding with them. */
export function toggleTarget(row: number, step: number) {
  const isUndoing = isRowDone(row, step);
  return { target: STEP.INIT + row - (isUndoing ? 1 : 0), clearsBinding: isUndoing && step >= STEP.QR_BOUND };
}

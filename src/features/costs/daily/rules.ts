import dayjs, { type Dayjs } from 'dayjs';
import { formatTime } from '@/core/helpers/time';
import { round, sum } from '@/core/money';
import { finishedFileIds } from '@/media/finishedFileIds';
import type { FilterChoice } from '../shared/filterSections';
import type {
  AccountValues,
  BlockValues,
  ClaimBody,
  ClaimQuery,
  DailyCostApply,
  DailyCostApplyDetail,
  FirstBlockValues,
  PhotoValues,
} from './types';

export const COST_ITEMS = 86200;

export const isRejected = ({ auditStatus }: Pick<DailyCostApply, 'auditStatus'>) => auditStatus?.value === '不通过';

export const totalOf = (amounts: string[]) => sum(amounts.map((amount) => round(amount)));

/** The filter as it is sent: its number of months becomes a date. */
export function listFilter({ startCreateTime, ...lists }: FilterChoice, now: Dayjs): ClaimQuery['queryData'] {
  const months = Number(startCreateTime?.[0]);
  return {
    ...lists,
    ...(months ? { startCreateTime: now.subtract(months, 'month').format('YYYY-MM-DD 00:00:00') } : {}),
  };
}

export function checkPlaces([departure, destination]: BlockValues['port']) {
  if (!departure?.label) return '请选择出发地';
  return destination?.label ? undefined : '请选择目的地';
}

/** Until the end of March last year's costs can still be claimed, up to a year back. */
const earliestStart = (now: Dayjs) => (now.month() < 3 ? now.subtract(1, 'year').startOf('day') : now.startOf('year'));

/** A rejected claim was filed in time, so the start that it came with is not too old by now. */
export function checkPeriod([start, end]: BlockValues['time'], now: Dayjs, storedStart?: string | null) {
  if (!start) return '请选择开始时间';
  if (!end) return '请选择结束时间';
  if (now.isBefore(start)) return '开始时间不可晚于当前时间';
  if (now.isBefore(end)) return '结束时间不可晚于当前时间';
  if (dayjs(end).isBefore(start)) return '结束时间不可早于开始时间';
  if (storedStart && dayjs(storedStart).isSame(start, 'minute')) return undefined;
  return earliestStart(now).isAfter(start) ? '不允许选择去年的时间' : undefined;
}

const detailOf = ({ cost, remark, port, time }: BlockValues): DailyCostApplyDetail => ({
  cost,
  remark,
  departure: port[0]?.label,
  destination: port[1]?.label,
  startTime: formatTime(time[0]),
  endTime: formatTime(time[1]),
});

export const claimBody = (
  first: FirstBlockValues,
  further: BlockValues[],
  photos: PhotoValues,
  account: AccountValues,
): ClaimBody => ({
  ...account,
  attachment: finishedFileIds(photos.annexList),
  costItem: first.costItem[0],
  dailyCostApplyDetailList: [first, ...further].map(detailOf),
});

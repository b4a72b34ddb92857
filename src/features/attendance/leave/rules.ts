import dayjs, { type ConfigType } from 'dayjs';

/** Empty until both days are chosen; negative when the end lies before the start. */
export type DayCount = number | '';

export interface PeriodCheck {
  count: DayCount;
  message: string;
}

/** The end must lie in the start's month or in the next one. */
function checkInTheMonthRange(start: dayjs.Dayjs, end: dayjs.Dayjs) {
  const months = (end.year() - start.year()) * 12 + end.month() - start.month();
  return months === 0 || months === 1;
}

/** Counts calendar days, both ends included. */
export function calculateTotalDays(startDate: ConfigType, endDate: ConfigType): PeriodCheck {
  const start = dayjs(startDate).startOf('day');
  const end = dayjs(endDate).startOf('day');
  const difference = end.diff(start, 'day');
  return {
    count: difference < 0 ? difference : difference + 1,
    message: checkInTheMonthRange(start, end) ? '' : '只能申请当月或者下个月之间的时间',
  };
}

export const isValidPeriod = ({ count, message }: PeriodCheck) => !message && count !== '' && count > 0;

export function periodLine({ count, message }: PeriodCheck) {
  if (message || count === '') return message;
  return count > 0 ? `共计 ${count} 天` : '结束时间不能小于开始时间';
}

import dayjs, { type ConfigType, type Dayjs } from 'dayjs';
import type { MonthEntry } from './types';

export const startOfDay = (day: ConfigType) => dayjs(day).format('YYYY-MM-DD 00:00:00');
export const endOfDay = (day: ConfigType) => dayjs(day).format('YYYY-MM-DD 23:59:59');

/** Every month of last year and this one so far, oldest first. The running month ends today. */
export function monthEntries(now: Dayjs): MonthEntry[] {
  const first = now.startOf('year').subtract(1, 'year');
  return Array.from({ length: 12 + now.month() + 1 }, (_, index) => {
    const start = first.add(index, 'month');
    const endTime = endOfDay(start.isSame(now, 'month') ? now : start.endOf('month'));
    return { month: start.month() + 1, year: start.year(), startTime: startOfDay(start), endTime, key: endTime };
  });
}

import type { ConfigType } from 'dayjs';
import { formatTime } from '@/core/helpers/time';

/** A filter's period, as its field holds it. */
export type Period = readonly ConfigType[] | '' | null;

/** The period from the first second of its first day to the last of its last. An open end is undefined. */
export function dayRange(period: Period | undefined) {
  const [start, end] = period || [];
  return {
    start: formatTime(start, 'YYYY-MM-DD 00:00:00') ?? undefined,
    end: formatTime(end, 'YYYY-MM-DD 23:59:59') ?? undefined,
  };
}

/*
 * Works out the rows of each wheel in a date picker. `MODE_UNITS` names the wheels of a mode, from
 * the largest unit to the smallest, and `dateColumn` builds one of them from the selected date,
 * the limits and the current time. The rows depend on the larger units selected, so a column must
 * be built anew when the date changes.
 */
import type { Dayjs } from 'dayjs';

export type DatePickerMode = 'date' | 'time' | 'datetime';
export type DateLimits = { min?: Dayjs; max?: Dayjs };
export type DateUnit = 'year' | 'month' | 'date' | 'hour' | 'minute';

const YEARS_BACK = 80;
const YEARS_AHEAD = 30;

export const MODE_UNITS: Record<DatePickerMode, readonly DateUnit[]> = {
  date: ['year', 'month', 'date'],
  time: ['hour', 'minute'],
  datetime: ['year', 'month', 'date', 'hour', 'minute'],
};

export const UNIT_NAMES: Record<DateUnit, string> = { year: '年', month: '月', date: '日', hour: '时', minute: '分' };

const ENCLOSING = { month: 'year', date: 'month', hour: 'day', minute: 'hour' } as const;

/**
 * Outside the limits this returns the limit itself, time of day included.
 */
export function clampDate(date: Dayjs, { min, max }: DateLimits): Dayjs {
  if (min && date.isBefore(min)) return min;
  if (max && date.isAfter(max)) return max;
  return date;
}

function unitRange(unit: DateUnit, date: Dayjs, limits: DateLimits, now: Dayjs): [number, number] {
  // Without limits, the years in 2024 run from 1944 to 2054, or further to include the selected
  // one.
  if (unit === 'year') {
    return [
      limits.min?.year() ?? Math.min(date.year(), now.year() - YEARS_BACK),
      limits.max?.year() ?? Math.max(date.year(), now.year() + YEARS_AHEAD),
    ];
  }
  const period = ENCLOSING[unit];
  // With a `min` of 5 March and 10 March selected, the month's days 1 to 31 become 5 to 31.
  return [clampDate(date.startOf(period), limits).get(unit), clampDate(date.endOf(period), limits).get(unit)];
}

/** The rows that one wheel offers while `date` is selected: only those that stay inside the limits. */
export function dateColumn(unit: DateUnit, date: Dayjs, limits: DateLimits, now: Dayjs) {
  const [first, last] = unitRange(unit, date, limits, now);
  const options = Array.from({ length: last - first + 1 }, (_, index) => {
    const value = first + index;
    // Day.js counts months from 0.
    const shown = unit === 'month' ? value + 1 : value;
    const digits = unit === 'hour' || unit === 'minute' ? 2 : 1;
    return { value, label: `${String(shown).padStart(digits, '0')}${UNIT_NAMES[unit]}` };
  });
  // The date must lie inside the limits, or the index may point outside the rows.
  return { options, selectedIndex: date.get(unit) - first };
}

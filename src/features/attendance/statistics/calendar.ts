/*
 * Builds the month calendar and its signing figures. `monthStatistics` takes the grid from
 * `genData`, marks each cell from the attendance details, then derives a flat list of the month's
 * own days and counts those that have begun. Months are 1 to 12 here and are converted only where
 * a date is made or read.
 */
import dayjs from 'dayjs';
import { DATE } from '@/core/helpers/time';
import { dayText } from '../days';
import type { AttendanceDetail, Calendar, CalendarCell, YearMonth } from '../types';

const WEEKDAYS = [0, 1, 2, 3, 4, 5, 6];

const firstDayOf = ({ year, month }: YearMonth) => dayjs(new Date(year, month - 1, 1));

/** The month in weekday columns, filled out to whole weeks with days of its neighbours. */
export function genData(year: number, month: number): Calendar {
  const first = firstDayOf({ year, month });
  // The days before the 1st in its week count too: March 2024 starts on a Friday, so (5 + 31) / 7
  // rounds up to 6 weeks.
  const weeks = Math.ceil((first.day() + first.daysInMonth()) / 7);
  const cell = (week: number, day: number): CalendarCell => {
    // In March 2024, week 0 and day 0 give 1 March minus 5 days, which is 25 February.
    const date = first.add(week * 7 + day - first.day(), 'day');
    return {
      date: date.format(DATE),
      day,
      number: date.date(),
      isCurMonth: date.isSame(first, 'month'),
      signed: false,
    };
  };
  return Object.fromEntries(WEEKDAYS.map((day) => [day, Array.from({ length: weeks }, (_, week) => cell(week, day))]));
}

/** A day counts as signed by the records' `applyDate`, but takes its status from the one with its `attendanceDate`. */
function mark(cell: CalendarCell, details: readonly AttendanceDetail[], now: Date): CalendarCell {
  // Compared as text, so a detail matches only if its date is written exactly as `dayText` writes
  // it.
  const day = dayText(cell.date);
  const source = details.find(({ attendanceDate }) => attendanceDate === day);
  return {
    ...cell,
    ...(day === dayText(now) && { isToday: true }),
    ...(dayjs(cell.date).isAfter(now) && { isFutureDay: true }),
    signed: details.some(({ applyDate }) => applyDate === day),
    driverAttendanceStatus: source?.driverAttendanceStatus?.value ?? '',
  };
}

export function monthStatistics({ year, month }: YearMonth, details: readonly AttendanceDetail[], now: Date) {
  const columns = Object.values(genData(year, month)).map((column) => column.map((cell) => mark(cell, details, now)));
  // Flattening goes column by column and puts all Sundays first, so the days are sorted back into
  // calendar order.
  const days = columns
    .flat()
    .filter(({ isCurMonth }) => isCurMonth)
    .sort((a, b) => a.number - b.number);
  // Today is included, as its midnight is not after `now`.
  const elapsed = days.filter(({ isFutureDay }) => !isFutureDay);
  return {
    statisticEnum: Object.fromEntries(columns.entries()),
    curMonthAttendanceDetails: days,
    curMonthSignedTotal: elapsed.length,
    curMonthSignedCount: elapsed.filter(({ signed }) => signed).length,
  };
}

/** Nothing while the days held are those of another month. */
export const daysOf = (shown: YearMonth, held: readonly CalendarCell[]) =>
  held.filter(({ date }) => firstDayOf(shown).isSame(date, 'month'));

export function thisMonth(): YearMonth {
  const now = dayjs();
  return { year: now.year(), month: now.month() + 1 };
}

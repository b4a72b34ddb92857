import type { EnumRecord } from '@/core/enums';

export type ClockType = 'ATTENDANCE' | 'MOVE_TRAILER';
export type MakeUpType = 'ADD_ATTENDANCE' | 'ADD_MOVE_TRAILER';
export type LeaveType = 'SICK_LEAVE' | 'BUSINESS_TRIP' | 'INJURY';
export type ApplyType = ClockType | MakeUpType | LeaveType;

/** The empty record before the first answer; null when the server knows of no status. */
export type AttendanceStatus = Partial<EnumRecord> | null;

export interface AttendanceRange {
  name?: string | null;
  code?: string | number | null;
}

export interface AttendanceRecord {
  applyType?: EnumRecord | null;
  driverAttendanceStatus?: EnumRecord | null;
  auditStatus?: EnumRecord | null;
  remark?: string | null;
  startDate?: string | null;
  endDate?: string | null;
  applyDate?: string | null;
  createTime?: string | null;
  applyAddress?: string | null;
  addCardDate?: string[] | null;
}

export interface AttendanceDetail {
  applyDate?: string | null;
  attendanceDate?: string | null;
  driverAttendanceStatus?: EnumRecord | null;
}

export interface YearMonth {
  year: number;
  /** 1 to 12. */
  month: number;
}

export interface CalendarCell {
  date: string;
  /** The weekday; 0 is Sunday. */
  day: number;
  /** The day of the month. */
  number: number;
  isCurMonth: boolean;
  signed: boolean;
  isToday?: true;
  isFutureDay?: true;
  driverAttendanceStatus?: string;
}

/** One column of cells per weekday. */
export type Calendar = Record<number, CalendarCell[]>;

export interface PositionCheck {
  applyType: ClockType;
  lat: number;
  lng: number;
}

export interface ClockInBody {
  annex1Id: string;
  applyLocationCode?: string | number;
  applyAddress?: string;
}

export interface MakeUpBody {
  addCardDate: string[];
  reason: string;
}

/** The back end's objections to make-up days, keyed "addDateHint" and the day's position. */
export type DateHints = Partial<Record<string, string>>;

export interface Period {
  startDate: string;
  endDate: string;
}

export interface SickLeaveBody extends Period {
  hospitalPhotos: string[];
}

export interface InjuryBody extends SickLeaveBody {
  reportPhotos: string[];
}

export interface BusinessTripBody extends Period {
  sourceAddress: string;
  destAddress: string;
  reason: string;
}

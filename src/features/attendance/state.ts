import type { UploadedIdx } from '@/forms/uploadedIdx';
import type { SelectOption } from '@/forms/widgets/options';
import type { DayCount } from './leave/rules';
import type {
  ApplyType,
  AttendanceRange,
  AttendanceRecord,
  AttendanceStatus,
  Calendar,
  CalendarCell,
  ClockType,
  DateHints,
} from './types';

export const LOADING_MESSAGE = '加载中...';

export const initialState = {
  driverJobTypeKey: null as number | null,
  attendanceStatusEnum: {} as AttendanceStatus,

  /** The kind whose records are shown. */
  listedType: null as ApplyType | null,
  recordTitle: '',
  applyList: [] as AttendanceRecord[],
  isListLost: false,
  /** The list is the server's latest word, and lacks nothing. */
  isListKnown: false,

  /** Raised to have the shown kind's clock-in checked again. */
  checksAsked: 0,

  attendanceTime: '',
  attendanceLoading: true,
  attendanceChecking: false,
  attendanceLost: false,
  attendanceMessage: LOADING_MESSAGE,
  attendanceStatus: 0 as 0 | 1,
  attendanceRowData: {} as AttendanceRange,

  moveTrailerTime: '',
  moveTrailerLoading: true,
  moveTrailerChecking: false,
  moveTrailerLost: false,
  moveTrailerMessage: LOADING_MESSAGE,
  moveTrailerStatus: 0 as 0 | 1,
  moveTrailerRowData: {} as AttendanceRange,

  addDateHintErrors: {} as DateHints,

  uploadedIdx: {} as UploadedIdx,
  reportUploadedIdx: {} as UploadedIdx,
  sickLeaveTotalDays: '' as DayCount,
  businessTripTotalDays: '' as DayCount,
  workInjuryTotalDays: '' as DayCount,
  sickLeaveErrorMessage: '',
  businessTripErrorMessage: '',
  workInjuryErrorMessage: '',
  locationNameOptions: [] as SelectOption[],

  drawVisible: false,
  curMonthSignedTotal: 0,
  curMonthSignedCount: 0,
  curMonthAttendanceDetails: [] as CalendarCell[],
  statisticEnum: { 0: [], 1: [], 2: [], 3: [], 4: [], 5: [], 6: [] } as Calendar,
};

export type AttendanceState = typeof initialState;

/** Where one kind of clock-in stands today. */
export interface ClockState {
  time: string;
  loading: boolean;
  /** The latest `checkAttendance` of this kind is under way. */
  checking: boolean;
  /** It got no answer, so it is not known whether he may clock in. */
  isLost: boolean;
  message: string;
  /** 1 once the position check has passed. */
  status: 0 | 1;
  range: AttendanceRange;
}

const PREFIX = { ATTENDANCE: 'attendance', MOVE_TRAILER: 'moveTrailer' } as const;

export function clockStateOf(state: AttendanceState, applyType: ClockType): ClockState {
  const kind = PREFIX[applyType];
  return {
    time: state[`${kind}Time`],
    loading: state[`${kind}Loading`],
    checking: state[`${kind}Checking`],
    isLost: state[`${kind}Lost`],
    message: state[`${kind}Message`],
    status: state[`${kind}Status`],
    range: state[`${kind}RowData`],
  };
}

export function clockFields(applyType: ClockType, clock: ClockState): Partial<AttendanceState> {
  const kind = PREFIX[applyType];
  return {
    [`${kind}Time`]: clock.time,
    [`${kind}Loading`]: clock.loading,
    [`${kind}Checking`]: clock.checking,
    [`${kind}Lost`]: clock.isLost,
    [`${kind}Message`]: clock.message,
    [`${kind}Status`]: clock.status,
    [`${kind}RowData`]: clock.range,
  };
}

/*
 * Declares the attendance calls as typed endpoints. The first type parameter is the body a caller
 * passes, the second the data expected in the answer. Clock-ins, make-ups and applications have
 * separate paths, even where their bodies are alike.
 */
import type { EnumRecord } from '@/core/enums';
import { get, postForm, postJson } from '@/core/http/endpoints';
import type {
  ApplyType,
  AttendanceDetail,
  AttendanceRange,
  AttendanceRecord,
  BusinessTripBody,
  ClockInBody,
  ClockType,
  DateHints,
  InjuryBody,
  MakeUpBody,
  PositionCheck,
  SickLeaveBody,
  YearMonth,
} from './types';

/** Today's clock-in time; null while there is none. */
export const checkAttendance = postForm<{ applyType: ClockType }, string>('/api/driverAppAttendance/checkAttendance');
/** A driver who is executing an order passes anywhere, and gets something other than a range. */
export const checkLocation = postForm<PositionCheck, AttendanceRange | string | number | boolean>(
  '/api/driverAppAttendance/checkLocation',
);

/**
 * Takes the same body and gives the same record type as the sick list below; only the path
 * differs.
 */
export const getAttendanceApplyList = postForm<{ applyType: ApplyType }, AttendanceRecord[]>(
  '/api/driverAppAttendance/selectAttendanceApplyList',
);
export const getAttendanceApplySickList = postForm<{ applyType: ApplyType }, AttendanceRecord[]>(
  '/api/driverAppAttendance/selectAttendanceApplySickList',
);
export const selectAttendanceDetailList = postForm<YearMonth, AttendanceDetail[]>(
  '/api/driverAppAttendance/selectAttendanceDetailList',
);

/**
 * Partial because the key or the text can be absent, so a reader has to cope with either missing.
 */
export const getDriverJobType = get<void, Partial<EnumRecord>>('/api/driverAppAttendance/getDriverJobType');
export const queryDriverAttendanceStatus = postJson<void, EnumRecord>(
  '/api/driverAppAttendance/queryDriverAttendanceStatus',
);

/**
 * Shares its body type with insertMoveTrailer, which lets CLOCK_KINDS hold either one as a kind's
 * insert.
 */
export const insertAttendance = postForm<ClockInBody>('/api/driverAppAttendance/insertAttendance');
export const insertMoveTrailer = postForm<ClockInBody>('/api/driverAppAttendance/insertMoveTrailer');

/**
 * Both make-up calls type their answer's data as DateHints, unlike the clock-ins above.
 */
export const insertClockAfter = postForm<MakeUpBody, DateHints>('/api/driverAppAttendance/insertClockAfter');
export const insertMoveTrailerAfter = postForm<MakeUpBody, DateHints>(
  '/api/driverAppAttendance/insertMoveTrailerAfter',
);

/**
 * Goes through postJson, while the business trip and the injury go through postForm.
 */
export const insertSick = postJson<SickLeaveBody>('/api/driverAppAttendance/insertSick');
export const insertBusinessTrip = postForm<BusinessTripBody>('/api/driverAppAttendance/insertBusinessTrip');
export const insertInjury = postForm<InjuryBody>('/api/driverAppAttendance/insertInjury');

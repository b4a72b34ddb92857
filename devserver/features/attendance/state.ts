/*
 * Defines the attendance enums and keeps a sheet of records for each driver. The first request for
 * a login name fills a sheet with twelve days of clock-ins and a few decided requests, dated back
 * from the clock. Later requests get the same object, so what the endpoints add to it stays.
 */
import type { AttendanceRecord } from '@/features/attendance/types';
import { centres } from '../../fleet/sites';
import type { Clock } from '../../framework/Clock';
import { defineEnum, type EnumRecord } from '../../framework/enums';
import { defineState } from '../../framework/feature';
import { times } from '../../framework/rows';
import { makeUpAudit } from '../clockin/legPunches';

export const jobType = defineEnum(80200, {
  MOVE_TRAILER_DRIVER: [80201, '挪挂驾驶员'],
  REGULAR_DRIVER: [80202, '正班驾驶员'],
});

export const dutyStatus = defineEnum(80300, {
  NO_STATUS: '无状态',
  INJOB_WORK: '出勤',
  INJOB_MOVE_TRAILER: '挪挂',
  INJOB_WORK_NO: '未出勤',
  SICK_LEAVE: '病假',
  INJURY: '工伤',
  BUSINESS_TRIP: '出差',
  FLEET_CHANGE: '异动',
});

export const applyTypes = defineEnum(80400, {
  ATTENDANCE: '出勤',
  MOVE_TRAILER: '场地挪挂',
  ADD_ATTENDANCE: '补打卡',
  ADD_MOVE_TRAILER: '挪挂补打卡',
  SICK_LEAVE: '病假',
  BUSINESS_TRIP: '出差',
  INJURY: '工伤',
});

/**
 * The form in which days are stored and compared. Year, month and day are zero-padded, so text
 * order is also date order.
 */
export const midnight = (date: string) => `${date} 00:00:00`;

export interface Sheet {
  jobType: EnumRecord;
  status: EnumRecord;
  /** The newest first. */
  records: AttendanceRecord[];
}

function seedSheet(clock: Clock): Sheet {
  const day = (ago: number) => midnight(clock.date(-ago));
  // The time varies by day but keeps two digits: minutes run from 40 to 59 and seconds from 10 to
  // 59. Three days ago gives 40 + 21 % 20 = 41 and 10 + 39 % 50 = 49, so 07:41:49. An absence gets
  // no address, and the endpoints tell it from a clock-in by that.
  const clockIn = (ago: number, applyType: EnumRecord, driverAttendanceStatus: EnumRecord): AttendanceRecord => ({
    applyType,
    driverAttendanceStatus,
    applyDate: day(ago),
    createTime: `${clock.date(-ago)} 07:${40 + ((ago * 7) % 20)}:${10 + ((ago * 13) % 50)}`,
    applyAddress: driverAttendanceStatus === dutyStatus.INJOB_WORK_NO ? null : centres.shanghai.address,
  });
  const { DIS_AUDIT_STATUS_PASS: passed, DIS_AUDIT_STATUS_NOPASS: refused } = makeUpAudit;

  return {
    jobType: jobType.REGULAR_DRIVER,
    status: dutyStatus.NO_STATUS,
    records: [
      ...times(12, (index) => index + 1).map((ago) => {
        if (ago === 4) return clockIn(ago, applyTypes.MOVE_TRAILER, dutyStatus.INJOB_MOVE_TRAILER);
        // The remainder is 0 for 6 and 12 days ago, which become absences. The refused make-up
        // request below asks for the second of them.
        return clockIn(ago, applyTypes.ATTENDANCE, ago % 6 ? dutyStatus.INJOB_WORK : dutyStatus.INJOB_WORK_NO);
      }),
      {
        applyType: applyTypes.ADD_ATTENDANCE,
        auditStatus: refused,
        addCardDate: [day(12)],
        remark: '当日无出车记录',
        createTime: clock.time(-10),
      },
      { applyType: applyTypes.SICK_LEAVE, auditStatus: passed, startDate: day(20), endDate: day(18) },
      { applyType: applyTypes.BUSINESS_TRIP, auditStatus: passed, startDate: day(33), endDate: day(31) },
    ],
  };
}

/** Each driver's sheet by login name; it is made when first asked for. */
export const sheetOf = defineState(({ clock }) => {
  const sheets = new Map<string, Sheet>();
  return (loginName: string) => {
    const sheet = sheets.get(loginName) ?? seedSheet(clock);
    // For a known name this puts the same sheet back; for a new one it is what makes the seeded
    // sheet last.
    sheets.set(loginName, sheet);
    return sheet;
  };
});

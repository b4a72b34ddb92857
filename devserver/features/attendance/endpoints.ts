/*
 * Serves a driver's attendance: clocking in today, making up for missed days, asking for leave,
 * and the lists and month view drawn from these. Everything works on the one sheet kept per login
 * name, with new records put at the front. `clockIn`, `makeUp` and `leave` take a type and return
 * the handler for it, so ordinary duty and trailer moving share their rules. Days are compared as
 * text in the form that `midnight` gives.
 */
import type { AttendanceRecord, ClockType, SickLeaveBody } from '@/features/attendance/types';
import { centres, metresBetween } from '../../fleet/sites';
import { refuse, success } from '../../framework/answers';
import { type EnumRecord, enumOf } from '../../framework/enums';
import { type Call, defineEndpoints, type Fields } from '../../framework/feature';
import { makeUpAudit } from '../clockin/legPunches';
import { applyTypes, dutyStatus, midnight, sheetOf } from './state';

const RANGE_METRES = 1000;
const base = '/api/driverAppAttendance';

export const driverAttendanceEndpoints = defineEndpoints(({ json, form, none, get, use, clock }) => {
  const sheet = ({ user }: Call) => use(sheetOf)(user.loginName);
  const recordsOf = (call: Call, type?: string) =>
    sheet(call).records.filter(({ applyType }) => applyType?.name === type);
  // A record whose address is null marks an absence, so that day does not count as clocked in.
  const clockInOn = (call: Call, type: string | undefined, day: string) =>
    recordsOf(call, type).find((record) => record.applyDate === day && record.applyAddress !== null);
  const today = () => midnight(clock.date());

  // Files a request as waiting for approval. Status and creation time come after the spread and so
  // replace any in the record.
  function apply(call: Call, record: AttendanceRecord) {
    sheet(call).records.unshift({
      ...record,
      auditStatus: makeUpAudit.DIS_AUDIT_STATUS_WAIT,
      createTime: clock.time(),
    });
    return success({ message: '申请已提交', data: null });
  }

  const clockIn =
    (type: ClockType, driverAttendanceStatus: EnumRecord) =>
    ({ annex1Id, applyAddress }: Fields, call: Call) => {
      if (!annex1Id) refuse('请上传打卡照片');
      // The limit is per type: a driver may clock in for duty and for trailer moving on the same
      // day.
      if (clockInOn(call, type, today())) refuse('今日已打卡');
      const applyType = applyTypes[type];
      sheet(call).records.unshift({
        applyType,
        driverAttendanceStatus,
        applyAddress,
        applyDate: today(),
        createTime: clock.time(),
      });
      return success({ message: '打卡成功' });
    };

  // Checks all the days before filing anything. Hints are keyed by the day's position: if the
  // second of two days lies in the future, the answer is an object with `addDateHint1` and no
  // request is made. Without hints, one record covers all the days.
  const makeUp =
    (type: ClockType) =>
    ({ addCardDate = '', reason }: Fields, call: Call) => {
      const days = addCardDate.split(',');
      const hints = days.flatMap((day, position) => {
        // Comparing text works only if the app sends days as `YYYY-MM-DD 00:00:00`.
        if (day > today()) return [[`addDateHint${position}`, '不能补未来日期的卡']];
        return clockInOn(call, type, day) ? [[`addDateHint${position}`, '该日已有打卡记录']] : [];
      });
      if (hints.length > 0) return Object.fromEntries(hints);
      return apply(call, { applyType: applyTypes[`ADD_${type}`], addCardDate: days, remark: reason });
    };

  const leave =
    (type: string) =>
    ({ startDate, endDate, reason }: Fields<'startDate' | 'endDate' | 'reason'>, call: Call) =>
      apply(call, { applyType: enumOf(applyTypes, type), startDate, endDate, remark: reason });

  get(`${base}/getDriverJobType`, (_, call) => sheet(call).jobType);
  none(`${base}/queryDriverAttendanceStatus`, (_, call) => sheet(call).status);

  form(`${base}/checkAttendance`, ({ applyType }, call) =>
    success({ data: clockInOn(call, applyType, today())?.createTime ?? null }),
  );
  form(`${base}/checkLocation`, ({ lat, lng }) => {
    const position = { latitude: Number(lat), longitude: Number(lng) };
    // Takes the first centre within 1000 metres, not the nearest.
    const centre = Object.values(centres).find((site) => metresBetween(site, position) <= RANGE_METRES);
    return centre ? { name: centre.name, code: centre.code } : refuse('当前位置不在考勤范围内');
  });

  form(`${base}/selectAttendanceApplyList`, ({ applyType }, call) => recordsOf(call, applyType));
  form(`${base}/selectAttendanceApplySickList`, (_, call) => recordsOf(call, 'SICK_LEAVE'));

  form(`${base}/insertAttendance`, clockIn('ATTENDANCE', dutyStatus.INJOB_WORK));
  form(`${base}/insertMoveTrailer`, clockIn('MOVE_TRAILER', dutyStatus.INJOB_MOVE_TRAILER));
  form(`${base}/insertClockAfter`, makeUp('ATTENDANCE'));
  form(`${base}/insertMoveTrailerAfter`, makeUp('MOVE_TRAILER'));
  json<SickLeaveBody>(`${base}/insertSick`, leave('SICK_LEAVE'));
  form(`${base}/insertBusinessTrip`, leave('BUSINESS_TRIP'));
  form(`${base}/insertInjury`, leave('INJURY'));

  /** Days older than the records were worked, Sundays apart. */
  form(`${base}/selectAttendanceDetailList`, ({ year, month }, call) => {
    // Starting from day 1 lets the index below, which begins at 0, walk the whole month. Months
    // count from 0 here, so `month` 3 becomes 2 for March.
    const first = clock
      .now()
      .date(1)
      .year(Number(year))
      .month(Number(month) - 1);
    return Array.from({ length: first.daysInMonth() }, (_, index) => first.add(index, 'day')).flatMap((date) => {
      const day = midnight(date.format('YYYY-MM-DD'));
      const recorded = sheet(call).records.find(({ applyDate }) => applyDate === day)?.driverAttendanceStatus;
      // A recorded status wins, even on a Sunday. Without one, a past day from Monday to Saturday
      // counts as worked; Sundays, today and later days give null and are left out of the list.
      const driverAttendanceStatus = recorded ?? (day < today() && date.day() > 0 ? dutyStatus.INJOB_WORK : null);
      return driverAttendanceStatus ? [{ applyDate: day, attendanceDate: day, driverAttendanceStatus }] : [];
    });
  });
});

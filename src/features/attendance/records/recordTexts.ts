/*
 * Turns an attendance record into four display strings, choosing the source fields by the kind of
 * record and its status; missing fields end up as empty text.
 */
import type { AttendanceRecord } from '../types';

const CLOCK_INS = ['ATTENDANCE', 'MOVE_TRAILER', 'ATTENDANCE_THREE', 'ATTENDANCE_MONTH_FIVE'];
const LEAVES = ['SICK_LEAVE', 'BUSINESS_TRIP', 'INJURY'];

/**
 * Only the time is cut, so the space before it stays: '2024-05-01 00:00:00' becomes '2024-05-01 '.
 */
const withoutMidnight = (text: string) => text.replaceAll('00:00:00', '');

/** What one row of the record list reads. */
export function recordTexts(record: AttendanceRecord) {
  const { driverAttendanceStatus, auditStatus, remark, addCardDate } = record;
  const type = record.applyType?.name ?? '';
  const isAbsence = driverAttendanceStatus?.name === 'INJOB_WORK_NO';
  const period = withoutMidnight(`${record.startDate ?? ''} -- ${record.endDate ?? ''}`);
  const moment = isAbsence ? record.applyDate : record.createTime;
  // `String` joins the dates with plain commas, which are then widened. Empty parts are dropped
  // below, so they leave no blank lines.
  const remarks = [
    addCardDate?.length ? `补卡日期：${withoutMidnight(String(addCardDate).replaceAll(',', '，'))}` : null,
    record.applyAddress,
    auditStatus?.name === 'DIS_AUDIT_STATUS_NOPASS' ? remark : null,
  ];
  // An absence takes its title from the attendance status even when the record has no type.
  return {
    title: (CLOCK_INS.includes(type) || isAbsence ? driverAttendanceStatus : auditStatus)?.value ?? '',
    titleNote: auditStatus?.name === 'DIS_AUDIT_STATUS_WAIT' && remark ? `（${remark}）` : '',
    when: LEAVES.includes(type) ? period : (moment ?? ''),
    remarks: remarks.filter(Boolean).join('\n'),
  };
}

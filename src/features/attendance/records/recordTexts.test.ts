/*
 * Checks the row wording for a clock-in, an absence, a leave waiting for approval and a refused
 * application, each given as a record and the texts expected of it.
 */
import type { AttendanceRecord } from '../types';
import { recordTexts } from './recordTexts';

/**
 * The value falls back to the name, for cases where the wording of that field is not under test.
 */
const named = (name: string, value = name) => ({ key: 0, name, value });

test.each<[AttendanceRecord, Partial<ReturnType<typeof recordTexts>>]>([
  [
    {
      applyType: named('ATTENDANCE_THREE'),
      driverAttendanceStatus: named('WORK', '出勤'),
      createTime: 'made',
      applyAddress: '青浦',
    },
    { title: '出勤', when: 'made', remarks: '青浦' },
  ],
  [
    { driverAttendanceStatus: named('INJOB_WORK_NO', '未出勤'), applyDate: 'day', createTime: 'made' },
    { title: '未出勤', when: 'day', remarks: '' },
  ],
  [
    {
      applyType: named('INJURY'),
      auditStatus: named('DIS_AUDIT_STATUS_WAIT', '待审核'),
      remark: '急',
      startDate: '2024-05-01 00:00:00',
      endDate: '2024-05-03 12:00:00',
    },
    { title: '待审核', titleNote: '（急）', when: '2024-05-01  -- 2024-05-03 12:00:00', remarks: '' },
  ],
  [
    {
      auditStatus: named('DIS_AUDIT_STATUS_NOPASS', '不通过'),
      remark: '无记录',
      addCardDate: ['2024-05-01 00:00:00', '2024-05-03 00:00:00'],
    },
    { title: '不通过', titleNote: '', remarks: '补卡日期：2024-05-01 ，2024-05-03 \n无记录' },
  ],
])('record %#', (record, texts) => {
  // Compares only the fields listed, so a case can leave out texts it is not about.
  expect(recordTexts(record)).toMatchObject(texts);
});

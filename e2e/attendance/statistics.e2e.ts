/*
 * Checks the monthly statistics by counting the day cells, whose number gives the month away.
 */
import { expect, test } from '../support/test';
import { api, openAttendance } from './steps';

test("the statistics show the chosen month's days, and never another's", async ({ signIn, backend }) => {
  const phone = await signIn('driver');
  const days = phone.page.getByTestId(/^day-/);
  await openAttendance(phone);
  await phone.tap('统计');
  await expect(days).toHaveCount(30);
  // With today at 15 June, the 9th is past and marked absent, while the 16th is still to come and
  // shows its number alone.
  await expect(phone.page.getByTestId('day-2026-06-09')).toHaveText('9未出勤');
  await expect(phone.page.getByTestId('day-2026-06-16')).toHaveText('16');

  await phone.tap('选择月份');
  await phone.tap('上一年');
  await phone.tap('二月');
  await phone.expectSent(api('selectAttendanceDetailList'), { year: '2025', month: '2' });
  // February 2025 has 28 days, against June's 30.
  await expect(days).toHaveCount(28);

  backend.faults.refuse(api('selectAttendanceDetailList'), '查询失败');
  await phone.tap('选择月份');
  await phone.tap('三月');
  await phone.expectToast('查询失败');
  // A refused month empties the calendar; February's days must not stay under March.
  await expect(days).toHaveCount(0);
});

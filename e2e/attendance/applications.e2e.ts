/*
 * Drives the make-up, sick leave, business trip and injury forms of the attendance page as a
 * signed-in driver. Each test first meets a refusal or a complaint about the entries, then mends
 * the form and checks the request that goes out. The tests read both ends: the bodies the backend
 * received, and the records and fields the phone shows afterwards. Dates are picked relative to
 * the day the pickers open on, which the expected values fix as 15 June 2026.
 */
import { addPhoto, field, lastButton } from '../support/formSteps';
import type { Phone } from '../support/Phone';
import { expect, test } from '../support/test';
import { api, chooseDay, chooseTab, openAttendance, records } from './steps';

const NO_PHOTO = '上传的照片数量不够，请补充';
/**
 * What choosePeriod leaves in the form. Both ends are midnights, yet the last day counts in full:
 * the 15th, 16th and 17th make the 3 days the form announces.
 */
const PERIOD = { startDate: '2026-06-15 00:00:00', endDate: '2026-06-17 00:00:00' };

async function choosePeriod(phone: Phone) {
  // No wheel is turned here, so the start is whatever day the picker opens on; PERIOD holds only
  // while that is 15 June.
  await chooseDay(phone, 'startDate');
  await chooseDay(phone, 'endDate', '6月', '17日');
  await phone.expectText('共计 3 天');
}

test('make-up days: duplicates and hinted days are corrected, then accepted', async ({ signIn, backend }) => {
  const phone = await signIn('driver');
  await openAttendance(phone);
  await chooseTab(phone, '补打卡');
  await phone.tap('提交');
  await phone.expectText('时间不能为空', '请输入');

  await phone.fill('补卡原因', '忘记打卡');
  await phone.tap('添加日期');
  await phone.tap('添加日期');
  // One date field is there from the start and two were added, hence the indices 0 to 2. Only the
  // day wheel is turned, so the month stays June.
  await chooseDay(phone, 'addCardDate0', '9日');
  await chooseDay(phone, 'addCardDate1', '9日');
  await chooseDay(phone, 'addCardDate2', '14日');
  await phone.tap('提交');
  await phone.answerAlert('选择的日期有重复');
  expect(backend.sent(api('insertClockAfter'))).toEqual([]);

  // The duplicate is gone now, which lets the submission get as far as the hint about the 14th.
  await chooseDay(phone, 'addCardDate1', '3日');
  await phone.tap('提交');
  await expect(field(phone, 'addCardDate2')).toContainText('该日已有打卡记录');
  // Removing the first field must not renumber the others: the hint stays with addCardDate2, and
  // that field can still be addressed by its old index below.
  await phone.tap(field(phone, 'addCardDate0').getByLabel('删除日期'));
  await expect(field(phone, 'addCardDate2')).toContainText('该日已有打卡记录');
  await chooseDay(phone, 'addCardDate2', '1日');
  await expect(phone.text('该日已有打卡记录')).toBeHidden();

  await phone.tap('提交');
  // The dates go out in the order of the fields, 3 June before 1 June, not sorted by day.
  await phone.expectSent(api('insertClockAfter'), {
    addCardDate: '2026-06-03 00:00:00,2026-06-01 00:00:00',
    reason: '忘记打卡',
  });
  await phone.expectToast('申请已提交');
  await expect(records(phone)).toContainText('补卡日期：2026-06-03 ，2026-06-01');
  // A one-element list also demands exactly one match, so the form is back to a single, empty date
  // field.
  await expect(phone.page.getByTestId(/field-addCardDate/)).toHaveText([/请选择时间/]);
  await expect(phone.field('补卡原因')).toHaveValue('');
});

test('sick leave keeps to the month window and needs a photo', async ({ signIn, backend }) => {
  const phone = await signIn('driver');
  await openAttendance(phone, '病假');
  await chooseDay(phone, 'startDate');
  // From 15 June to a day in August reaches past next month, which is the end of the permitted
  // window.
  await chooseDay(phone, 'endDate', '8月');
  await phone.expectText('只能申请当月或者下个月之间的时间');
  await expect(lastButton(phone, '病假申请')).toBeDisabled();
  await addPhoto(phone, 'annex');

  // Neither the message nor the photo outlives the form.
  await chooseTab(phone, '工伤');
  await expect(phone.page.getByLabel('删除')).toHaveCount(0);
  await chooseTab(phone, '病假');
  await expect(phone.text('只能申请')).toBeHidden();

  await choosePeriod(phone);
  await addPhoto(phone, 'annex');
  // Adding and deleting a photo must not bring up the complaint by itself; only the press below
  // does.
  await phone.tap('删除');
  await expect(phone.text(NO_PHOTO)).toBeHidden();
  await phone.tap('病假申请');
  await phone.expectText(NO_PHOTO);
  // An empty list proves nothing while a request might still be on its way, so the page comes to
  // rest first.
  await phone.settle();
  expect(backend.sent(api('insertSick'))).toEqual([]);

  await addPhoto(phone, 'annex');
  await expect(phone.text(NO_PHOTO)).toBeHidden();
  await phone.tap('病假申请');
  await phone.expectSent(api('insertSick'), { ...PERIOD, hospitalPhotos: [expect.any(String)] });
  await expect(records(phone)).toContainText('待审核2026-06-15 -- 2026-06-17');
  await expect(phone.page.getByLabel('删除')).toHaveCount(0);
  await expect(phone.text(NO_PHOTO)).toBeHidden();
  await expect(phone.text('共计')).toBeHidden();
});

test('a business trip with two destinations survives a refusal', async ({ signIn, backend }) => {
  const phone = await signIn('driver');
  await openAttendance(phone, '出差');
  await choosePeriod(phone);
  await phone.tap('使用当前位置');
  await phone.tap('添加目的地');
  await phone.tap('添加目的地');
  // Three destinations are the limit: one given and two added, after which the button goes away.
  await expect(lastButton(phone, '添加目的地')).toBeHidden();
  await phone.fill('目的地1', '苏州');
  await phone.fill('目的地2', '合肥');
  await phone.fill('目的地3', '南京');
  await phone.tap('删除目的地2');
  await phone.fill('出差原因', '支援旺季运力');

  const mend = backend.faults.refuse(api('insertBusinessTrip'), '该时段已有申请');
  await phone.tap('出差申请');
  await phone.expectToast('该时段已有申请');
  // Ends the refusal. Nothing is filled in again before the second press, so the request below can
  // only match if the form kept its entries.
  mend();
  await phone.tap('出差申请');
  await phone.expectToast('申请已提交');
  await phone.expectSent(api('insertBusinessTrip'), {
    ...PERIOD,
    sourceAddress: expect.stringContaining('青浦区'),
    destAddress: '苏州|南京',
    reason: '支援旺季运力',
  });
  // The test expects a field named 目的地3 to be there still, though the second was deleted, and to
  // be empty.
  await expect(phone.field('目的地3')).toHaveValue('');
});

test('a work injury needs both photo groups', async ({ signIn }) => {
  const phone = await signIn('driver');
  await openAttendance(phone, '工伤');
  // The whole text is compared, so the list starts out empty and the 待审核 at the end must come from
  // this application.
  await expect(records(phone)).toHaveText('工伤记录暂无记录');
  await choosePeriod(phone);
  await addPhoto(phone, 'annex');
  await addPhoto(phone, 'annex');
  await expect(lastButton(phone, '工伤申请')).toBeDisabled();
  await expect(phone.text(NO_PHOTO)).toBeHidden();
  // The forced click skips Playwright's wait for an enabled button. Pressing the disabled button
  // is what brings up the complaint.
  await lastButton(phone, '工伤申请').click({ force: true });
  await phone.expectText(NO_PHOTO);
  await addPhoto(phone, 'reportPhotos');
  await phone.tap('工伤申请');
  // Each group is one comma-joined string here, where sick leave sends an array. The first pattern
  // admits exactly two entries, the second exactly one.
  await phone.expectSent(api('insertInjury'), {
    ...PERIOD,
    hospitalPhotos: expect.stringMatching(/^[^,]+,[^,]+$/),
    reportPhotos: expect.stringMatching(/^[^,]+$/),
  });
  await expect(records(phone)).toContainText('待审核');
});

/*
 * Covers requests whose outcome the phone cannot know: a clock-in or an application goes out and
 * the connection fails before, during or after it. A dropped call leaves nothing on the server,
 * while a lost one is carried out and only its answer goes astray, and the tests tell the two
 * apart by the records. Readings made afterwards decide what the phone may claim, so they are cut
 * off too where the doubt has to last.
 */
import { lastButton } from '../support/formSteps';
import { expect, test } from '../support/test';
import { api, chooseDay, chooseTab, openAttendance, records, takePhoto } from './steps';

const TIME = /^2026-06-15 10:0/;

test('a clock-in stands when only the reading after it is lost', async ({ signIn, backend }) => {
  const phone = await signIn('driver');
  await openAttendance(phone);
  await phone.tap('出勤打卡');
  // Set after the page has loaded and before the photo, so only the readings that follow the
  // clock-in are lost.
  const ends = [backend.faults.drop(api('checkAttendance')), backend.faults.drop(api('selectAttendanceApplyList'))];
  await takePhoto(phone);
  await phone.expectToast('打卡成功');
  await phone.settle();
  await expect(phone.page.getByTestId('clock-message')).toHaveText('打卡成功');
  await expect(lastButton(phone, '出勤打卡')).toBeDisabled();
  // The failed reading must not push its own message over the success.
  expect((await phone.history('toast')).at(-1)).toBe('打卡成功');
  await phone.screenshot('attendance/time-unknown');

  for (const end of ends) end();
  await phone.tap('重新加载');
  await expect(phone.page.getByText(TIME)).toHaveCount(2);
});

test('a clock-in without an answer counts only once the server names its time', async ({ signIn, backend }) => {
  const phone = await signIn('driver');
  await openAttendance(phone);
  const button = lastButton(phone, '出勤打卡');

  // This first attempt does not reach the server, but the phone cannot tell, which is why the
  // second press below raises a question.
  const endDrop = backend.faults.drop(api('insertAttendance'));
  await phone.tap(button);
  await takePhoto(phone);
  await phone.settle();
  await expect(button).toBeEnabled();
  endDrop();

  // The clock-in is stored but its answer is lost, and the reading that could confirm it is
  // dropped as well, so the doubt lasts until the reload.
  const ends = [backend.faults.lose(api('insertAttendance')), backend.faults.drop(api('checkAttendance'))];
  await phone.tap(button);
  await takePhoto(phone);
  await phone.answerAlert('上次提交的结果未知，可能已成功，仍然提交？');
  await phone.settle();
  await expect(button).toBeDisabled();
  // This is the toast for a submission found again among the records, which must not appear before
  // a reading has succeeded.
  expect(await phone.history('toast')).not.toContain('操作成功');
  for (const end of ends) end();
  await phone.tap('重新加载');
  await expect(phone.page.getByText(TIME)).toHaveCount(2);
});

test('an application without an answer is found among the records, and no earlier one is taken for it', async ({
  signIn,
  backend,
}) => {
  const phone = await signIn('driver');
  await openAttendance(phone);
  await chooseTab(phone, '补打卡');
  // The auditor has refused one for the same day before.
  const applications = records(phone).getByRole('listitem').filter({ hasText: '2026-06-03' });

  // Fills in and submits the same application on each call, so only the backend's fault makes the
  // difference.
  async function apply() {
    await chooseDay(phone, 'addCardDate0', '3日');
    await phone.fill('补卡原因', '忘记打卡');
    await phone.tap('提交');
    await phone.settle();
  }
  const endLoss = backend.faults.lose(api('insertClockAfter'), 504);
  await apply();
  await phone.expectToast('操作成功');
  await expect(phone.field('补卡原因')).toHaveValue('');
  // The refused one from before plus the new one.
  await expect(applications).toHaveCount(2);
  endLoss();

  backend.faults.drop(api('insertClockAfter'));
  await apply();
  // With two records for that day already there, neither may pass for this application: the
  // entries stay and the count does not move.
  await expect(phone.field('补卡原因')).toHaveValue('忘记打卡');
  await expect(applications).toHaveCount(2);
});

test('an application for another day goes out unasked after one whose fate is unknown', async ({ signIn, backend }) => {
  const phone = await signIn('driver');
  await openAttendance(phone, '补打卡');
  const reconnect = backend.faults.loseFrom(api('insertClockAfter'), 'drop');
  for (const day of ['3日', '2日']) {
    await chooseDay(phone, 'addCardDate0', day);
    await phone.fill('补卡原因', '忘记打卡');
    await phone.tap('提交');
    await phone.settle();
    // Ends the fault after the first round, so the 3rd is sent into the broken connection and the
    // 2nd into a working one.
    reconnect();
  }
  await phone.expectToast('申请已提交');
  // An array given to toMatchObject must match in length, so there are exactly two requests. No
  // alert is answered between them, as the days differ.
  expect(backend.sent(api('insertClockAfter'))).toMatchObject([
    { addCardDate: '2026-06-03 00:00:00' },
    { addCardDate: '2026-06-02 00:00:00' },
  ]);
});

test('an application is made once, though the page is left and it is entered again before its answer', async ({
  signIn,
  backend,
}) => {
  const phone = await signIn('driver');
  // Set before the loop, so the first application is still unanswered when the second is entered.
  const answer = backend.faults.hang(api('insertClockAfter'));
  for (const _ of ['at first', 'again']) {
    await openAttendance(phone, '补打卡');
    await chooseDay(phone, 'addCardDate0', '3日');
    await phone.fill('补卡原因', '忘记打卡');
    await phone.tap('提交');
    await phone.settle();
    // Leaves the page with the request pending; the second round starts from a newly opened form.
    await phone.back();
  }
  answer();
  await phone.expectToast('申请已提交');
  await phone.settle();
  expect(backend.sent(api('insertClockAfter'))).toHaveLength(1);
});

/*
 * Checks when the attendance page lets a driver clock in and what the clock-in then sends. A
 * clock-in runs from the position check through the button, the camera and the photo's upload to
 * the insert call, and the tests break or delay single links of that chain. Faults set on the
 * backend return a function that ends them, so the place of that call decides which attempt is
 * hit. The position and the clock are moved through the phone.
 */
import { dutyStatus, sheetOf } from '../../devserver/features/attendance/state';
import { centres, serviceStation } from '../../devserver/fleet/sites';
import { lastButton } from '../support/formSteps';
import { expect, test } from '../support/test';
import { api, chooseTab, openAttendance, records, takePhoto } from './steps';

const { shanghai } = centres;
/**
 * The body of a clock-in made in the Shanghai range. Attendance and trailer-move clock-ins share
 * it; only the path differs.
 */
const BODY = {
  annex1Id: expect.any(String),
  applyLocationCode: shanghai.code,
  applyAddress: expect.stringContaining('青浦区'),
};

test('a driver inside a range clocks in with a photo, after an upload that was lost', async ({ signIn, backend }) => {
  const phone = await signIn('driver');
  await openAttendance(phone);
  await phone.expectText('已进入考勤范围：上海分拨中心');
  await phone.expectSent(api('checkLocation'), { applyType: 'ATTENDANCE', lat: '31.2213', lng: '121.2526' });

  const mend = backend.faults.drop('/api/fileSystem/upload/single');
  await phone.tap('出勤打卡');
  await takePhoto(phone);
  // Any toast with text will do: the driver must be told something, whatever the wording.
  await phone.expectToast(/./);
  await expect(lastButton(phone, '取消')).toBeHidden();
  // The insert needs the uploaded photo's id, so a lost upload must stop the clock-in before this
  // call.
  expect(backend.sent(api('insertAttendance'))).toEqual([]);
  mend();

  await phone.tap('出勤打卡');
  await takePhoto(phone);
  await phone.expectSent(api('insertAttendance'), BODY);
  await phone.expectToast('打卡成功');
  // The time appears in two places. The pattern leaves the last minute digit open, since the clock
  // runs on from about 10:00.
  await expect(phone.page.getByText(/^2026-06-15 10:0/)).toHaveCount(2);
  await expect(records(phone).getByRole('listitem').first()).toContainText('2026-06-15');
  await expect(lastButton(phone, '出勤打卡')).toBeDisabled();
});

test('a page left open overnight takes the new clock-in, also while no address is to be had', async ({
  signIn,
  backend,
}) => {
  const phone = await signIn('driver');
  await openAttendance(phone);
  await phone.tap('出勤打卡');
  await takePhoto(phone);
  await phone.expectToast('打卡成功');
  await expect(lastButton(phone, '出勤打卡')).toBeDisabled();

  // From about 10:00 on the 15th, 21 hours lead to about 07:00 on the 16th, a day without a
  // clock-in.
  await phone.jump(21 * 3_600_000);
  await expect(lastButton(phone, '出勤打卡')).toBeEnabled();
  // The order matters: the Shanghai position comes last, so that the phone is back in range for
  // the clock-in below.
  for (const [{ latitude, longitude }, message] of [
    [serviceStation, '当前位置不在考勤范围内'],
    [shanghai, '已进入考勤范围：上海分拨中心'],
  ] as const) {
    await phone.control('setPosition', { latitude, longitude });
    await phone.control('background');
    // Coming back to the foreground is what has the new position checked.
    await phone.control('foreground');
    await expect(phone.page.getByTestId('clock-message')).toHaveText(message);
  }

  backend.faults.refuse('/v3/geocode/regeo');
  await phone.tap('出勤打卡');
  await takePhoto(phone);
  await phone.expectToast('打卡成功');
  // Drops the address from the expected body, because the lookup of the address is refused while
  // the range is still known.
  const { applyAddress: _, ...withoutAddress } = BODY;
  await phone.expectSent(api('insertAttendance'), withoutAddress);
});

test('a clock-in keeps its range when the view is shown anew during the upload', async ({ signIn, backend }) => {
  const phone = await signIn('driver');
  await openAttendance(phone);
  await phone.expectText('已进入考勤范围');
  // Holds the upload open, so that the view can change between the photo and the insert call.
  const finishUpload = backend.faults.hang('/api/fileSystem/upload/single');
  await phone.tap('出勤打卡');
  await takePhoto(phone);
  await lastButton(phone, '取消').click();

  backend.faults.refuse(api('checkLocation'), '当前位置不在考勤范围内');
  // Leaving the tab and returning shows the view anew, and this time the check finds the driver
  // out of range.
  for (const name of ['补打卡', '打卡']) await phone.page.getByRole('tab', { name, exact: true }).click();
  await expect(phone.page.getByTestId('clock-message')).toHaveText('当前位置不在考勤范围内');
  finishUpload();
  // The body still names the Shanghai range, the one in force when the photo was taken, not the
  // later verdict.
  await phone.expectSent(api('insertAttendance'), BODY);
});

test('only the position check of this showing enables the button', async ({ signIn, backend }) => {
  const phone = await signIn('driver');
  await openAttendance(phone);
  // The button starts out enabled, so a verdict left over from this showing would give itself away
  // in the steps below.
  await expect(lastButton(phone, '出勤打卡')).toBeEnabled();

  // Shows the clock-in view anew and expects the given message with a disabled button. Faults and
  // positions must be set before the call, as the checks start with the showing.
  async function expectBarred(message: string) {
    await chooseTab(phone, '补打卡');
    await chooseTab(phone, '打卡');
    await expect(phone.page.getByTestId('clock-message')).toHaveText(message);
    await expect(lastButton(phone, '出勤打卡')).toBeDisabled();
  }

  const message = phone.page.getByTestId('clock-message');
  const answerCheck = backend.faults.hang(api('checkAttendance'));
  await expectBarred('加载中...');
  // While the answer is outstanding the message carries no icon; the icon comes with the verdict.
  await expect(message.locator('svg'), 'a verdict before the answer').toHaveCount(0);
  answerCheck();
  await expect(message.locator('svg')).toHaveCount(1);

  await phone.control('setPosition', { errorCode: 6, errorInfo: '' });
  await expectBarred('当前经纬度获取失败，请检查手机定位是否开启');

  await phone.control('setPosition', serviceStation);
  await expectBarred('当前位置不在考勤范围内');
  await lastButton(phone, '出勤打卡').click({ force: true });
  await phone.settle();
  // No shutter button means that the forced press did not open the camera.
  await expect(lastButton(phone, '拍 照')).toBeHidden();

  // Back in range, so the refused attendance check alone must keep the button disabled.
  await phone.control('setPosition', shanghai);
  backend.faults.refuse(api('checkAttendance'), '考勤服务维护中');
  await expectBarred('考勤服务维护中');
});

test('a regular driver on a business trip is asked twice before a trailer-move clock-in', async ({
  signIn,
  backend,
}) => {
  // Set before the page opens, so that its first reading already finds the driver on a trip.
  backend.use(sheetOf)('driver01').status = dutyStatus.BUSINESS_TRIP;
  const phone = await signIn('driver');
  await openAttendance(phone, '场地挪挂');
  await phone.expectText('当前已是 出差 状态', '挪挂记录');

  // Goes through one attempt: the trip question comes before the camera, the question about the
  // driver's post after the photo. The answer given applies to the second question only.
  async function clockIn(answer: string) {
    await phone.jump(1000);
    await phone.tap(lastButton(phone, '场地挪挂'));
    await phone.answerAlert('已是出差状态，提前返岗打卡，需车队长审核，确认打卡？');
    await takePhoto(phone);
    await phone.answerAlert('您的编制为正班驾驶员，请确认是否打挪挂卡？', answer);
    await phone.settle();
  }

  await clockIn('取消');
  // Declining the second question must come before the upload, so the photo has not been sent.
  expect(backend.sent('/api/fileSystem/upload/single')).toEqual([]);
  await clockIn('确定');
  await phone.expectSent(api('insertMoveTrailer'), BODY);
  await expect(lastButton(phone, '场地挪挂')).toBeDisabled();

  await chooseTab(phone, '出勤');
  // The two kinds are kept apart: the trailer-move clock-in disables its own button and leaves
  // this one enabled.
  await expect(lastButton(phone, '出勤打卡')).toBeEnabled();
});

test('a clock-in that hangs in its upload or its call does not swallow the other kind', async ({ signIn, backend }) => {
  const phone = await signIn('driver');
  await openAttendance(phone);
  const finishUpload = backend.faults.hang('/api/fileSystem/upload/single');
  // Not ended in this test: once its upload is released, the first clock-in gets stuck again in
  // this call.
  backend.faults.hang(api('insertAttendance'));
  await phone.tap('出勤打卡');
  await takePhoto(phone);
  await lastButton(phone, '取消').click();

  await chooseTab(phone, '场地挪挂');
  await phone.tap(lastButton(phone, '场地挪挂'));
  // Releases the first upload while the second clock-in already has its camera open. The first one
  // moving on must neither close that camera nor take over its photo.
  finishUpload();
  await phone.settle();
  await takePhoto(phone);
  await phone.answerAlert('您的编制为正班驾驶员');
  await phone.expectSent(api('insertMoveTrailer'), BODY);
});

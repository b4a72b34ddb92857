/*
 * Tests the QR scanner in two uses: checking in at a meeting, and handing a fuel code back to the
 * screen that asked. Codes and positions are fed in through the phone's controls. A refusal keeps
 * the scanner open for the next code, while success leads on to another screen.
 */
import { LOCATION_OFF } from '@/platform/location/types';
import { centres } from '../../devserver/fleet/sites';
import { expect, test } from '../support/test';

test('a check-in is refused after the meeting and away from its venue', async ({ signIn, backend }) => {
  const { address, latitude, longitude } = centres.shanghai;
  // Builds the code of a two-hour meeting that ends the given number of hours from now. With 1 it
  // began an hour ago and is still running; with -1 it ended an hour ago.
  const codeEnding = (hours: number) =>
    JSON.stringify({
      courseId: '16',
      coursePlace: address,
      courseStartTime: backend.clock.time(hours - 2, 'hour'),
      courseEndTime: backend.clock.time(hours, 'hour'),
    });
  const phone = await signIn('driver', { at: centres.suzhou });
  await phone.open('ScanCode', { type: 'CheckIn', targetRouteName: 'VideoUploadDemo' });

  // The ended meeting is scanned from Suzhou as well, so its end is reported ahead of the wrong
  // place.
  for (const [code, refusal, position] of [
    [codeEnding(-1), '当前培训会议已经结束', centres.suzhou],
    [codeEnding(1), '当前不在会议范围内，请到会场签到', centres.suzhou],
    [codeEnding(1), '请开启手机定位功能', LOCATION_OFF],
  ] as const) {
    await phone.control('setPosition', position);
    await phone.control('showQrCode', code);
    await expect(phone.alert).toBeVisible();
    // The code is taken out of view before the alert is closed, or the scanner could read it again
    // at once.
    await phone.control('showNothing');
    await phone.settle();
    await phone.answerAlert(refusal);
  }
  // Three scans, but only one got as far as asking the server.
  expect(backend.sent('/api/driverAppPub/selectSingIn')).toHaveLength(1);

  await phone.control('setPosition', centres.shanghai);
  await phone.control('showQrCode', codeEnding(1));
  await phone.expectRoute('VideoUploadDemo');
  await phone.expectSent('/api/driverAppPub/selectSingIn', { address, lat: latitude, lon: longitude });
  await phone.back();
  // Back leads home and not to the scanner, so the target screen has taken the scanner's place.
  await phone.expectRoute('Home');
});

test('a broken camera is started again, and a fuel code returns to the screen that asked', async ({ signIn }) => {
  const phone = await signIn('service');
  await phone.open('VideoUploadDemo');
  // Must come before the scanner opens, since the failure is expected at its start.
  await phone.control('breakCamera', '相机被占用');
  await phone.open('ScanCode', { type: 'manageCost', sourceRouteName: 'VideoUploadDemo' });
  await phone.expectText('相机初始化失败');
  await phone.screenshot('capture/camera-broken');
  await phone.tap('重新初始化');
  await phone.control('showQrCode', JSON.stringify({ carId: '沪DA1286', time: '2026-06-15 10:00:00' }));
  await phone.expectRoute('VideoUploadDemo');
});

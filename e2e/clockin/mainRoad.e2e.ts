/*
 * Takes one order of three legs from its first departure to the list of finished tasks, through
 * the screens a driver uses. The local functions each stand for one act and share the signed-in
 * phone; every later leg repeats them in the order of driving, arriving and departing. At the end
 * the requests gathered by the backend are compared with the expected row of punches.
 */
import { siteCode, siteCodeState } from '../../devserver/features/clockin/sites';
import { ORDER } from '../../devserver/features/tasks/state';
import { centres, type Site } from '../../devserver/fleet/sites';
import { tractors, trailers } from '../../devserver/fleet/vehicles';
import { scanVehicle } from '../capture/steps';
import { passCarCheck } from '../inspections/passCarCheck';
import { expect, test } from '../support/test';
import { drawerOf, expectClockedIn, punch } from './punch';

const { suzhou, nanjing, hefei } = centres;

test('a driver takes an order from its first departure to the finished tasks', async ({ signIn, backend }) => {
  test.slow();
  // Set before the sign-in, so that both the arrival at Suzhou and the departure from it ask for
  // the site code.
  backend.use(siteCodeState).set(suzhou.code, 'forced');
  const phone = await signIn('driver');

  async function begin(leg: number, button: '发车确认' | '到达确认') {
    // The button is sought inside its own leg, as the same label can stand on several legs.
    await phone.tap(phone.page.getByTestId(`leg-${leg}`).getByRole('button', { name: button }));
    await phone.answerAlert(button === '发车确认' ? '确认发车？' : '确认到达？', '确认');
  }
  async function confirmDrivers() {
    await expect(drawerOf(phone)).toContainText('主驾司机');
    await phone.tap('确认');
  }
  async function clockInByCode(site: Site) {
    await phone.expectText('请扫分拨场所码');
    await phone.control('showQrCode', siteCode(site, backend.clock.time(1, 'minute')));
    await expectClockedIn(phone);
    // The code is taken away from the camera, so that the next scanner to open does not read a
    // code left over from this stop.
    await phone.control('showNothing');
  }
  async function driveTo(site: Site, leg: number) {
    await phone.back();
    // The position moves before the arrival is begun, since the clock-in judges the driver by
    // where he is then.
    await phone.control('setPosition', site);
    await begin(leg, '到达确认');
  }
  async function departAgain(leg: number) {
    await phone.back();
    await begin(leg, '发车确认');
    await confirmDrivers();
  }

  await phone.tap('任务');
  await begin(1, '发车确认');
  await confirmDrivers();
  await phone.tap('去完成');
  await scanVehicle(phone, tractors[0].id);
  await phone.tap('下一步');
  await scanVehicle(phone, trailers[0].id);
  await phone.tap('绑定');
  await phone.expectText(`车牌号：${tractors[0].id}`);
  await phone.tap('去完成');
  await passCarCheck(phone);
  await punch(phone, '出发打卡');

  await driveTo(suzhou, 1);
  await clockInByCode(suzhou);
  await departAgain(2);
  await clockInByCode(suzhou);
  await driveTo(nanjing, 2);
  await punch(phone, '到达打卡');
  await departAgain(3);
  await punch(phone, '出发打卡');
  await driveTo(hefei, 3);
  await clockInByCode(hefei);
  await phone.tap('确认车辆安全');
  await passCarCheck(phone);
  await phone.expectText('已提交车辆安全检查数据');

  // The prefix gathers the punches made by code and those made in the drawer, whose paths differ
  // only in their ending.
  const punches = backend.requests.filter(({ path }) => path.startsWith('/api/clock/updatePunch'));
  // Leg n leaves stop n and reaches stop n + 1, so leg 2 gives a departure at 2 and an arrival at
  // 3. The last number is 4 where a site code was scanned and 2 where the drawer's button was
  // pressed. An extra or repeated punch fails too, as the lengths must agree.
  expect(punches).toMatchObject(
    [
      ['DEPART_APP', 1, 2],
      ['ARRIVE_APP', 2, 4],
      ['DEPART_APP', 2, 4],
      ['ARRIVE_APP', 3, 2],
      ['DEPART_APP', 3, 2],
      ['ARRIVE_APP', 4, 4],
    ].map(([clockType, stopSeq, clockChannelType]) => ({
      body: { orderClockVo: { clockType, stopSeq, clockChannelType } },
    })),
  );
  await phone.open('NewFinishTask');
  await phone.expectText(ORDER.internal);
});

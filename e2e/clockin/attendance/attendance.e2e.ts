/*
 * Checks the attendance page of an order, the clocking of a trailer move and the clock-in at the
 * dock. The tests place the phone at a site or show a code to its scanner, tap the button, and
 * compare the recorded requests with the site and the order's stops. The order runs 上海-苏州-南京-合肥,
 * so stop numbers go from 1 to 4. Where a state passes quickly the test stops or moves the clock,
 * and where an answer has to come late it hangs the endpoint.
 */
import { siteCode } from '../../../devserver/features/clockin/sites';
import { advanceTo } from '../../../devserver/features/tasks/progress';
import { ORDER, orderById, taskState } from '../../../devserver/features/tasks/state';
import { centres } from '../../../devserver/fleet/sites';
import { lastButton } from '../../support/formSteps';
import { expect, test } from '../../support/test';
import { openOrder } from '../openOrder';
import { photographDock } from '../steps';

const PUNCH = '/api/clock/updatePunchOutDriver';
const id = ORDER.internal;
const { shanghai, suzhou, hefei } = centres;

test('a departure is refused and logged, then accepted; the arrival follows in the drawer', async ({
  signIn,
  backend,
}) => {
  // The phone is in Suzhou while the order has yet to leave Shanghai, so the first departure is
  // out of range.
  const phone = await openOrder(await signIn('driver', { at: suzhou }), id);
  await phone.open('Attendance');
  await phone.expectText('打卡记录');
  await phone.settle();
  // The arrival opens after the departure has been accepted; until then its button must stay
  // disabled.
  await expect(lastButton(phone, '到达确认')).toBeDisabled();
  await phone.tap('发车确认');
  await phone.answerAlert(`当前位置（经度：${suzhou.longitude}，纬度：${suzhou.latitude}）`);
  // The refused attempt goes to the log with its reason and the order, so that it leaves a trace
  // although nothing was clocked.
  expect(backend.sent('/api/clock/updateLogClock')).toMatchObject([
    {
      contentRange: {
        payload: { message: '不在站点打卡范围内', orderId: id },
        queryInfo: { id },
        appOrderRecordVos: [],
      },
    },
  ]);

  await phone.control('setPosition', shanghai);
  await phone.jump(3000);
  await phone.tap('发车确认');
  await phone.expectToast('打卡成功');
  const { code: locationCode, name: locationName, latitude, longitude } = shanghai;
  await phone.expectSent(PUNCH, {
    orderClockVo: {
      ...{ clockType: 'DEPART_APP', businessType: 'IN_BUSINESS', carId: '沪DA1286', id, maxSeq: 4, stopSeq: 1 },
      ...{ locationCode, locationName, lat: latitude, lon: longitude, latitude, longitude, clockChannelType: 2 },
    },
    orderId: id,
    punchInPlace: locationName,
    punchInTime: expect.stringMatching(/^2026-06-15 10:\d\d:\d\d$/),
    punchTypeEnum: 'DRIVER_PUNCH_IN_AND_OUT',
    phoneDeviceNo: expect.any(String),
  });
  await phone.expectText('打卡地点：上海分拨中心');

  await phone.control('setPosition', suzhou);
  await phone.tap('到达确认');
  await phone.expectText('您已进入打卡范围', '扫码打卡');
  await phone.screenshot('attendance-drawer');
  // The drawer shows the time of the punch and soon closes by itself. The stopped clock keeps it
  // open for this check, and the jump of two seconds further down lets it close.
  await phone.withClockStopped(async () => {
    await phone.tap('到达打卡');
    await phone.settle();
    await phone.expectText(/^时间：10:/);
  });
  // The drawer sends the latitude as text, hence the String call. The last request is taken
  // because the earlier departure went to the same endpoint.
  expect(backend.sent(PUNCH).at(-1)).toMatchObject({
    orderClockVo: { clockType: 'ARRIVE_APP', stopSeq: 2, lat: String(suzhou.latitude), clockChannelType: 4 },
  });
  await phone.jump(2000);
  await expect(phone.page.getByTestId('drawer')).toBeHidden();
  await expect(lastButton(phone, '到达确认')).toBeDisabled();
  await phone.screenshot('attendance');
});

test('a picked stop that forces its code opens with the scanner', async ({ signIn, backend }) => {
  // Moves the order on before it is opened, so that the page starts at Suzhou and Hefei has to be
  // picked by hand.
  advanceTo(orderById(backend.use(taskState).orders, id), 'drivers', 2);
  const phone = await openOrder(await signIn('driver', { at: hefei }), id);
  await phone.open('Attendance');
  await phone.expectText('打卡地点：苏州分拨中心');
  await phone.tap('打卡站点');
  await phone.tap(phone.page.getByRole('radio', { name: hefei.name }));
  await phone.tap('确定');
  // Hefei is the end of the run, where there is an arrival to clock but no departure.
  await expect(lastButton(phone, '发车确认')).toBeDisabled();
  await phone.tap('到达确认');
  await phone.expectText('请扫分拨场所码');
  // The time is when the code runs out, here one minute ahead of the backend's clock.
  await phone.control('showQrCode', siteCode(hefei, backend.clock.time(1, 'minute')));
  await phone.expectToast('打卡成功');
  expect(backend.sent(PUNCH)).toMatchObject([{ orderClockVo: { stopSeq: 4, clockChannelType: 4 } }]);
});

test('a trailer move is clocked once at each end', async ({ signIn, backend }) => {
  const move = orderById(backend.use(taskState).orders, ORDER.trailerMove);
  const phone = await signIn('external');
  await phone.open('NewCostDetail', { id: move.id });
  await phone.tap('考勤打卡');
  await phone.expectRoute('TrailerAttendance');
  await phone.screenshot('trailer-move');
  await phone.tap('发车确认');
  // A forced click skips Playwright's wait for an enabled button, so the second tap comes at once,
  // as from an impatient finger.
  await lastButton(phone, '发车确认').click({ force: true });
  await phone.expectToast('打卡成功');
  await phone.tap('到达确认');
  await phone.expectToast('打卡成功');
  await phone.settle();
  const { latitude, longitude } = shanghai;
  const record = {
    businessType: 'MOVE_BUSINESS',
    id: move.id,
    carId: move.carId,
    phoneDeviceNo: expect.any(String),
    latitude,
    longitude,
  };
  // The whole list is compared, order included. If the double tap had clocked twice, there would
  // be three requests here.
  expect(backend.sent('/api/clock/updateClock')).toEqual([
    { ...record, clockType: 'DEPART_APP' },
    { ...record, clockType: 'ARRIVE_APP' },
  ]);
  await expect(lastButton(phone, '到达确认')).toBeDisabled();
});

test('a late answer to a departure leaves the order that is open by then alone', async ({ signIn, backend }) => {
  const phone = await openOrder(await signIn('driver'), id);
  const answer = backend.faults.hang(PUNCH);
  await phone.open('Attendance');
  await phone.settle();
  await phone.tap('发车确认');
  // The punch must have left the phone before the page is closed, or there would be no late answer
  // to test.
  await expect.poll(() => backend.sent(PUNCH)).toHaveLength(1);
  await phone.back();
  await phone.open('NewCostDetail', { id: ORDER.singleLeg });
  // The tile comes with the order; the closing screen's title reads the same.
  await expect(lastButton(phone, '考勤打卡')).toBeVisible();
  await phone.open('Attendance');
  await expect(phone.field('运输任务号')).toHaveValue(ORDER.singleLeg);

  answer();
  await phone.expectToast('打卡成功');
  await phone.settle();
  // If the late answer reloaded the order it belongs to, the last reading would carry that order's
  // id instead.
  expect(backend.sent('/api/clock/selectOrderById').at(-1)).toEqual({ id: ORDER.singleLeg });
});

test('the dock clock-in needs two photos, is read-only once made, and opens the stop attendance', async ({
  signIn,
  backend,
}) => {
  const phone = await signIn('driver');
  await phone.open('NewCostDetail', { id });
  await phone.tap('靠台打卡');
  await phone.expectText('未靠台打卡', `当前地点：${shanghai.address}`);
  // Tapped without photos first, to see that both are asked for. The last button is meant because
  // the tile that led here has the same label.
  await phone.tap(lastButton(phone, '靠台打卡'));
  await phone.expectText('请拍照车牌号', '请拍照行驶证');
  await photographDock(phone);
  await phone.tap(lastButton(phone, '靠台打卡'));
  await phone.expectToast('靠台打卡成功');

  const { latitude, longitude, address } = shanghai;
  await phone.expectSent('/api/outCarStageClock/insertRecord', {
    ...{ orderId: id, latitude, longitude, address, carId: '沪DA1286' },
    ...{ actualSchedule: '上海-苏州-南京-合肥', planStartTime: '2026-06-15 10:00:00' },
    ...{ carImg: expect.any(String), carTrailerImg: null, travelLicensePositImg: expect.any(String) },
  });
  // The same record has to go to both endpoints, field for field.
  expect(backend.sent('/api/App/insertBusinessDataRecord')).toEqual(backend.sent('/api/outCarStageClock/insertRecord'));

  await phone.settle();
  // Opened a second time, the page must show the record without a way to add photos or send it
  // again.
  await phone.tap('靠台打卡');
  await phone.expectText('已靠台打卡');
  await expect(lastButton(phone, '靠台打卡')).toBeDisabled();
  await expect(phone.page.getByRole('button', { name: '添加照片' })).toHaveCount(0);
  await phone.back();
  await phone.expectRoute('NewCostDetail');
  await phone.settle();
  // With the dock clock-in made, the same task page now leads on to the attendance at the stops.
  await phone.tap('考勤打卡');
  await phone.expectRoute('Attendance');
});

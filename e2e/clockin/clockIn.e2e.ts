/*
 * Checks the clock-in at departure and arrival: by position inside a site's fence, by site code,
 * and by address for an order that is not internal. Each test opens a confirmation page with the
 * parameters of one leg, brings phone and backend into the wanted state, and compares the punch
 * with what was recorded. Faults at single endpoints show what the page does while an answer is
 * missing or refused. Positions and codes can change while the page is open, so some checks wait
 * for the page to notice by itself.
 */
import { siteCode } from '../../devserver/features/clockin/sites';
import { ORDER, orderById, taskState } from '../../devserver/features/tasks/state';
import { branches, centres } from '../../devserver/fleet/sites';
import { tractors } from '../../devserver/fleet/vehicles';
import { expect, test } from '../support/test';
import { legAt } from './legAt';
import { drawerOf, expectClockedIn, punch } from './punch';

const { shanghai, suzhou, hefei } = centres;
/**
 * The test's clock starts around ten o'clock, so the hour is fixed while minutes and seconds may
 * vary.
 */
const A_TIME = expect.stringMatching(/^2026-06-15 10:\d\d:\d\d$/);
const A_DEVICE = expect.stringMatching(/./);

test('outside the fence the map shows until a poll lets the driver punch', async ({ signIn, backend }) => {
  // About 0.009 degrees east and 0.004 north of the site's 121.2526, 31.2213, roughly one
  // kilometre away and so outside the fence.
  const phone = await signIn('driver', { at: { longitude: 121.262, latitude: 31.225 } });
  // The map fails at first, so that its retry is tested as well.
  const serveMap = backend.faults.fail('/maps');
  await phone.open('DepartureConfirmation', legAt(backend, ORDER.internal, 'departClock'));
  await phone.expectText('地图加载失败，点击重试');
  serveMap();
  await phone.tap('地图加载失败，点击重试');
  const map = phone.page.frameLocator('iframe');
  await expect(map.locator('[data-kind=Text]')).toHaveText(shanghai.name);
  await expect(map.locator('[data-kind=Polygon], [data-kind=Circle], [data-kind=Marker]')).toHaveCount(4);
  await phone.screenshot('fence');

  await phone.control('setPosition', shanghai);
  // Nothing is tapped after the move, so the page has to find out by its own polling. Each try
  // lets a second pass and then looks briefly.
  await expect(async () => {
    await phone.wait(1000);
    await expect(phone.text('您已进入打卡范围')).toBeVisible({ timeout: 200 });
  }).toPass();
  await phone.expectSent('/api/clock/selectCurrentLimitingLocation', {
    orderId: ORDER.internal,
    locationCode: shanghai.code,
    locationName: shanghai.name,
    latitude: shanghai.latitude,
    longitude: shanghai.longitude,
  });
  await phone.screenshot('ready');

  // A refused punch must leave the drawer usable, as the same button is tapped again once the
  // fault has ended.
  const acceptAgain = backend.faults.refuse('/api/clock/updatePunchClock', '车辆不在站点');
  await phone.tap('出发打卡');
  await phone.answerAlert('车辆不在站点');
  acceptAgain();
  await punch(phone, '出发打卡');
  await phone.expectSent('/api/clock/updatePunchClock', {
    orderId: ORDER.internal,
    orderSectionId: `${ORDER.internal}-1`,
    punchInPlace: shanghai.name,
    punchInTime: A_TIME,
    punchTypeEnum: 'DRIVER_PUNCH_IN_AND_OUT',
    phoneDeviceNo: A_DEVICE,
    orderClockVo: {
      businessType: 'IN_BUSINESS',
      carId: tractors[0].id,
      clockType: 'DEPART_APP',
      id: ORDER.internal,
      lat: '31.2213',
      lon: '121.2526',
      latitude: '31.2213',
      longitude: '121.2526',
      locationCode: shanghai.code,
      locationName: shanghai.name,
      maxSeq: 4,
      stopSeq: 1,
      clockChannelType: 2,
    },
  });
  await phone.expectText(`打卡地点：${shanghai.name}`);
  await phone.screenshot('departed');
});

test('a site code must be fresh and of this site, and needs no fence', async ({ signIn, backend }) => {
  const phone = await signIn('driver');
  // The third leg ends at the fourth stop, Hefei, which is why the punch below has stopSeq 4.
  await phone.open('ArrivalConfirmation', legAt(backend, ORDER.internal, 'arriveClock', 3));
  await phone.expectText('请扫分拨场所码');
  await phone.screenshot('scanner');

  // Each code is wrong in one way only: the first is for Hefei but ran out a minute ago, the
  // second is still valid but belongs to Suzhou.
  for (const [code, refusal] of [
    [siteCode(hefei, backend.clock.time(-1, 'minute')), '二维码已过期'],
    [siteCode(suzhou, backend.clock.time(1, 'minute')), '打卡站点不匹配'],
  ] as const) {
    await phone.control('showQrCode', code);
    await expect(phone.alert).toContainText(refusal);
    // The code is taken away before the alert is answered; left in view, it would be read again as
    // soon as the scanner goes on.
    await phone.control('showNothing');
    // A second reading of the code may be under way, and raise the alert again.
    await phone.settle();
    await phone.answerAlert(refusal);
  }
  await phone.control('showQrCode', siteCode(hefei, backend.clock.time(1, 'minute')));
  await expectClockedIn(phone);

  // A single punch in the list shows that the two refused codes were not sent as punches.
  expect(backend.sent('/api/clock/updatePunch')).toMatchObject([
    { punchInTime: A_TIME, orderClockVo: { clockType: 'ARRIVE_APP', stopSeq: 4, maxSeq: 4, clockChannelType: 4 } },
  ]);
  expect(backend.sent('/api/clock/selectLocation')).toHaveLength(1);
  await phone.tap('确认车辆安全');
  await phone.expectRoute('CarCheck');
});

test('an order that is not internal punches wherever the phone is', async ({ signIn, backend }) => {
  const phone = await signIn('driver', { at: branches.jiading });
  const allowAgain = backend.faults.refuse('/api/clock/selectPunchMode', '站点未配置打卡方式');
  await phone.open('ArrivalConfirmation', legAt(backend, ORDER.branch, 'arriveClock', 2));
  await phone.answerAlert('站点未配置打卡方式');
  // Without a known way to punch, the drawer must not open. The tap after the fault has ended asks
  // again.
  await expect(drawerOf(phone)).toBeHidden();
  allowAgain();

  // This tap opens the drawer, and the punch then uses the button of the same name inside it.
  await phone.tap('到达打卡');
  await punch(phone, '到达打卡');
  await phone.expectSent('/api/clock/updatePunch', {
    orderId: ORDER.branch,
    orderSectionId: `${ORDER.branch}-2`,
    punchInPlace: branches.jiading.address,
    longitude: '121.2874',
    latitude: '31.3291',
    punchInTime: A_TIME,
    punchTypeEnum: 'SHIPPING_COMPLETE_PUNCH_OUT',
    phoneDeviceNo: A_DEVICE,
  });
  // Such an order has no fence to keep to, so the position is not checked against a site.
  expect(backend.sent('/api/clock/selectLocation')).toEqual([]);
});

test('a site that does not force its code offers the scanner on arrival', async ({ signIn, backend }) => {
  const phone = await signIn('driver', { at: suzhou });
  const answerAgain = backend.faults.hang('/api/clock/selectLocationCode');
  await phone.open('ArrivalConfirmation', legAt(backend, ORDER.internal, 'arriveClock'));
  await phone.expectText('请扫分拨场所码');
  // Until the setting is known the page shows the scanner, as for a site that insists on its code.
  // The answer then brings the view for a punch inside the fence.
  answerAgain();
  await phone.expectText('您已进入打卡范围');
  // The setting changes the view, and not the check that the opening has made.
  await phone.settle();
  expect(backend.sent('/api/clock/selectLocation')).toHaveLength(1);
  await phone.tap('扫码打卡');
  await phone.expectText('请扫分拨场所码');
});

test('a punch at a site does without the address service, and one that names an address says that it fails', async ({
  signIn,
  backend,
}) => {
  const ADDRESS = '/v3/geocode/regeo';
  const { latitude, longitude } = shanghai;
  const phone = await signIn('driver', { at: { latitude, longitude } });
  const answerAgain = backend.faults.hang(ADDRESS);
  await phone.open('DepartureConfirmation', legAt(backend, ORDER.internal, 'departClock'));
  await phone.expectText('您已进入打卡范围');
  // The address service still hangs here. The punch goes through because it names the site, and
  // the empty list below shows that no address was asked for.
  await punch(phone, '出发打卡');
  expect(backend.sent(ADDRESS)).toEqual([]);

  answerAgain();
  // The hanging is ended first and replaced by a refusal, as the next order's punch does need the
  // address.
  const acceptAgain = backend.faults.refuse(ADDRESS);
  await phone.open('ArrivalConfirmation', legAt(backend, ORDER.branch, 'arriveClock', 2));
  await phone.expectToast('定位失败，请检查手机网络及定位功能是否正常');
  await phone.settle();
  await phone.answerAlert('定位失败，请重试');
  // Ten seconds without another request show that the page does not keep trying by itself.
  await phone.wait(10_000);
  expect(backend.sent(ADDRESS)).toHaveLength(1);
  await phone.screenshot('noAddress');

  acceptAgain();
  // Closing the drawer and opening it again is the way to a new attempt, which then finds the
  // address.
  await phone.tap('收起');
  await phone.tap('到达打卡');
  await punch(phone, '到达打卡');
  await phone.expectSent('/api/clock/updatePunch', expect.objectContaining({ punchInPlace: shanghai.address }));
});

test('a clock-in names the truck that dispatch has given the order while the app was away', async ({
  signIn,
  backend,
}) => {
  const phone = await signIn('driver');
  await phone.open('DepartureConfirmation', legAt(backend, ORDER.internal, 'departClock'));
  await phone.expectText('您已进入打卡范围');
  await phone.control('background');
  // The change happens in the backend while the app is in the background, so the page still holds
  // the old truck until it reads again.
  orderById(backend.use(taskState).orders, ORDER.internal).carId = '沪DB0001';
  await phone.control('foreground');
  await phone.settle();
  // Counted after the return has settled, so its own readings are left out and the one added below
  // belongs to the punch.
  const readings = backend.sent('/api/App/selectSectionInfo').length;
  await punch(phone, '出发打卡');
  await phone.settle();
  expect(backend.sent('/api/App/selectSectionInfo'), 'the steps are read once').toHaveLength(readings + 1);
  const orderClockVo = expect.objectContaining({ carId: '沪DB0001' });
  await phone.expectSent('/api/clock/updatePunchClock', expect.objectContaining({ orderClockVo }));
});

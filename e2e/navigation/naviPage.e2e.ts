/*
 * Follows the navigation page from the chosen route to its closing, with the records it sends and
 * the pages opened over it. Native happenings are played in through naviEvent and estimate, and
 * the backend's sent requests show what the page made of them. Other pages lie above the
 * navigation, so several tests check that these return to it, and that a late answer or a forced
 * sign-out closes just what it should.
 */
import { centres } from '../../devserver/fleet/sites';
import { choose } from '../support/formSteps';
import { expect, test } from '../support/test';
import {
  COST_REPORT,
  estimate,
  expectNavigationPage,
  expectSpoken,
  expectVoicePaused,
  orderId,
  reportToll,
  startNavigation,
  tapMenuEntry,
  tapTile,
} from './steps';

const ROUTE_APP = '/api/taskRouteApp';
const REPORT = '/api/App/eventReport/insert';
const ORDER_RECORD = '/api/App/selectOrderOne';
const { latitude: lat, longitude: lon, address } = centres.shanghai;

test('the page reports the chosen route, a yaw, the service areas and its closing', async ({ signIn, backend }) => {
  const phone = await signIn('driver');
  await startNavigation(phone, '备选路线');
  await phone.expectText('请按标准路线行驶，注意行车安全', '正在按备选路线行驶', /不提供逐向导航/);
  // The mpid belongs to the alternative route picked above, so the backend learns which of the
  // leg's two routes is driven.
  await phone.expectSent(`${ROUTE_APP}/updateTrackMpid`, expect.objectContaining({ mpid: 'MP-200001-215001-B' }));
  await phone.screenshot('navigation-page');

  // One recalculated route must leave one record, even after another minute has passed.
  await phone.control('naviEvent', 'onCalculateRouteSuccessType', { calcRouteType: 1 });
  await phone.jump(60_000);
  await phone.settle();
  expect(backend.sent(`${ROUTE_APP}/insertNavigationEvent`)).toHaveLength(1);

  const event = { carId: '沪DA1286', orderId, stopSeq: 1, lat, lon };
  await tapTile(phone, '服务区');
  await phone.expectSent(`${ROUTE_APP}/insertSingleNavigationEvent`, {
    ...event,
    eventType: 'NAVIGATION_VIEW_SERVICE_AREA',
  });
  await phone.settle();
  // Moved between the two events, so the closing record must carry a fresh position: the service
  // area is logged at the Shanghai centre, the closing at Suzhou. The other fields come from the
  // shared event object.
  await phone.control('setPosition', centres.suzhou);
  await phone.back();
  await phone.expectSent(`${ROUTE_APP}/insertSingleNavigationEvent`, {
    ...event,
    eventType: 'NAVIGATION_CLOSE',
    lat: centres.suzhou.latitude,
    lon: centres.suzhou.longitude,
  });
  await expect(phone.page.getByTestId('navi-page')).toBeHidden();
  await phone.expectRoute('TaskDetail');
});

test('an event report from the drawer is refused, sent again, and returns to the page', async ({ signIn, backend }) => {
  const phone = await signIn('driver');
  await startNavigation(phone);
  await tapTile(phone, '事件上报');
  await phone.settle();
  await phone.expectRoute('NewEventReport');
  await phone.tap('上传');
  await phone.expectText('请选择事件类型', '照片不能为空');

  await choose(phone, '事件类型', '发车打卡异常');
  await choose(phone, '原因类型', '在途更改线路');
  await phone.fill('需备注实际线路', '改走沪常高速');
  await phone.pick('添加照片');
  await expect(phone.button('查看')).toBeVisible();
  // Both complaints must vanish as soon as their fields are filled, without another press of the
  // upload button.
  await expect(phone.page.getByText(/请选择事件类型|照片不能为空/)).toHaveCount(0);
  await phone.screenshot('navigation-event-report');

  // The refusal must keep the form and its photo, since the second press sends them without any
  // new input.
  const accept = backend.faults.refuse(REPORT, '上报过于频繁');
  await phone.tap('上传');
  await phone.expectToast('上报过于频繁');
  accept();
  await phone.tap('上传');
  await phone.expectToast('上报成功');
  // The content joins the reason and the remark with a full-width colon. A reason without a remark
  // keeps the colon at its end, as in the next test.
  await phone.expectSent(REPORT, {
    orderId,
    reportType: 'ABNORMAL_DEPARTURE_PUNCH',
    reportContent: '在途更改线路：改走沪常高速',
    reportImageList: [expect.any(String)],
    empId: 'driver01',
    reportSource: 'APP',
    lat,
    lon,
    reportAddress: address,
    sourceType: 1,
  });
  await expectNavigationPage(phone);

  await tapMenuEntry(phone, '事件上报');
  await phone.settle();
  await phone.expectRoute('NewEventReport');
  await phone.expectText('上报记录', '发车打卡异常', '请选择事件');
  await phone.back();
  await expectNavigationPage(phone);
});

test('an event without a description is sent, and the order outlives a failed reload', async ({ signIn, backend }) => {
  const phone = await signIn('driver');
  await startNavigation(phone);
  await tapTile(phone, '事件上报');
  await choose(phone, '事件类型', '发车打卡异常');
  await choose(phone, '原因类型', '系统异常');
  await phone.pick('添加照片');
  await expect(phone.button('查看')).toBeVisible();
  // The order can't be loaded again after this report. The toll report that follows must still
  // carry the order's id, which reportToll checks.
  backend.faults.drop(ORDER_RECORD);
  await phone.tap('上传');
  await phone.expectSent(REPORT, expect.objectContaining({ reportContent: '系统异常：' }));
  await expectNavigationPage(phone);

  await reportToll(phone);
});

test('a page over the navigation doubles no record, and a forced sign-out ends both', async ({ signIn, backend }) => {
  const phone = await signIn('driver');
  await startNavigation(phone);
  await tapTile(phone, '在途检查');
  await phone.settle();
  await phone.expectRoute('CarCheck');
  await phone.control('naviEvent', 'onMpidRestoreFail', 3);
  await phone.settle();
  // The navigation goes on beneath the vehicle check, so its fault is still recorded, but only
  // once although two pages are open.
  expect(backend.sent(`${ROUTE_APP}/insertErrorRecord`)).toHaveLength(1);

  // The code -2 means that the sign-in is no longer valid. It comes in answer to a background
  // record, and must close the navigation as well as the page above it.
  backend.faults.refuse(`${ROUTE_APP}/insertErrorRecord`, '登录已失效', -2);
  await phone.control('naviEvent', 'onMpidRestoreFail', 3);
  await expect(phone.page.getByTestId('navi-page')).toBeHidden();
  await phone.expectRoute('SignIn');
});

test('a lasting delay opens the drawer collapsed, is spoken, and the voice returns', async ({ signIn }) => {
  const phone = await signIn('driver');
  const sheet = phone.page.getByTestId('on-way-sheet');
  await startNavigation(phone);
  await estimate(phone, 12 * 3600);
  // A single late estimate opens nothing, even after five minutes and one second. The delay is
  // announced when a further estimate, past that span, still shows it.
  await phone.jump(301_000);
  await expect(sheet).toBeHidden();

  // The sheet closes by itself within 15 seconds, so the clock is stopped while its text, its
  // voice message and its collapsed state are checked.
  await phone.withClockStopped(async () => {
    await estimate(phone, 12 * 3600);
    await phone.wait(1400);
    await expectSpoken(
      phone,
      expect.stringMatching(/^规定到达时间为：2026-06-15 \d\d:\d\d，预计时间延误：\d+小时\d+分。$/),
    );
    await expectVoicePaused(phone, true);
    await expect(sheet).toContainText('预计时间延误：');
    // Collapsed, the sheet shows one button in place of its tiles.
    await expect(sheet.getByRole('button')).toHaveCount(1);
  });
  await phone.screenshot('navigation-delay');

  await phone.wait(15_000);
  await expect(sheet).toBeHidden();
  await expectVoicePaused(phone, false);

  // The same delay must not be announced twice, so the history of spoken texts still holds one
  // entry.
  await estimate(phone, 12 * 3600);
  await phone.wait(2000);
  expect(await phone.history('spoken')).toHaveLength(1);
});

test('a late answer for a page that he has left closes no other page', async ({ signIn, backend }) => {
  const phone = await signIn('driver');
  await startNavigation(phone);
  // The toll report is sent but stays unanswered while the driver goes back and opens the event
  // report. The late success would normally close its own page; here the event report must stay
  // open, even 2.5 seconds later.
  const answer = backend.faults.hang(COST_REPORT);
  await reportToll(phone);
  await phone.back();
  await tapMenuEntry(phone, '事件上报');
  await phone.settle();
  answer();
  await phone.settle();
  await phone.wait(2500);
  await phone.expectRoute('NewEventReport');
});

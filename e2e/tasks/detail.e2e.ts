/*
 * Covers the page of one order and the task tab that shows it: stepping between orders, changing a
 * driver, navigating a leg, departing early and recovering from failed loads. The tests act
 * through the phone, make the backend refuse or forget things where needed, and judge the result
 * by the screen and by the list of requests sent. Several of them compare that whole list, so a
 * request too many fails them as surely as one too few.
 */
import { ORDER, taskState } from '../../devserver/features/tasks/state';
import { centres } from '../../devserver/fleet/sites';
import { expect, test } from '../support/test';

const orderId = ORDER.internal;
const ROUTE_APP = '/api/taskRouteApp';

test('the task tab steps through the ongoing orders, and stops asking once it has one', async ({ signIn, backend }) => {
  const phone = await signIn('driver');
  await phone.tap('任务');
  await phone.expectText(`运输凭单号：${orderId}`, '区间线路：3');
  await expect(phone.page.getByRole('button', { name: '上一趟' })).toBeDisabled();
  await phone.screenshot('tasks-tab');
  await phone.tap('下一趟');
  await phone.expectText(`运输凭单号：${ORDER.singleLeg}`);
  await phone.settle();

  // The count is taken once the page has settled, so the comparison below measures what the return
  // to the tab adds: exactly one reading.
  const readings = backend.sent('/api/App/selectOrderOne').length;
  await phone.tap('我的');
  await phone.tap('任务');
  await phone.settle();
  expect(backend.sent('/api/App/selectOrderOne'), 'a return reads the order once').toHaveLength(readings + 1);

  // Setting the length empties the array in place, so whatever else holds this same array sees no
  // orders either.
  backend.use(taskState).orders.length = 0;
  await phone.tap('我的');
  await phone.tap('任务');
  await phone.expectText('您暂时没有任务');
});

test('a driver asks for another co-driver', async ({ signIn, backend }) => {
  const phone = await signIn('driver');
  await phone.open('TaskDetail', { id: ORDER.singleLeg });
  await phone.tap('副驾司机');
  await phone.tap(phone.page.getByTestId('drawer').getByRole('button', { name: '副驾司机' }));
  await phone.settle();
  await phone.fill('姓名/工号', '孙');
  await phone.screenshot('tasks-driver-search');
  await phone.expectSent('/api/orderModify/selectDriverList', { id: '孙' });
  await phone.tap('孙立新');

  // The first confirmation is refused and the drawer must stay usable, because the second press
  // comes without choosing the driver again.
  const accept = backend.faults.refuse('/api/orderModify/modifyOrderInfo', '该司机已有任务');
  await phone.tap('确认');
  await phone.expectToast('该司机已有任务');
  await phone.screenshot('tasks-drivers');
  accept();
  await phone.tap('确认');
  await phone.answerAlert('已提交变更申请待审核');
  const leg = { orderId: ORDER.singleLeg, orderSectionId: `${ORDER.singleLeg}-1` };
  // Both drivers are sent although just one was changed: the first goes from 1001 to 1001, the
  // co-driver from 1002 to 1007.
  await phone.expectSent('/api/orderModify/modifyOrderInfo', [
    { ...leg, modifyColumn: 'ORDER_FIRST_DIRVER', changeBefore: '1001', changeAfter: '1001' },
    { ...leg, modifyColumn: 'ORDER_SECOND_DIRVER', changeBefore: '1002', changeAfter: 1007 },
  ]);
  await phone.expectText('导航');
});

test('navigating a leg reports the alternative route, yaws and the end', async ({ signIn, backend }) => {
  const phone = await signIn('driver');
  await phone.open('TaskDetail', { id: orderId });
  await phone.tap(phone.page.getByTestId('leg-1').getByRole('button', { name: '导航' }));
  const leg = { orderId, stopSeq: 1, startLocationCode: centres.shanghai.code, endLocationCode: centres.suzhou.code };
  const { latitude, longitude } = centres.shanghai;
  await phone.expectSent(`${ROUTE_APP}/selectExpandMpid`, { ...leg, currentLat: latitude, currentLon: longitude });
  await phone.settle();
  // The state is searched as text, so the start point is found at whatever depth it lies. The
  // match depends on latitude being written before longitude.
  expect(JSON.stringify(await phone.control('naviState'))).toContain(
    `"startPoint":${JSON.stringify({ latitude, longitude })}`,
  );

  // Two routes are reported as selected, yet the complete list of updates below holds one entry,
  // for the route ending in -B. The first selection must therefore send nothing.
  await phone.control('naviEvent', 'onSelectedMpid', 'MP-200001-215001');
  await phone.control('naviEvent', 'onSelectedMpid', 'MP-200001-215001-B');
  await phone.settle();
  expect(backend.sent(`${ROUTE_APP}/updateTrackMpid`)).toEqual([{ ...leg, mpid: 'MP-200001-215001-B' }]);

  // Of the two calculated routes, the one with calcRouteType 1 becomes a yaw and the one with 2
  // leaves no entry. The events are expected together in one list after the clock has moved on by
  // a minute, with the yaw first although the height limit was raised before it.
  await phone.control('naviEvent', 'onUpdatePathSituation', ['限高']);
  await phone.control('naviEvent', 'onCalculateRouteSuccessType', { calcRouteType: 2 });
  await phone.control('naviEvent', 'onCalculateRouteSuccessType', { calcRouteType: 1 });
  await phone.jump(60_000);
  const subject = { carId: '沪DA1286', orderId, stopSeq: 1 };
  const stamp = { eventTime: expect.any(String), lat: latitude, lon: longitude };
  await phone.expectSent(`${ROUTE_APP}/insertNavigationEvent`, {
    ...subject,
    eventList: [
      { ...stamp, eventType: 'NAVIGATION_YAW', extendRange: { calcRouteType: 1 } },
      { ...stamp, eventType: 'NAVIGATION_NO_ENTRY', extendRange: { pathSituationInfo: ['限高'] } },
    ],
  });

  // The closing position has to come from the event itself, 31.4 and 120.4, and not from the start
  // point used in the events above.
  await phone.control('naviEvent', 'onDestroyNavi', { latitude: 31.4, longitude: 120.4 });
  await phone.expectSent(`${ROUTE_APP}/insertSingleNavigationEvent`, {
    ...subject,
    eventType: 'NAVIGATION_CLOSE',
    lat: 31.4,
    lon: 120.4,
  });
});

test('an early departure is pointed out before its steps open', async ({ signIn }) => {
  const phone = await signIn('driver');
  await phone.open('TaskDetail', { id: ORDER.dropTrailer });
  await phone.tap(phone.page.getByTestId('leg-1').getByRole('button', { name: '发车确认' }));
  // The expected margin of one day and two hours is counted from the phone's clock to the planned
  // time, so this text changes if either of them moves.
  await phone.answerAlert(/确认发车？早于计划时间（06-16 13:00）\s+1天2时/, '确认');
  await phone.expectRoute('DepartureConfirmation');
});

test('after a failed load the side tasks do not get the order opened before', async ({ signIn, backend }) => {
  const phone = await signIn('driver');
  // An order is loaded successfully first. Without it there would be nothing old that the side
  // task could wrongly pick up after the failed load.
  await phone.open('TaskDetail', { id: orderId });
  await phone.expectText('区间线路：1');
  await phone.back();
  const accept = backend.faults.refuse('/api/App/selectOrderOne', '查询失败');
  await phone.open('TaskDetail', { id: ORDER.singleLeg });
  await phone.expectToast('查询失败');
  await phone.tap('载重录入');
  await phone.expectToast('未获取到订单信息，请重试');
  await phone.expectRoute('TaskDetail');
  await phone.screenshot('tasks-order-missing');

  accept();
  await phone.tap('重新加载');
  await phone.tap('载重录入');
  await phone.settle();
  // Comparing the whole list also proves that the press made before the reload asked for no load
  // data at all, neither for this order nor for the one opened earlier.
  expect(backend.sent('/api/App/selectOrderLineLoadInfo')).toEqual([{ id: ORDER.singleLeg }]);
});

test('after a failed refresh the side tasks keep the order that is open', async ({ signIn, backend }) => {
  const phone = await signIn('driver');
  await phone.open('TaskDetail', { id: orderId });
  await phone.tap('集中加油');
  await phone.expectRoute('QrCode');
  // The refusal is never lifted here: coming back from the QR code triggers a reading that fails,
  // and the load entry must still ask for the order already on the page.
  backend.faults.refuse('/api/App/selectOrderOne', '查询失败');
  await phone.back();
  await phone.expectToast('查询失败');
  await phone.tap('载重录入');
  await phone.expectSent('/api/App/selectOrderLineLoadInfo', { id: orderId });
});

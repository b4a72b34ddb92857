/*
 * Puts the departure and arrival screens of a leg through their special cases: the true mileage of
 * an empty run, the make-up application, a failed read of the order, a view-only departure and
 * route navigation. legAt first moves the stored order to a step and returns the parameters with
 * which the screen is opened, so it has to run before the screen reads anything. The tests then
 * steer the app from two sides, by taps on the phone and by changes to the backend's state and
 * faults. What the app sent is checked in the backend's requests or through the phone.
 */
import { makeUpAudit, makeUpState } from '../../devserver/features/clockin/legPunches';
import { trueMileageAudit } from '../../devserver/features/tasks/enums';
import { ORDER, orderById, taskState } from '../../devserver/features/tasks/state';
import { centres } from '../../devserver/fleet/sites';
import { passCarCheck } from '../inspections/passCarCheck';
import { expect, test } from '../support/test';
import { legAt } from './legAt';
import { drawerOf, punch } from './punch';
import { requestMakeUp } from './steps';

const NOT_PASSED = '真实里程未审核通过，无法打卡！';

test('an empty run without a true mileage opens its form', async ({ signIn, backend }) => {
  const phone = await signIn('driver');
  await phone.control('navigate', 'DepartureConfirmation', legAt(backend, ORDER.emptyRun, 'drivers'));
  await phone.expectRoute('VentingMileage');
});

test('an empty run clocks in only once the polled audit has passed', async ({ signIn, backend }) => {
  const order = orderById(backend.use(taskState).orders, ORDER.emptyRun);
  // The record is put on the stored order before the screen opens. The same object is altered
  // further down, which is how the backend's answer changes between two polls.
  order.trueMileage = { emptyTrueMileage: 5, auditStatusEnum: trueMileageAudit.ORDER_WAIT };
  const phone = await signIn('driver');
  await phone.open('DepartureConfirmation', legAt(backend, ORDER.emptyRun, 'departClock'));
  await phone.answerAlert(NOT_PASSED);
  await phone.expectRoute('VentingMileage');
  // Going back from the form returns to the departure screen, where a press of the clock-in button
  // has to meet the same refusal as the opening did.
  await phone.back();
  await phone.tap('考勤打卡');
  await phone.answerAlert(NOT_PASSED);

  // The poll made during these 5 s fails. The waiting status must stay on screen and the driver
  // must not be sent to the form again, since a lost answer says nothing about the audit.
  const answerAgain = backend.faults.drop('/api/App/selectEmptyTrueMileage');
  await phone.wait(5000);
  await phone.settle();
  await phone.expectText(trueMileageAudit.ORDER_WAIT.value);
  await phone.expectRoute('DepartureConfirmation');
  answerAgain();

  // Nothing is tapped between the pass and the punch, so the next poll alone has to bring up the
  // clock-in drawer.
  order.trueMileage.auditStatusEnum = trueMileageAudit.ORDER_PASS;
  await phone.wait(5000);
  await punch(phone, '出发打卡');
  await phone.expectText('已确认放空真实里程');
  await phone.screenshot('emptyRun');
});

test('a make-up application is pending, refused and offered again', async ({ signIn, backend }) => {
  const { shanghai, suzhou } = centres;
  // Kept for both openings of the screen. A second call of legAt is not needed, as the order stays
  // at the arrival of leg 1.
  const params = legAt(backend, ORDER.internal, 'arriveClock');
  const phone = await signIn('driver');
  await phone.open('ArrivalConfirmation', params);
  await phone.tap('收起');
  await phone.tap('补卡申请');
  await phone.expectText('79.07千米');
  // The first confirmation is made with an empty form and has to name all three gaps at once.
  await phone.tap('确认');
  await phone.expectText('请选择实际到达时间', '请上传打卡异常图片', '请输入打卡异常说明');
  await phone.screenshot('makeUp');

  await requestMakeUp(phone);
  await phone.tap('确认');
  await phone.expectToast('补卡申请已提交！');
  // Leg 1 ends at stop 2, hence stopSeq 2. Two places are sent: longitude, latitude and
  // punchInPlace tell where the driver stands, still in Shanghai, while lat, lon and the location
  // fields belong to the stop he claims to have reached. The 79.07 is the distance shown on the
  // form, without its unit.
  await phone.expectSent('/api/clock/applyUpdatePunch', {
    orderId: ORDER.internal,
    appCardStatus: 'TWO_APP_CARD_STATUS',
    stopSeq: 2,
    longitude: '121.2526',
    latitude: '31.2213',
    punchInTime: expect.stringMatching(/^2026-06-15 09:\d\d:\d\d$/),
    appCardImg: [expect.any(String)],
    appCardApplyRemark: '手机没电',
    punchInPlace: shanghai.address,
    appCardDistance: '79.07',
    arriveName: suzhou.name,
    leaveName: shanghai.name,
    locationCode: suzhou.code,
    locationName: suzhou.name,
    lat: suzhou.latitude,
    lon: suzhou.longitude,
  });
  await phone.expectText('补卡待审核');
  await expect(phone.button('补卡申请')).toBeHidden();

  await phone.back();
  await phone.settle();
  // The refusal is written straight into the backend's state once the page has been left, so the
  // reopened screen reads it afresh.
  for (const application of backend.use(makeUpState)) {
    application.appCardAuditStatus = makeUpAudit.DIS_AUDIT_STATUS_NOPASS;
    application.appCardAuditRemark = '照片不清晰';
  }
  await phone.open('ArrivalConfirmation', params);
  await phone.expectText('补卡审核不通过', '照片不清晰');
  await phone.screenshot('makeUpRefused');
  await expect(drawerOf(phone)).toBeHidden();

  // Without the site the application cannot be confirmed. The refusal must show its reason, take
  // the loading mask away and leave the button disabled.
  backend.faults.refuse('/api/location/selectById', '站点不存在');
  await phone.tap('补卡申请');
  await phone.expectToast('站点不存在');
  await expect(phone.page.getByTestId('loading-mask')).toBeHidden();
  await expect(drawerOf(phone).getByRole('button', { name: '确认' })).toBeDisabled();
});

for (const step of ['dispatchCheck', 'departClock'] as const) {
  test(`the step ${step} gets its order although the last read of it failed`, async ({ signIn, backend }) => {
    const phone = await signIn('driver');
    // Reads begun by the sign-in finish first, so that the fault below hits the read made by the
    // departure screen.
    await phone.settle();
    const mend = backend.faults.drop('/api/App/selectOrderOne');
    await phone.open('DepartureConfirmation', legAt(backend, ORDER.singleLeg, step));
    await phone.settle();
    // The fault ends only after the screen has settled without its order. The press that follows
    // therefore has to fetch the order itself.
    mend();
    if (step === 'dispatchCheck') {
      await phone.tap('去完成');
      await passCarCheck(phone);
      expect(backend.sent('/api/carCheck/insertOne')[0]).toMatchObject({
        carId: '沪DA1286',
        businessType: 'IN_BUSINESS',
      });
    } else await phone.tap('考勤打卡');
    await punch(phone, '出发打卡');
  });
}

test('a departure that is only viewed opens nothing', async ({ signIn, backend }) => {
  const phone = await signIn('driver');
  // The spread keeps the parameters of leg 2 and adds the view flag. As 2 is not 1, legAt also
  // marks the departure as one from an intermediate site.
  await phone.open('DepartureConfirmation', { ...legAt(backend, ORDER.internal, 'departClock', 2), isView: true });
  await phone.expectText('已确认');
  await phone.settle();
  await expect(phone.page.getByRole('button', { name: '考勤打卡' })).toBeDisabled();
  // A check for something hidden passes at once, so the screen is settled beforehand to give a
  // late drawer or prompt time to appear. The three locators are joined to rule out each of them
  // in one check.
  await expect(drawerOf(phone).or(phone.text('确认车头/车挂信息')).or(phone.text('确认车辆安全'))).toBeHidden();
});

test('a leg that has been left can be navigated, and its route complained of', async ({ signIn, backend }) => {
  const phone = await signIn('driver');
  // The step is arriveClock although the departure screen is opened: the order then stands past
  // its departure, which is when navigation is offered here.
  await phone.open('DepartureConfirmation', legAt(backend, ORDER.singleLeg, 'arriveClock'));
  await phone.tap('标准路线导航');
  await phone.expectSent(
    '/api/taskRouteApp/selectExpandMpid',
    expect.objectContaining({ orderId: ORDER.singleLeg, stopSeq: 1, endLocationCode: centres.hangzhou.code }),
  );
  await phone.tap('退出导航');
  await phone.tap('导航异常反馈');
  await phone.expectSent('/api/taskRouteApp/selectTrackDesc', { orderId: ORDER.singleLeg });
});

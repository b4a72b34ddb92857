/*
 * Runs the home screen in a browser against the dev server's features and checks what the driver
 * sees together with what the back end received. Tests prepare answers, faults or server state
 * first and sign in afterwards, so that the first reading already meets them. `backend.use` hands
 * out live state, which a test may change before or after the sign-in and read again at the end.
 * Later readings are brought about by a return to the app, a change of tab or a restart.
 */
import { payNoticeState } from '../../devserver/features/records/wages';
import { inductionState } from '../../devserver/features/workbench/state';
import { accounts, DEMO_SMS_CODE } from '../../devserver/fleet/people';
import { drawSignature } from '../support/drawSignature';
import type { Phone } from '../support/Phone';
import { expect, test } from '../support/test';

const VIOLATIONS = '/api/carViolationMobile/selectViolationCount';
const TASK_COUNT = '/api/App/selectOrderArriveClockDropByDriverQuantity';
const PLAN = '/api/courseZone/trainingPlan/selectTrainingPlan';

/**
 * The exact name matches even while a badge shows, so a tile's accessible name leaves out the
 * count that `toContainText` finds in its text.
 */
const tile = ({ page }: Phone, name: string) => page.getByRole('button', { name, exact: true });

test('a driver gets his tiles and badges, refreshed only while the workbench is in view', async ({
  signIn,
  backend,
}) => {
  backend.faults.answer(VIOLATIONS, 128);
  backend.faults.answer(TASK_COUNT, 3);
  const phone = await signIn('driver');
  await expect(tile(phone, '违章查询')).toContainText('128');
  await expect(tile(phone, '任务')).toContainText('3');
  // The inspection tile hangs on a permission that this driver does not have at sign-in.
  await expect(phone.button('巡检')).toBeHidden();
  await phone.expectSent(VIOLATIONS, { empId: 'driver01' });
  await phone.expectText('培训签到', '去评价');
  await phone.screenshot('workbench/driver');

  const returnToApp = async () => {
    await phone.control('background');
    await phone.control('foreground');
    await phone.settle();
  };
  // The new answers reach the screen through the return to the foreground, since nothing else is
  // tapped in between.
  backend.faults.answer(VIOLATIONS, 5);
  backend.faults.answer(TASK_COUNT, '0');
  await returnToApp();
  await expect(tile(phone, '违章查询')).toContainText('5');
  // A count of zero, here sent as a string, shows no badge. `toHaveText` compares the whole text,
  // so a tile reading 任务0 would fail, which `toContainText` would let through.
  await expect(tile(phone, '任务')).toHaveText('任务');
  // One lost answer must not blank its badge: the repair tile is expected to show 1 although this
  // reading never arrives.
  backend.faults.drop('/api/deviceRepairApp/selectCount');
  await returnToApp();
  await expect(tile(phone, '设备报修')).toContainText('1');

  // Both counts are taken before leaving the tab. On the return the training plan is asked for
  // once more, which proves that the app noticed the return; the unchanged violation count then
  // means that the badges really were left alone.
  const [counts, plans] = [backend.sent(VIOLATIONS).length, backend.sent(PLAN).length];
  await phone.tap('我的');
  await returnToApp();
  expect(backend.sent(VIOLATIONS)).toHaveLength(counts);
  expect(backend.sent(PLAN)).toHaveLength(plans + 1);

  await phone.tap('任务');
  await phone.screenshot('workbench/taskTab');
  await phone.expectText(/沪DA1286/);
});

test('a service user gets the menu without tabs, and signs out in his user centre', async ({ signIn, backend }) => {
  backend.faults.answer('/api/carRepair/service/receiveStayMaintain', 7);
  const phone = await signIn('service');
  await expect(tile(phone, '批量维修')).toContainText('7');
  // The waiting repairs are asked for by the site of the account, not by the employee number that
  // the driver's count uses.
  await phone.expectSent('/api/carRepair/service/receiveStayMaintain', {
    serviceId: backend.use(accounts).service.siteId,
  });
  await expect(phone.button('我的')).toBeHidden();
  await phone.screenshot('workbench/service');
  // The service menu has no notice banner to fill, so the notice must not even be requested.
  expect(backend.sent('/api/proclamation/selectQueryModule')).toEqual([]);

  await phone.tap('用户中心');
  await phone.expectText('工号：service01', '姓名：王守义', '版本: V1.0.0');
  await phone.tap('退出登录');
  await phone.expectRoute('SignIn');
  // Reaching the sign-in screen is not enough; a token left in storage would outlive the sign-out.
  expect(await phone.stored('token')).toBeNull();
});

test('only a plain no hides or blocks the move-trailer tile', async ({ signIn, backend }) => {
  // A lost answer to the first check leaves the tile in place. The second check, made on the tap,
  // answers a plain false, which brings the toast and keeps the driver on the home screen.
  backend.faults.drop('/api/bindTrailer/checkMoveTrailerDriver');
  backend.faults.answer('/api/bindTrailer/checkMoveTrailerDriverWithLocation', false);
  const phone = await signIn('driver');
  await phone.tap('挪挂任务');
  await phone.expectToast('分拨不存在');
  await phone.expectRoute('Home');

  backend.faults.answer('/api/bindTrailer/checkMoveTrailerDriver', false);
  // The first check is made afresh after a restart. The wait for visible text and quiet requests
  // matters, because a tile also counts as hidden on a page that has not been drawn yet.
  await phone.restart();
  await phone.expectText('出勤打卡');
  await phone.settle();
  await expect(phone.button('挪挂任务')).toBeHidden();
});

test('an unsigned job-risk notice shows on the next return, is read for 15 seconds and signed', async ({
  signIn,
  backend,
}) => {
  const { unsigned } = backend.use(inductionState);
  unsigned.add('driver01');
  const phone = await signIn('driver');
  await phone.tap('我的');
  // Twenty seconds on another tab is longer than the whole reading time. The button must still
  // count from 10 to 15 seconds afterwards, so time spent away from the notice does not count as
  // reading.
  await phone.wait(20_000);
  await phone.tap('工作台');
  await expect(phone.button(/^1\ds签名确认$/)).toBeVisible();
  // Without `exact` the name matches as a part, so this finds the button while it still reads,
  // say, 14s签名确认.
  await expect(phone.page.getByRole('button', { name: '签名确认' })).toBeDisabled();
  await expect(phone.page.locator('canvas').first()).toBeVisible();
  // Going back must not dismiss the notice: the steps below go on to sign the same one.
  await phone.back();
  await phone.screenshot('workbench/riskNotice');

  await phone.wait(15_000);
  await phone.tap('签名确认');
  await phone.expectRoute('WriteName');
  await drawSignature(phone);
  await phone.tap('确定');
  await phone.expectRoute('Home');
  await phone.settle();
  // The server takes the driver out of this set when the signature arrives, so an empty set shows
  // that it was stored and not just hidden on the phone.
  expect(unsigned.size).toBe(0);
  await expect(phone.text('岗位风险告知书')).toBeHidden();
});

test('the unsigned notice stays while a lost answer has the home screen read again', async ({ signIn, backend }) => {
  backend.use(inductionState).unsigned.add('driver01');
  const phone = await signIn('driver');
  await phone.open('EmergencyContactEdit', { emergencyContact: '王军', emergencyPhone: '13900001234' });
  // The save is sent but its answer is lost, so the app cannot know whether the data changed.
  backend.faults.drop('/api/driverPersonInfo/updateById');
  await phone.tap('保存');
  await phone.tap('确认');
  await phone.settle();
  await phone.back();
  await phone.settle();
  // One reading belongs to the sign-in and the second follows the lost save. The notice must be
  // there after both.
  expect(backend.sent('/api/inductionTraining/selectExamAndSignResult')).toHaveLength(2);
  await phone.expectText('岗位风险告知书');
});

test('declining the failed exam brings the unsigned notice at once', async ({ signIn, backend }) => {
  const induction = backend.use(inductionState);
  induction.failedExam.add('driver01');
  induction.unsigned.add('driver01');
  const phone = await signIn('driver');
  // The notice is expected straight after the refusal, without the change of tab that the signing
  // test needs.
  await phone.answerAlert('入职考试未通过，是否现在考试', '取消');
  await phone.expectText('岗位风险告知书');
});

test('a failed exam is offered right after the log-in', async ({ startApp, backend }) => {
  backend.use(inductionState).failedExam.add('driver01');
  // Starts signed out and fills in the real form, since `signIn` would skip the log-in that has to
  // lead to the exam.
  const phone = await startApp();
  await phone.fill('请输入手机号', '13800001001');
  await phone.tap('获取验证码');
  await phone.answerAlert('短信验证码发送成功！');
  await phone.fill('请输入验证码', DEMO_SMS_CODE);
  // The button is named after its present state, not agreed; tapping it gives the consent before
  // the log-in.
  await phone.tap('未同意隐私政策');
  await phone.tap('登录');
  await phone.answerAlert('入职考试未通过，是否现在考试');
  await phone.expectRoute('DriverExam');
});

test('new pay is announced once', async ({ signIn, backend }) => {
  // The month and the amount return in the alert as 5月份 and 9860.5元, with no digits added to the
  // amount.
  backend.use(payNoticeState).notice = { id: 1, month: 5, actSalary: 9860.5, importTime: '2026-06-12 09:00:00' };
  const phone = await signIn('driver');
  await phone.answerAlert('5月份工资已发放9860.5元，可进入《我的工资》查看明细', '查看');
  await phone.expectRoute('WageDetail');
  // The phone's clock starts at a set minute and runs on, so the seconds alone may differ.
  const viewing = { id: 1, viewTime: expect.stringMatching(/^2026-06-15 10:00:\d\d$/) };
  await phone.expectSent('/api/driverSalary/updatealaryViewTime', viewing);
  await phone.expectSent('/api/driverSchemeSalary/updateSalaryViewTime', viewing);
  expect(await phone.stored('viewSalaryTime')).toBe('2026-06-15');

  // The server state is not reset here. Waiting for the requests to settle keeps the hidden alert
  // from passing before the app has had time to ask.
  await phone.restart();
  await phone.expectText('待办');
  await phone.settle();
  await expect(phone.alert).toBeHidden();
});

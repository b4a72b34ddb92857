/*
 * Lets a refuelling, a violation page or a wage screen open while the driver is busy with
 * something else, and checks that what lies beneath is neither lost nor reset. `message` builds
 * the push for a refuelling, and `receive` sends it and waits until its page is in view. The tests
 * then go back step by step and compare the form, picker or exam with what was there before. The
 * later ones look at the order of screens when two things open together, and at what remains once
 * the server has ended the sign-in.
 */
import { REPORT } from '../../devserver/features/costs/reportState';
import { payNoticeState } from '../../devserver/features/records/wages';
import { ORDER } from '../../devserver/features/tasks/state';
import { sign } from '../capture/steps';
import { drawSignature } from '../support/drawSignature';
import type { Phone } from '../support/Phone';
import { expect, test } from '../support/test';

const CONFIRM = '/api/App/updateDriverConfirm';

/**
 * Month 5 is what the alert names as "5月份工资".
 */
const PAY = { id: 1, month: 5, actSalary: 9860.5, importTime: '2026-06-12 09:00:00' };

const message = (id: number) => ({ content: '请确认', extras: { msgType: '0', id: String(id) } });

/**
 * The message is not tapped here: its arrival alone opens the page, within the second that passes.
 */
async function receive(phone: Phone, id: number = REPORT.waiting) {
  await phone.control('push', message(id));
  await phone.wait(1000);
  await phone.expectRoute('DriverConfitmDetail');
}

test('a refuelling that opens by itself leaves a modal form, an open picker and an exam as they were', async ({
  signIn,
  backend,
}) => {
  // The journey is long, so Playwright gives it three times the usual time limit.
  test.slow();
  const phone = await signIn('driver');
  // Lies under the form as a marker: once the form has closed, going back must lead here.
  await phone.open('EditPassWord');
  await phone.open('VentingMileage', { orderId: ORDER.emptyRun, orderSectionId: `${ORDER.emptyRun}-1` });
  await phone.tap('添加照片');
  await phone.pick('拍照');
  await phone.settle();
  await phone.fill('请输入', '4.5');
  // After a sleep the timers of the arrival and of the tap on it fire at once.
  await phone.control('push', message(REPORT.waiting));
  await phone.control('push', { ...message(REPORT.waiting), opened: true });
  await phone.jump(1000);
  await phone.expectRoute('DriverConfitmDetail');
  await phone.settle();
  await phone.back();
  // A single step back reaches the form, so the two timers opened one page between them.
  await phone.expectRoute('VentingMileage');
  await expect(phone.field('请输入')).toHaveValue('4.5');
  await expect(phone.page.getByLabel('添加照片')).toHaveCount(1);

  // A form that is sent meanwhile still closes, and the screen under it leaves the back key to the page in view.
  await phone.tap('添加照片');
  await phone.pick('拍照');
  await phone.settle();
  // Holding the answer back keeps the form in the act of sending while the refuelling opens over
  // it.
  const answer = backend.faults.hang('/api/App/addEmptyTrueMileage');
  await phone.tap('提交');
  await receive(phone);
  answer();
  await phone.expectToast('确认成功');
  await phone.settle();
  // The form has closed by now, yet the refuelling above it must stay in view.
  await phone.expectRoute('DriverConfitmDetail');
  await phone.back();
  // The step back skips `VentingMileage`, which was closed underneath.
  await phone.expectRoute('EditPassWord');
  await phone.back();
  await phone.expectRoute('Home');

  await phone.open('NewEventReport');
  const picker = phone.page.getByTestId('picker-sheet');
  await phone.page.getByRole('textbox').last().fill('前方事故');
  await phone.tap('请选择事件');
  await expect(picker).toBeVisible();
  await receive(phone);
  await phone.screenshot('shell/unaskedOverPicker');
  await phone.tap('去确认');
  await phone.tap('确认');
  await sign(phone);
  // The plate is null because it was not changed; the next test changes it and expects the new
  // one.
  await phone.expectSent(CONFIRM, { id: REPORT.waiting, confirmerAnnex: expect.any(String), driverAlterCarId: null });
  await phone.expectRoute('NewEventReport');
  await expect(picker).toBeVisible();
  await phone.screenshot('shell/afterUnasked');
  // The first press closes the picker and leaves the form open, so the back key belongs to the
  // form's screen again.
  await phone.back();
  await expect(picker).toBeHidden();
  await expect(phone.page.getByRole('textbox').last()).toHaveValue('前方事故');

  await phone.open('DriverExam', { trainId: 1, examResultId: 1 });
  const choice = phone.page.getByTestId('question-1').getByRole('radio').first();
  await choice.click();
  await receive(phone);
  await phone.settle();
  await phone.back();
  await phone.settle();
  await expect(choice).toBeChecked();
  // His own steps begin a new attempt.
  await phone.open('EditPassWord');
  await phone.back();
  await phone.expectRoute('DriverExam');
  await expect(choice).not.toBeChecked();
});

test('the message of an open refuelling changes nothing in it, and another opens above it', async ({ signIn }) => {
  const phone = await signIn('driver');
  await phone.open('DriverConfitmDetail', { id: REPORT.waiting });
  await phone.tap('去确认');
  // The button's name contains the chosen plate, so after the choice it reads "修改车牌 沪DC3915" and
  // shows below whether the choice has survived.
  await phone.tap('修改车牌 沪DA1286');
  await phone.tap('沪DC3915');
  for (const opened of [false, true]) {
    await phone.control('push', { ...message(REPORT.waiting), opened });
    await phone.wait(1000);
    await phone.settle();
  }
  await expect(phone.button('修改车牌 沪DC3915')).toBeVisible();
  await phone.tap('确认');
  await phone.expectRoute('WriteName');
  await drawSignature(phone);
  // Now the signature screen is on top, and the message of the same report must not open its page
  // again.
  await phone.control('push', { ...message(REPORT.waiting), opened: true });
  await phone.wait(1000);
  await phone.expectRoute('WriteName');

  // A different id does open a page, above the half-finished signature.
  await receive(phone, REPORT.blurred);
  await phone.settle();
  await phone.back();
  await phone.expectRoute('WriteName');
  await phone.tap('确定');
  // The body carries the first report's id and the changed plate, so the report opened in between
  // has left no trace in it.
  await phone.expectSent(CONFIRM, {
    id: REPORT.waiting,
    confirmerAnnex: expect.any(String),
    driverAlterCarId: '沪DC3915',
  });
  await phone.expectRoute('Home');
});

test('a violation notice that is tapped over a form leaves the form as it was', async ({ signIn }) => {
  const phone = await signIn('driver');
  async function tapNotice() {
    // The message has no `msgType`, yet it must lead to the violation page.
    await phone.control('push', { title: '违章提示', extras: {}, opened: true });
    await phone.wait(1000);
    await phone.expectRoute('ViolationQuery');
    await phone.settle();
  }
  await phone.open('NewEventReport');
  const event = phone.page.getByRole('textbox').last();
  await event.fill('前方事故');
  await tapNotice();
  await phone.back();
  await phone.expectRoute('NewEventReport');
  await expect(event).toHaveValue('前方事故');

  // Opens over the first form, so the same check is made on a second kind of screen.
  await phone.open('VentingMileage', { orderId: ORDER.emptyRun, orderSectionId: `${ORDER.emptyRun}-1` });
  await phone.fill('请输入', '4.5');
  await tapNotice();
  await phone.back();
  await phone.expectRoute('VentingMileage');
  await expect(phone.field('请输入')).toHaveValue('4.5');
});

test('a tap that meets a refuelling leads to the task list beneath it, where a navigation starts in view', async ({
  signIn,
}) => {
  const phone = await signIn('driver');
  // After a sleep both timers fire at once.
  await phone.control('push', message(REPORT.waiting));
  await phone.control('push', { title: '新任务', extras: { msgType: '1' }, opened: true });
  // Both timers fire within this one step. The refuelling must end on top whichever message came
  // last, with the task list beneath it.
  await phone.jump(1000);
  await phone.expectRoute('DriverConfitmDetail');
  await phone.settle();
  await phone.back();
  await phone.expectRoute('NewMineTask');
  await phone.tap(phone.page.getByText('去完成').nth(1));
  await phone.tap(phone.page.getByTestId('leg-1').getByRole('button', { name: '导航' }).last());
  await phone.tap('标准路线');
  await phone.tap('退出导航');
  // Leaving the navigation shows the task again, so it had started above the list and not on some
  // hidden page.
  await phone.expectRoute('TaskDetail');
});

test('a tap on an alert opens its screen above a refuelling, and not inside it', async ({ signIn, backend }) => {
  // Set before the sign-in, so that the alert is already up when the refuelling arrives.
  backend.use(payNoticeState).notice = PAY;
  const phone = await signIn('driver');
  await expect(phone.alert).toBeVisible();
  await receive(phone);
  await phone.answerAlert('5月份工资', '查看');
  await phone.expectRoute('WageDetail');
  await phone.settle();
  // The count tells the two cases apart: inside the refuelling, the wage screen would have no page
  // of its own.
  expect((await phone.control('naviState')).pages).toHaveLength(2);
  // Listed from the top down, as each step back uncovers them.
  for (const route of ['DriverConfitmDetail', 'Home'] as const) {
    await phone.back();
    await phone.expectRoute(route);
  }
});

test('when the server ends the sign-in, nothing of the former user stays on the screen', async ({
  signIn,
  backend,
}) => {
  backend.use(payNoticeState).notice = PAY;
  const phone = await signIn('driver');
  const notice = { title: '安全提醒', content: '前方团雾', extras: { msgType: '5' } };
  await phone.control('push', notice);
  await phone.expectText('前方团雾');
  await expect(phone.alert).toBeVisible();
  // The refuelling asks for this detail when it opens, and the refusal with code -2 ends the
  // sign-in at a moment when notice, alert and page are all present.
  backend.faults.refuse('/api/App/selectCarCostApplyAppDriverConfirmDetail', '登录已失效', -2);
  await phone.control('push', message(REPORT.waiting));
  await phone.wait(1000);
  await phone.expectRoute('SignIn');
  // It is still sent to this phone, since only his own signing out unbinds that.
  await phone.control('push', notice);
  // Gives the second notice time to appear, as the checks for absence would otherwise pass too
  // early.
  await phone.settle();
  await expect(phone.alert).toBeHidden();
  await expect(phone.text('前方团雾')).toBeHidden();
  await expect(phone.text('集中加油确认')).toBeHidden();
});

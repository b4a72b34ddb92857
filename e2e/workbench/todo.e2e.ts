/*
 * Follows certificate reports from the to-do list through the drawer to the server and back. The
 * tests hold answers back with `hang` and release them by calling the function it returns, which
 * fixes the order of events that would otherwise be a race. Each checks the drawer or the list as
 * well as the report that was sent.
 */
import { todoState } from '../../devserver/features/workbench/todoState';
import { expect, test } from '../support/test';

const REPORT = '/api/appTodolist/insertCertificateReport';

test('a rejected licence opens prefilled; a refused report keeps the drawer, an accepted one closes it', async ({
  signIn,
  backend,
}) => {
  // Read before the app starts, to compare the report with the attachments that the rejected item
  // held at first.
  const annexInfo = backend.use(todoState).todos[0]?.report?.annexInfo;
  const phone = await signIn('driver');
  await phone.tap('待办');
  await phone.expectText('驳回原因： 副本照片模糊，请重新拍摄', '距离截止日期还剩12天', '6月车辆盘点');
  await phone.tap('去更新证件');
  await phone.expectText('2032-06-15');
  await phone.screenshot('workbench/licence');

  // The refusal lasts until `mend` is called. The second tap needs no reopening, which shows that
  // the drawer and its contents survived.
  const mend = backend.faults.refuse(REPORT, '证件信息有误');
  await phone.tap('确认上传');
  await phone.expectToast('证件信息有误');
  mend();
  await phone.tap('确认上传');
  await phone.expectToast('已提交审核');
  // Nothing was edited, so the prefilled date and attachments must go out unchanged.
  await phone.expectSent(REPORT, {
    driverEmpId: 'driver01',
    todolistId: 1,
    reportType: 'EXPIRE_DRIVER_LICENSE',
    expireDate: '2032-06-15',
    annexInfo,
  });
  await expect(phone.button('确认上传')).toBeHidden();
  await expect(phone.page.getByTestId('todo-card').filter({ hasText: '驾驶证到期' })).toContainText('已处理');
});

test('a job certificate starts empty, even when the answer for a rejected item comes late', async ({
  signIn,
  backend,
}) => {
  // Holds back the details of the rejected item until `answer` is called.
  const answer = backend.faults.hang('/api/appTodolist/selectById');
  const phone = await signIn('driver');
  await phone.open('Task');
  await phone.tap('去更新证件');
  await phone.tap('收起');
  await phone.tap('去上传证件');
  // The late answer belongs to the drawer that was closed. If it were applied to the one now open,
  // the two messages about empty fields would not appear.
  answer();
  await phone.settle();
  await phone.tap('确认上传');
  await phone.expectText('照片不能为空', '时间不能为空');

  // Confirming the picker untouched takes the phone's current day, which is the date expected in
  // the report.
  await phone.tap('从业证到期时间');
  await phone.tap('确认');
  await phone.tap('添加照片');
  await phone.pick('拍照');
  await expect(phone.button('查看')).toBeVisible();
  await phone.tap('确认上传');
  await phone.expectSent(REPORT, {
    driverEmpId: 'driver01',
    todolistId: 2,
    reportType: 'ADD_JOB_CERTIFICATE',
    expireDate: '2026-06-15',
    annexInfo: { certificateAnnex: expect.stringMatching(/^\d+$/) },
  });
});

test('a certificate opened again while it is being sent closes once it has arrived', async ({ signIn, backend }) => {
  const phone = await signIn('driver');
  await phone.open('Task');
  await phone.tap('去更新证件');
  await phone.expectText('2032-06-15');
  // Set after the prefilled date is visible, so that just the report is held back.
  const answer = backend.faults.hang(REPORT);
  await phone.tap('确认上传');
  // Closes the drawer while the report is under way. The answer then has to close the reopened
  // drawer too, or the driver could send the same certificate twice.
  await phone.back();
  await phone.tap('去更新证件');
  answer();
  await phone.expectToast('已提交审核');
  await expect(phone.button('确认上传')).toBeHidden();
  expect(backend.sent(REPORT)).toHaveLength(1);
});

test('the list is read again before the drawer closes, and stays where it was', async ({ signIn, backend }) => {
  const LIST = '/api/appTodolist/selectList';
  const phone = await signIn('driver');
  await phone.open('Task');
  const cards = phone.page.getByTestId('todo-card');
  await cards.last().scrollIntoViewIfNeeded();
  // The distance of the last card from the top of the window changes if the list scrolls or is
  // built anew from the top.
  const place = () => cards.last().evaluate((card) => card.getBoundingClientRect().top);
  await phone.tap('去更新证件');
  await phone.expectText('2032-06-15');
  const before = await place();
  // The first reading is done, so this holds the one that follows the report. It opens a gap in
  // which the toast is out but the drawer must still be visible.
  const answer = backend.faults.hang(LIST);
  await phone.tap('确认上传');
  await phone.expectToast('已提交审核');
  await expect(phone.button('确认上传')).toBeVisible();
  answer();
  await expect(phone.button('确认上传')).toBeHidden();
  expect(await place()).toBe(before);
  // One reading on opening and one after the report.
  expect(backend.sent(LIST)).toHaveLength(2);
});

test('an inventory reminder goes through the list to its own task', async ({ signIn }) => {
  const phone = await signIn('driver');
  await phone.open('Task');
  await phone.tap('去盘点车辆');
  await phone.expectRoute('CheckCarTrailerInventory');
  // Going back lands on the inventory list, although the tap led straight to the task: the list
  // was put beneath it.
  await phone.back();
  await phone.expectRoute('CarTrailerInventory');
});

test('a rejected report that comes late fills in only what is still empty', async ({ signIn, backend }) => {
  const rejected = backend.use(todoState).todos[0]?.report?.annexInfo;
  const answer = backend.faults.hang('/api/appTodolist/selectById');
  const phone = await signIn('driver');
  await phone.open('Task');
  // Sets the expiry date by hand while the rejected report is still on its way.
  for (const name of ['去更新证件', '驾驶证到期时间', '确认']) await phone.tap(name);
  // The last button belongs to the driving card photo, so the other photo stays empty for the late
  // answer to fill.
  await phone.tap(phone.page.getByRole('button', { name: '添加照片' }).last());
  await phone.pick('拍照');
  await expect(phone.button('查看')).toBeVisible();
  answer();
  await phone.tap('确认上传');
  // The chosen date wins over the 2032 date of the rejected report, and the new photo over the old
  // one. The remaining attachments come from the rejected report.
  await phone.expectSent(
    REPORT,
    expect.objectContaining({
      expireDate: '2026-06-15',
      annexInfo: { ...rejected, driveCardAnnex: expect.not.stringMatching(`^${rejected?.driveCardAnnex}$`) },
    }),
  );
});

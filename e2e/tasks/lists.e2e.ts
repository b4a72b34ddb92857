/*
 * Covers the lists of tasks and what can be done from them: paging, departing, reading the notice,
 * adding a receipt and making a late check. The tests shape the backend's orders and notices
 * first, because the lists are built from them, and then follow the button of an entry to the page
 * it opens. Where the state is changed halfway, the phone has to leave the list and come back to
 * see it.
 */
import { ORDER, taskState } from '../../devserver/features/tasks/state';
import { noticeState } from '../../devserver/features/workbench/state';
import { firstButton } from '../support/formSteps';
import { expect, test } from '../support/test';

test('a driver pages through all his tasks and departs on one', async ({ signIn, backend }) => {
  const phone = await signIn('driver');
  await phone.tap('任务');
  await phone.tap('全部任务');
  await phone.expectText('待完成', ORDER.singleLeg);
  // The scroll is repeated until a request for the second page is found, as a single one may come
  // before the list can react to it. Page and size are compared as strings.
  await expect(async () => {
    await phone.button('去完成').scrollIntoViewIfNeeded();
    await phone.wait(200);
    expect(backend.sent('/api/App/selectOrder')).toContainEqual({
      page: '2',
      pageSize: '20',
      trailerNoFillInFlag: 'true',
    });
  }).toPass({ intervals: [50] });

  await phone.tap('去完成');
  await phone.expectRoute('TaskDetail');
  await phone.tap('发车确认');
  await phone.answerAlert('确认发车？', '确认');
  await phone.expectRoute('DepartureConfirmation');
});

test('a driver without a task reads the notice and is offered what remains for his last vehicle', async ({
  signIn,
  backend,
}) => {
  const state = backend.use(taskState);
  // Keeping the orders that have a finish time leaves the driver with no unfinished task, but
  // still with a past one from which a vehicle can be offered.
  state.orders = state.orders.filter((order) => order.transportFinishTime);
  backend.use(noticeState).notices.我的任务 = { id: 2, title: '沪昆高速夜间封闭' };
  const phone = await signIn('driver');
  await phone.open('NewMineTask');
  await phone.expectText('任务公告', '沪昆高速夜间封闭');
  await phone.tap('关闭');
  await phone.expectText('仅在没有"未完成"任务情况下使用', '沪DA1286');
  await phone.expectSent('/api/App/selectCarryOutOrder', { page: '1', pageSize: '1' });
  await expect(phone.text('暂无数据...')).toBeHidden();
  await phone.screenshot('tasks-no-task');
  await phone.tap('尿素加注');
  await phone.expectRoute('ScanCode');

  // Now the finished orders are gone too, so there is no vehicle to offer: the alert and the empty
  // text take the place of the card.
  state.orders = [];
  await phone.back();
  await phone.answerAlert('当前未有待执行运输任务，请联系调度指派');
  await phone.expectText('暂无数据...');
});

test('the task notice opens in full', async ({ signIn, backend }) => {
  backend.use(noticeState).notices.我的任务 = { id: 2, title: '沪昆高速夜间封闭' };
  const phone = await signIn('driver');
  await phone.open('NewMineTask');
  await phone.tap('查看详情');
  await phone.expectRoute('NotificationDetail');
  await phone.back();
  await expect(phone.text('任务公告')).toBeHidden();
});

test('a receipt is added from the finished tab, and never saved over photos that did not load', async ({
  signIn,
  backend,
}) => {
  const phone = await signIn('driver');
  await phone.open('NewMineTask');
  await phone.tap('已完成');
  await phone.tap(firstButton(phone, '回单上传'));
  await phone.tap('添加照片');
  await phone.pick('拍照');
  // One photo is taken but two are counted, so one was already on the receipt. Both must be sent,
  // or saving would lose the earlier one.
  await expect(phone.page.getByRole('button', { name: '查看', exact: true })).toHaveCount(2);
  await phone.tap('确 认');
  await phone.expectSent('/api/App/updateOrderReceiptAnnex', {
    orderId: ORDER.finishedBranch,
    receiptAnnex: [expect.any(String), expect.any(String)],
  });
  await phone.expectRoute('NewMineTask');

  // When the existing photos cannot be read, the page shows none. Confirming stays disabled,
  // because saving then would replace photos the driver never saw.
  backend.faults.refuse('/api/App/selectOrderToReceiptAnnex');
  await phone.open('Receipt', { orderId: ORDER.branch });
  await phone.settle();
  await expect(phone.page.getByRole('button', { name: '查看', exact: true })).toHaveCount(0);
  await expect(phone.page.getByRole('button', { name: '确 认' })).toBeDisabled();
});

test('a finished order takes a late check only within a day of its plan', async ({ signIn, backend }) => {
  const phone = await signIn('driver');
  await phone.open('NewFinishTask');
  // The answer states that no check exists yet, which leaves the time to decide: the departure
  // check is too late, while the return check still opens.
  backend.faults.answer('/api/carCheck/selectByOrderAndCheckType', [{ exist: false }]);
  await phone.tap(firstButton(phone, '出车检查'));
  await phone.answerAlert('已超出检查时间，下次记得及时完成');
  await phone.tap(firstButton(phone, '收车检查'));
  await phone.expectRoute('CarCheck');
  await phone.expectSent('/api/carCheck/selectByOrderAndCheckType', [
    { checkTypeEnum: 'RECEIVE_CAR_CHECK', orderId: ORDER.finished },
  ]);
});

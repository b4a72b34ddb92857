/*
 * Shows what the app does when the server doesn't answer: at a cold start, on signing out, when
 * tasks are received and when the task list loads. The tests hold chosen calls and move the clock
 * forward instead of waiting for the timeouts. A call is held just before the action that sends
 * it, so that earlier loading is left alone.
 */
import { TASK } from '../../devserver/features/maintenance/taskState';
import { ALL } from '../../devserver/framework/Faults';
import { expect, test } from '../support/test';

const TIMED_OUT = '请求超时，请稍后重试';
const UNBIND = '/api/App/updateJgRemoveAlias';

test('a cold start whose token check is never answered ends on the sign-in', async ({ signIn, backend }) => {
  const phone = await signIn('driver');
  backend.faults.hang('/api/access/auth');
  await phone.restart();
  await expect.poll(() => backend.sent('/api/access/auth')).toHaveLength(2);
  // The clock moves only after the calls have gone out, or their timeouts wouldn't fall within the
  // jump.
  await phone.jump(30_000);
  await phone.expectToast(TIMED_OUT);
  await phone.expectRoute('SignIn');
});

for (const isAnswered of [true, false]) {
  test(`a sign-out sends only the unbinding, ${isAnswered ? 'which is answered' : 'and does not wait it out'}`, async ({
    signIn,
    backend,
  }) => {
    const phone = await signIn('driver', { storage: { registerID: 'phone-1' }, requestPause: true });
    await phone.tap('我的');
    await phone.settle();
    // Marks where the sign-out begins, so that only later requests are compared.
    const before = backend.requests.length;
    if (!isAnswered) backend.faults.hang(ALL);
    await phone.tap('退出登录');
    await expect.poll(() => backend.sent(UNBIND)).toHaveLength(1);
    if (!isAnswered) await phone.jump(4000);
    // With the clock stopped, the jump of four seconds must have been enough in the unanswered
    // case.
    await phone.withClockStopped(() => phone.expectRoute('SignIn'));

    await phone.settle();
    expect(backend.requests.slice(before).map(({ path }) => path)).toEqual([UNBIND]);
    expect(await phone.history('toast')).toEqual([]);
    expect([await phone.stored('token'), await phone.stored('registerID')]).toEqual([null, null]);
  });
}

test('a task is received while the receiving of another is still unanswered', async ({ signIn, backend }) => {
  const RECEIVE = '/api/carMaintainMonitor/updateReceive';
  const phone = await signIn('service');
  backend.faults.hang(RECEIVE);
  // The first task is tried twice and the other once, but only two sends are expected: a pending
  // task isn't sent again, and it doesn't block another.
  for (const carMaintainId of [TASK.waiting, TASK.waiting, TASK.otherWaiting]) {
    await phone.open('MaintenanceTaskDetail', { carMaintainId });
    await phone.tap('领取保养任务');
    await phone.answerAlert('确定领取保养任务');
    await phone.back();
    await phone.settle();
  }
  await expect
    .poll(() => backend.sent(RECEIVE))
    .toEqual([TASK.waiting, TASK.otherWaiting].map((id) => ({ carMaintainId: String(id) })));
});

test('the task tab does not take a list that timed out for an empty one', async ({ signIn, backend }) => {
  const phone = await signIn('driver');
  await phone.settle();
  const mend = backend.faults.hang('/api/App/selectOrder');
  await phone.restart();
  await phone.tap('任务');
  await phone.expectText('加载任务数据中...');
  await phone.settle();
  await phone.jump(30_000);
  await phone.expectText('数据加载失败，请检查网络');
  // A timeout must show the failure text with its retry, not the text for having no tasks.
  await expect(phone.text('您暂时没有任务')).toBeHidden();
  await phone.screenshot('tasks-tab-lost');
  mend();
  await phone.tap('重新加载');
  await expect(phone.page.getByTestId('leg-1')).toBeVisible();
});

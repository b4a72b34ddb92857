/*
 * Sends push messages to the app and checks what each opens, chosen by the `msgType` in its
 * extras: 5 shows a notice, 1 opens the task list and 0 the refuelling with the given id. `opened`
 * marks a message that was tapped rather than one that merely arrived. Where a screen should open,
 * a second passes first, because a timer opens it.
 */
import { REPORT } from '../../devserver/features/costs/reportState';
import { sign } from '../capture/steps';
import { expectNavigationPage, startNavigation, tapMenuEntry } from '../navigation/steps';
import { expect, test } from '../support/test';

test('a notice shows in the top drawer until it is acknowledged', async ({ signIn }) => {
  const phone = await signIn('driver');
  const content = '前方路段有团雾，请减速慢行。';
  await phone.control('push', { title: '安全提醒', content, extras: { msgType: '5' } });
  await phone.expectText(content);
  await phone.screenshot('shell/pushNotice');
  await phone.tap('我知道了');
  await expect(phone.text(content)).toBeHidden();
});

test('a new task opens the task list, with only the home screen beneath it', async ({ signIn }) => {
  const phone = await signIn('driver');
  await phone.open('EditPassWord');
  await phone.control('push', { title: '新任务', extras: { msgType: '1' }, opened: true });
  await phone.wait(1000);
  await phone.expectRoute('NewMineTask');
  await phone.settle();
  // One step back reaches the home screen, so the password screen that was open before has gone
  // from the stack.
  await phone.back();
  await phone.expectRoute('Home');
});

test('a notice and the screens that pushes open lie above the navigation page, which goes on', async ({ signIn }) => {
  const phone = await signIn('driver');
  await startNavigation(phone);
  await phone.control('push', { title: '安全提醒', content: '前方团雾', extras: { msgType: '5' } });
  await phone.screenshot('shell/pushOverNavigation');
  await phone.tap('我知道了');

  // Its arrival and the tap on it open one page.
  for (const opened of [false, true]) {
    await phone.control('push', { extras: { msgType: '0', id: String(REPORT.waiting) }, opened });
    await phone.wait(1000);
    await phone.expectRoute('DriverConfitmDetail');
  }
  await phone.tap('去确认');
  await phone.screenshot('shell/pushedRefuelling');
  await phone.tap('确认');
  await sign(phone);
  // Had the arrival and the tap opened two pages, the second one would now be in view instead of
  // the navigation.
  await expectNavigationPage(phone);

  // The task list takes the place of a form, which could otherwise be opened again for another order.
  await tapMenuEntry(phone, '事件上报');
  await phone.expectRoute('NewEventReport');
  await phone.control('push', { title: '新任务', extras: { msgType: '1' }, opened: true });
  await phone.wait(1000);
  await phone.expectRoute('NewMineTask');
  await phone.settle();
  await phone.screenshot('shell/pushedTasks');
  await phone.tap(phone.page.getByText('去完成').nth(1));
  await phone.tap(phone.page.getByTestId('leg-1').getByRole('button', { name: '导航' }).last());
  // The first navigation still runs beneath these screens, so a second one is refused.
  await phone.expectToast('请先返回并退出当前导航');
  await phone.back();
  await phone.expectRoute('NewMineTask');
  // From the list the next step back reaches the navigation, with no form in between.
  await phone.back();
  await expectNavigationPage(phone);
});

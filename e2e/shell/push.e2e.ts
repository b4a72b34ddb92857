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
  await phone.back();
  await phone.expectRoute('Home');
});

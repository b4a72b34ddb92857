/*
 * Moves the phone's clock into and out of a maintenance window from 11:00 to 13:00, which is put
 * into the server's state before each test. The notice must appear when the window begins and give
 * way to the home screen when it ends, even if the app was restarted without a server in between.
 */
import { versions } from '../../devserver/features/versions/state';
import { ALL } from '../../devserver/framework/Faults';
import { expect, test } from '../support/test';

const HOUR = 3_600_000;
const NOTICE = ['维护开始时间：【2026年6月15日 11:00】', '维护结束时间：【2026年6月15日 13:00】'];

test.beforeEach(({ backend }) => {
  backend.use(versions).systemInfo = {
    startDisableTime: '2026-06-15 11:00:00',
    endDisableTime: '2026-06-15 13:00:00',
    textContent: '系统升级',
  };
});

test('a window begins and ends while the app is open', async ({ signIn, backend }) => {
  const phone = await signIn('driver');
  await phone.expectRoute('Home');

  await phone.jump(HOUR);
  await phone.expectText(...NOTICE);
  expect(await phone.route()).toBeUndefined();
  await phone.screenshot('shell/maintenance');

  await phone.jump(2 * HOUR);
  await phone.expectRoute('Home');
  await phone.settle();
  // One call each: the end of the window is noticed without asking the server again.
  expect(backend.sent('/api/access/auth')).toHaveLength(1);
  expect(backend.sent('/api/version/getSystemInfo')).toHaveLength(1);
});

test('a window holds across a restart with the server down, and costs no sign-in', async ({ signIn, backend }) => {
  const phone = await signIn('driver');
  await phone.jump(HOUR);

  const comeBack = backend.faults.drop(ALL);
  await phone.restart();
  await phone.expectText(...NOTICE);
  await phone.settle();

  comeBack();
  await phone.jump(2 * HOUR);
  await phone.expectRoute('Home');
  // One for each start of the app; the failed start adds no further sign-in.
  expect(backend.sent('/api/access/auth')).toHaveLength(2);
});

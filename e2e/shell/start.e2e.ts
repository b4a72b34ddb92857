/*
 * Checks how the app starts and how a sign-in ends: without a token, with a valid one, with one
 * that is refused or ended later by the server, and without leave to use the camera. The tests
 * look at both sides, at what the phone has stored and at the requests that the development server
 * has recorded.
 */
import { sessions } from '../../devserver/framework/sessions';
import { expect, test } from '../support/test';

const AUTH = '/api/access/auth';

test('without a token the app opens on the sign-in screen and checks nothing', async ({ startApp, backend }) => {
  const phone = await startApp();
  expect(await phone.firstRoute()).toBe('SignIn');
  await phone.wait(2000);
  await phone.settle();
  expect(await phone.stored('identity')).toBe('driver');
  expect(backend.requests.map(({ path }) => path).filter((path) => /auth$|version/i.test(path))).toEqual([
    '/api/version/getSystemInfo',
  ]);
});

test('a valid token is renewed from the header, and later calls carry the new one', async ({ signIn, backend }) => {
  const phone = await signIn('driver');
  await phone.expectRoute('Home');
  // `find` gives the first request to a path: the sign-in check still carries the old token, the
  // later version call the renewed one.
  const tokenSentTo = (path: string) => backend.requests.find((request) => request.path === path)?.headers['x-auth'];
  const renewed = await phone.stored('token');
  expect(renewed).not.toBe(tokenSentTo(AUTH));
  await expect.poll(() => tokenSentTo('/api/version/getCurrent')).toBe(renewed);
});

test('a refused token is dropped', async ({ signIn, backend }) => {
  backend.faults.refuse(AUTH, '账号已停用');
  const phone = await signIn('service');
  await phone.expectRoute('SignIn');
  await phone.expectToast('账号已停用');
  // The identity goes back from "service" to "driver" along with the token.
  expect([await phone.stored('token'), await phone.stored('identity')]).toEqual([null, 'driver']);
});

test('a sign-in that the server has ended returns to the sign-in screen once', async ({ signIn, backend }) => {
  const phone = await signIn('driver', { environment: 'Test' });
  await phone.wait(2000);
  await phone.settle();
  // Counts removals by adding an "x" per call, so one removal of the token reads "x" and two would
  // read "xx". The count is kept in `sessionStorage`, which survives a reload.
  await phone.page.evaluate(() => {
    const { removeItem } = Storage.prototype;
    Storage.prototype.removeItem = function (key) {
      sessionStorage.setItem(`removed.${key}`, `${sessionStorage.getItem(`removed.${key}`) ?? ''}x`);
      removeItem.call(this, key);
    };
  });

  // Each return to the foreground sends a version check; two are held back and then answered together.
  const CHECK = '/api/App/selectCheckAppUpdateVersion';
  const before = backend.sent(CHECK).length;
  const release = backend.faults.hang(CHECK);
  for (const count of [1, 2]) {
    await phone.control('background');
    await phone.control('foreground');
    // Both checks must have reached the server before the sessions are cleared.
    await expect.poll(() => backend.sent(CHECK).length).toBe(before + count);
  }
  // The sessions go first and the answers follow, so both held calls find the sign-in ended.
  backend.use(sessions).clear();
  release();

  await phone.expectRoute('SignIn');
  await phone.settle();
  expect(await phone.page.evaluate(() => sessionStorage.getItem('removed.token'))).toBe('x');
  expect([await phone.stored('token'), await phone.stored('userData')]).toEqual([null, null]);
});

test('refusing the camera ends the app', async ({ startApp }) => {
  const phone = await startApp();
  await phone.control('refusePermissions', ['camera']);
  await phone.restart();
  await expect(phone.alert).toBeVisible();
  // The back key must not close the alert, which is still there to be answered below.
  await phone.back();
  await phone.screenshot('shell/permissionRefused');
  await phone.answerAlert('需要您同意位置、摄像头授权才能正常体验APP功能。');
  await expect(phone.alert).toContainText('应用已退出');
});

/*
 * Checks the driver's own page: permissions, sign-out, map theme and the update check. Tests alter
 * the account, the release or the answers on the server while the app is running, then tap the
 * matching button and compare the screen, the phone's storage and the number of requests.
 */
import { versions } from '../../devserver/features/versions/state';
import { accounts } from '../../devserver/fleet/people';
import { expect, test } from '../support/test';

const AUTH = '/api/access/auth';

test('refreshing the permissions adds a tile, and signing out leaves only the sign-in', async ({ signIn, backend }) => {
  const phone = await signIn('driver');
  await phone.tap('我的');
  await phone.expectText('张建国', '工号：driver01', 'APP版本：V1.0.0');
  await phone.screenshot('workbench/mine');

  // Changes the account on the server alone; the phone learns of it through the refresh.
  backend.use(accounts).driver.permissions.push('/app/inspection');
  const checks = backend.sent(AUTH).length;
  // In one go: the page's clock keeps running between two steps of a test.
  await phone.button('刷新权限').evaluate((button: HTMLElement) => {
    for (let press = 0; press < 3; press += 1) button.click();
  });
  await phone.tap('工作台');
  await phone.expectText('巡检');
  // Three presses within one browser task must give a single request, so the second and third are
  // ignored while the first is under way.
  expect(backend.sent(AUTH)).toHaveLength(checks + 1);

  await phone.tap('我的');
  await phone.tap('退出登录');
  await phone.expectRoute('SignIn');
});

test('a refresh without a connection keeps the sign-in; a refused token ends it', async ({ signIn, backend }) => {
  const phone = await signIn('driver');
  await phone.tap('我的');
  // A dropped request says nothing about the token, so it stays. A refusal is an answer from the
  // server and leads to the sign-in.
  backend.faults.drop(AUTH);
  await phone.tap('刷新权限');
  await phone.settle();
  expect(await phone.stored('token')).not.toBeNull();

  backend.faults.refuse(AUTH);
  await phone.wait(3000);
  await phone.tap('刷新权限');
  await phone.expectRoute('SignIn');
});

test('the map theme is read, changed and stored', async ({ signIn }) => {
  const phone = await signIn('driver', { storage: { mapTheme: '2' } });
  await phone.tap('我的');
  await expect(phone.page.getByRole('radio', { name: '夜晚' })).toBeChecked();
  // From the stored 2 (night) the switch goes to 0 and then to 1 (day). Storing is asynchronous,
  // hence the polling.
  for (const stored of ['0', '1']) {
    await phone.tap(phone.page.getByRole('switch'));
    await expect.poll(() => phone.stored('mapTheme')).toBe(stored);
  }
  await expect(phone.page.getByRole('radio', { name: '白天' })).toBeChecked();
});

test('the update check tells a failure from being up to date, and offers a newer version', async ({
  signIn,
  backend,
}) => {
  const phone = await signIn('driver');
  await phone.tap('我的');
  const mend = backend.faults.fail('/api/App/selectCheckAppUpdateVersion');
  await phone.tap('获取最新版');
  await phone.settle();
  // Looks through past toasts as well, since a false message of success could have vanished by
  // now.
  expect(await phone.history('toast')).not.toContain('已经是最新版本');

  mend();
  await phone.tap('获取最新版');
  await phone.expectToast('已经是最新版本');

  // The app is at 1.0.0, so 1.1.0 counts as newer. Leaving the tab and coming back brings the dot
  // before the button is tapped.
  backend.use(versions).release.versionNum = '1.1.0';
  await phone.tap('工作台');
  await phone.tap('我的');
  await expect(phone.page.getByTestId('update-dot')).toBeVisible();
  await phone.tap('获取最新版');
  await phone.expectText('升级到最新版本', 'v1.1.0');
});

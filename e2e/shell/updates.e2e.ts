/*
 * Offers the app an APK and a hot update by changing the version state of the development server.
 * The APK is taken through a failed download, a retry and a second installation in the Test
 * environment, while the default Develop build must not offer it. The hot update is found on
 * returning to the foreground.
 */
import { versions } from '../../devserver/features/versions/state';
import { accounts } from '../../devserver/fleet/people';
import { expect, test } from '../support/test';

test('an APK update fails, is tried again and completes', async ({ signIn, backend }) => {
  const { release } = backend.use(versions);
  release.versionNum = '1.0.10';
  const phone = await signIn('driver', { environment: 'Test' });
  await phone.expectText('升级到最新版本', 'v1.0.10', release.changelog);

  const deviceNo = await phone.stored('deviceUniqueId');
  await phone.expectSent('/api/App/selectCheckAppUpdateVersion', {
    phoneModel: expect.any(String),
    phoneSystem: expect.any(String),
    phoneMac: expect.any(String),
    phoneAppVersion: '1.0.0',
    empId: backend.use(accounts).driver.code,
    phoneDeviceNo: deviceNo,
    appName: 'zuvAva',
    phoneSystemType: 'WHETHER_YES',
  });
  await phone.expectSent('/api/version/appCodeSelect', {
    appCode: 'zuv_ava',
    deviceNo,
    isAll: 10,
    versionNum: '1.0.0',
  });

  // The back key must not close the offer, whose button is pressed next.
  await phone.back();
  const mend = backend.faults.fail(release.attachAddress);
  await phone.tap('立即下载');
  await phone.expectText('下载失败，点击下载');
  mend();

  // With the answer held back, the progress stays at 0% long enough to be seen.
  const letThrough = backend.faults.hang(release.attachAddress);
  await phone.tap('下载失败，点击下载');
  await expect(phone.page.getByRole('button', { name: '下载中...0%' })).toBeDisabled();
  letThrough();
  await phone.tap('重新安装');
  await expect.poll(() => phone.history('installed')).toHaveLength(2);
  // Two downloads, the failed one and the good one: installing again uses the file that is already
  // there.
  expect(backend.sent(release.attachAddress)).toHaveLength(2);
  await phone.screenshot('shell/apkUpdate');
});

test('a Develop build offers no APK', async ({ signIn, backend }) => {
  backend.use(versions).release.versionNum = '2.0.0';
  const phone = await signIn('driver');
  await phone.wait(2000);
  await phone.settle();
  await expect(phone.text('升级到最新版本')).toBeHidden();
});

test('a hot update is put off, offered again in the foreground, and applied', async ({ signIn, backend }) => {
  const phone = await signIn('driver');
  await phone.wait(2000);
  // The check at the start must be over before an update exists, so that the offer comes from the
  // foreground.
  await phone.settle();

  backend.use(versions).hotUpdateName = '7';
  await phone.page.route('/next.js', (route) => route.fulfill({ body: '' }));
  // When the app fetches `/` itself it gets a page that names the empty script, while a real
  // navigation still gets the true page, so the app can load again.
  await phone.page.route('/', (route) =>
    route.request().isNavigationRequest()
      ? route.continue()
      : route.fulfill({ body: '<script src="/next.js"></script>' }),
  );
  async function returnAndAnswer(button: string) {
    await phone.control('background');
    await phone.control('foreground');
    await expect(phone.page.getByLabel('加载中')).toBeVisible();
    await phone.answerAlert('热更新JSON', button);
  }

  await phone.open('EditPassWord');
  await returnAndAnswer('暂不更新');
  // Putting the update off leaves the open screen in place.
  await phone.expectRoute('EditPassWord');
  // The wait for `load` begins before the answer, or a quick reload could be missed.
  await Promise.all([phone.page.waitForEvent('load'), returnAndAnswer('立即更新')]);
});

/*
 * Covers signing in by SMS code and by password, the slider captcha, changing and resetting a
 * password, and answers that come late. The tests prepare the back end's state directly and use
 * its faults to refuse, drop or hold back the calls to one path. The functions that drop and hang
 * return end the fault, so their place among the taps decides what is tested. Screen, storage and
 * recorded requests are then checked.
 */
import { CAPTCHA_GAP } from '../../devserver/features/access/captcha';
import { access } from '../../devserver/features/access/state';
import { accounts, DEMO_PASSWORD, DEMO_SMS_CODE } from '../../devserver/fleet/people';
import type { Phone } from '../support/Phone';
import { expect, test } from '../support/test';
import { slide } from './slide';

const MOBILE = '13800001001';

/**
 * Fills in the account form and gives consent, but leaves the log-in to the caller, who may change
 * a field or set up the back end first.
 */
async function fillAccount(phone: Phone, password: string) {
  await phone.tap('账号登录');
  await phone.fill('请输入用户名', 'driver01');
  await phone.fill('请输入密码', password);
  await phone.tap('未同意隐私政策');
}

/**
 * Does not wait for an answer, since that may be the success alert or the demand for a puzzle.
 */
async function requestCode(phone: Phone) {
  await phone.fill('请输入手机号', MOBILE);
  await phone.tap('获取验证码');
}

test('a driver signs in with an SMS code, giving his consent on the way, and stays signed in', async ({ startApp }) => {
  const phone = await startApp();
  await requestCode(phone);
  await phone.answerAlert('短信验证码发送成功！');
  await phone.expectText(/\d+s后重发/);
  await phone.fill('请输入验证码', DEMO_SMS_CODE);

  // Consent is still lacking, so this opens the dialog; agreeing there goes on with the log-in
  // without another tap.
  await phone.tap('登录');
  await phone.tap('《隐私协议》');
  // Asks only that the heading is in the loaded document, as it may lie outside the visible part.
  await expect(phone.page.frameLocator('iframe').getByText('10. 如何联系我们')).toBeAttached();
  await phone.tap('关闭');
  await phone.tap('同意并继续');
  await phone.expectRoute('Home');
  await phone.expectSent('/api/access/smsLogin', {
    mobile: MOBILE,
    nextRandomode: 'sms-1',
    phoneKaptcha: DEMO_SMS_CODE,
  });
  await phone.expectSent(
    '/api/terminalDeviceInfo/saveHistory',
    expect.objectContaining({ empId: 'driver01', empName: '张建国', appName: 'zuvAva' }),
  );
  expect(await phone.stored('new_identity')).toContain('DRIVER');

  // No code is entered after this, so the session has to come from storage.
  await phone.restart();
  await phone.expectRoute('Home');
});

test('without free storage a driver stays signed in, can leave and return, and is told once', async ({ signIn }) => {
  const phone = await signIn('driver');
  // An init script runs on page loads that follow, so the sign-in before it was still stored and
  // the refusal starts with the restart.
  await phone.page.addInitScript(() => {
    const refuse = () => {
      throw new DOMException('full', 'QuotaExceededError');
    };
    // Reading still works, but signing out can no longer erase what is stored.
    Object.assign(Storage.prototype, { setItem: refuse, removeItem: refuse });
  });
  await phone.restart();
  await phone.expectRoute('Home');
  await phone.tap('我的');
  await phone.tap('退出登录');
  await phone.expectRoute('SignIn');

  await fillAccount(phone, DEMO_PASSWORD);
  await phone.tap('登录');
  await phone.expectRoute('Home');
  await phone.settle();
  // Several writes have failed by now, across leaving and returning, yet only one toast may
  // mention it.
  expect((await phone.history('toast')).filter((text) => /存储|保存/.test(text))).toHaveLength(1);
});

test('a number that is corrected while its code is asked for gets its own code at once', async ({
  startApp,
  backend,
}) => {
  const phone = await startApp();
  // Holds the answer back until the returned function is called, so the number is corrected while
  // the request is under way.
  const answer = backend.faults.hang('/api/access/sendSms');
  await phone.fill('请输入手机号', '13800001002');
  await phone.tap('获取验证码');
  await phone.fill('请输入手机号', MOBILE);
  answer();
  // No time has been skipped: a countdown started by the answer for the first number would block
  // this tap.
  await phone.tap('获取验证码');
  await phone.answerAlert('短信验证码发送成功！');
  expect(backend.sent('/api/access/sendSms')).toMatchObject([{ mobile: '13800001002' }, { mobile: MOBILE }]);
});

test('a shared number keeps its station code and its identity question after a mistyped code', async ({
  startApp,
  backend,
}) => {
  backend.use(access).sharedNumbers.add(MOBILE);
  const phone = await startApp();
  await requestCode(phone);
  await phone.answerAlert('短信验证码发送成功！');
  await phone.tap('未同意隐私政策');

  // The wrong code comes first, the right one second. Both rounds must ask for the identity and
  // send the station code, and sms-1 stays the same because no new code was requested.
  for (const phoneKaptcha of ['000000', DEMO_SMS_CODE]) {
    await phone.fill('请输入验证码', phoneKaptcha);
    await phone.tap('登录');
    await phone.tap('外部用户');
    await phone.expectSent('/api/access/smsLogin', {
      mobile: MOBILE,
      nextRandomode: 'sms-1',
      phoneKaptcha,
      stationCode: '999999',
    });
    if (phoneKaptcha !== DEMO_SMS_CODE) await phone.answerAlert('短信验证码失败！');
  }
  await phone.expectRoute('Home');
  // The checks above see only the body, so the header is read from the latest recorded log-in.
  expect(backend.requests.findLast(({ path }) => path.endsWith('smsLogin'))?.headers['tarvo-user-type']).toBe('60');
});

test('every code request needs a puzzle of its own once the server asks for one', async ({ startApp, backend }) => {
  backend.use(access).captchaRequired = true;
  const phone = await startApp();
  await requestCode(phone);
  // The first request brings the demand to light; the next tap comes before the slider has been
  // moved.
  await phone.answerAlert('请完成滑块验证');
  await phone.tap('获取验证码');
  await phone.answerAlert('请先滑动滑块验证');

  // A solved puzzle serves one request: the second code must carry puzzle-2, not puzzle-1 again.
  for (const uid of ['puzzle-1', 'puzzle-2']) {
    await slide(phone, CAPTCHA_GAP);
    await phone.expectText('验证成功！');
    await phone.tap('获取验证码');
    await phone.answerAlert('短信验证码发送成功！');
    await phone.expectSent('/api/access/sendSms', { mobile: MOBILE, uid });
    // Skips the minute in which no further code can be requested.
    await phone.jump(60_000);
  }
});

test('wrong passwords bring the captcha, and each failure a new puzzle', async ({ startApp, backend }) => {
  const phone = await startApp();
  await fillAccount(phone, 'wrong');
  await phone.tap('登录');
  await phone.answerAlert('用户名或密码错误');
  // Set only now, so that the first failure happens without a captcha and the next log-in meets
  // the demand.
  backend.use(access).captchaRequired = true;
  await phone.tap('登录');
  await phone.answerAlert('请完成滑块验证');

  await slide(phone, 0.2);
  await phone.expectText('验证失败!');
  await phone.wait(1000);
  await slide(phone, CAPTCHA_GAP);
  await phone.expectText('验证成功！');
  await phone.tap('登录');
  await phone.answerAlert('用户名或密码错误');
  // The solved puzzle went with the failed log-in, so the button waits for another. The exact name
  // is needed because other labels on the page contain the same word.
  await expect(phone.page.getByRole('button', { name: '登录', exact: true })).toBeDisabled();

  await phone.fill('请输入密码', DEMO_PASSWORD);
  await slide(phone, CAPTCHA_GAP);
  await phone.expectText('验证成功！');
  await phone.tap('登录');
  await phone.expectRoute('Home');
  // The first solved puzzle was spent on the wrong password, so the second must be sent here.
  await phone.expectSent('/api/access/login', {
    loginName: 'driver01',
    password: DEMO_PASSWORD,
    validateCode: 'puzzle-2',
  });
});

test('a demanded password change refuses a weak password and ends signed out', async ({ startApp, backend }) => {
  // Has to be set before the log-in, whose outcome leads to the password page instead of Home.
  backend.use(accounts).driver.forceChangePassword = 3;
  const phone = await startApp();
  await fillAccount(phone, DEMO_PASSWORD);
  await phone.tap('登录');
  await phone.expectRoute('EditPassWord');

  await phone.fill('旧密码', DEMO_PASSWORD);
  // Letters and digits without a special character are too weak; the exclamation mark added later
  // makes the difference. The missing confirmation is reported at the same time.
  await phone.fill('新密码', 'road2026');
  await phone.tap('提交');
  await phone.expectText('密码必须是字母、数字、特殊字符', '请输入确认密码!');

  await phone.fill('新密码', 'road2026!');
  await phone.fill('确认密码', 'road2026!');
  // The connection is lost on the first attempt and restored before the second, which makes the
  // app warn that the first may have succeeded.
  const reconnect = backend.faults.drop('/api/access/updatePassWord');
  await phone.tap('提交');
  await phone.settle();
  reconnect();
  await phone.tap('提交');
  // Had it arrived, the old password would be wrong by now.
  await phone.answerAlert('可能已成功');
  await phone.expectToast('修改成功请重新登录');
  await phone.expectSent('/api/access/updatePassWord', {
    passWord: DEMO_PASSWORD,
    newPassWord: 'road2026!',
    confirmPassWord: 'road2026!',
    userName: 'driver01',
  });
  await phone.expectRoute('SignIn');
  await phone.settle();
  // The last toast must still be this one: nothing that follows the sign-out may cover it with a
  // message of its own.
  expect((await phone.history('toast')).at(-1)).toBe('修改成功请重新登录');
  expect([await phone.stored('token'), await phone.stored('userData')]).toEqual([null, null]);
});

test('a forgotten password is set anew in four steps, and the next visit starts afresh', async ({
  startApp,
  backend,
}) => {
  const phone = await startApp();
  await phone.open('Reset');
  await phone.fill('请输入账号', 'driver01');
  await slide(phone, CAPTCHA_GAP);
  await phone.expectText('验证成功！');
  await phone.tap('发送短信验证码');
  await phone.answerAlert('短信验证码发送成功！');

  await phone.fill('请输入短信验证码', '000000');
  await phone.tap('验证验证码');
  await phone.answerAlert('验证码错误');
  await phone.fill('请输入短信验证码', DEMO_SMS_CODE);
  await phone.tap('验证验证码');

  // The repetition is filled in before the password, so the two must be compared whichever of them
  // changes last.
  await phone.fill('请确认输入的密码', 'road2026!');
  await phone.fill('请输入密码', 'road2026!');
  const reconnect = backend.faults.drop('/api/forgetPwd/saveNewPassWord');
  await phone.tap('重设密码');
  await phone.answerAlert('密码修改失败！');
  reconnect();
  await phone.tap('重设密码');
  await phone.answerAlert('可能已成功');
  await phone.expectText('密码重置成功!');
  await phone.expectSent('/api/forgetPwd/saveNewPassWord', {
    userName: 'driver01',
    nextRandomode: 'checked-1001',
    passWord: 'road2026!',
    confirmPassWord: 'road2026!',
  });

  await phone.tap('返回');
  // Lets the page close before it is opened again, so that the empty field belongs to a new visit.
  await phone.settle();
  await phone.open('Reset');
  await expect(phone.field('请输入账号')).toHaveValue('');
});

test('whoever is too late with his new password can ask for another code', async ({ startApp, backend }) => {
  const phone = await startApp();
  await phone.open('Reset');
  await phone.fill('请输入账号', 'driver01');
  await slide(phone, CAPTCHA_GAP);
  await phone.tap('发送短信验证码');
  await phone.answerAlert('短信验证码发送成功！');
  await phone.fill('请输入短信验证码', DEMO_SMS_CODE);
  await phone.tap('验证验证码');
  for (const label of ['请输入密码', '请确认输入的密码']) await phone.fill(label, 'road2026!');
  // The refusal is never lifted, as the test does not save again.
  backend.faults.refuse('/api/forgetPwd/saveNewPassWord', '请重新获取验证码');
  await phone.tap('重设密码');
  await phone.answerAlert('密码修改失败！');
  // The code can be sent again only after the waiting time, which this skips.
  await phone.jump(60_000);
  await phone.tap('重新发送');
  await slide(phone, CAPTCHA_GAP);
  await phone.tap('发送短信验证码');
  await phone.answerAlert('短信验证码发送成功！');
  // The used code must not be left standing in the field for the new one.
  await expect(phone.field('请输入短信验证码')).toHaveValue('');
});

test('a log-in that is answered late leaves whoever has signed in meanwhile', async ({ startApp, backend }) => {
  const phone = await startApp();
  const answer = backend.faults.hang('/api/access/login');
  await fillAccount(phone, DEMO_PASSWORD);
  // Replaces driver01, so the held answer belongs to someone other than the user who signs in by
  // SMS.
  await phone.fill('请输入用户名', 'driver02');
  await phone.tap('登录');
  await phone.tap('手机验证码登录');
  await requestCode(phone);
  await phone.answerAlert('短信验证码发送成功！');
  await phone.fill('请输入验证码', DEMO_SMS_CODE);
  await phone.tap('未同意隐私政策');
  await phone.tap('登录');
  await phone.expectRoute('Home');
  answer();
  await phone.settle();
  // The late answer has been dealt with by now and must not have replaced the stored user.
  expect(await phone.stored('userData')).toContain('driver01');
});

test('the device is not recorded for a user who has already signed out', async ({ startApp, backend }) => {
  const phone = await startApp();
  // The device is recorded only after this reading, so holding it leaves time to sign out in
  // between.
  const answer = backend.faults.hang('/api/basicDataPub/fleet/selectFleetIdentify');
  await fillAccount(phone, DEMO_PASSWORD);
  for (const name of ['登录', '我的', '退出登录']) await phone.tap(name);
  await phone.expectRoute('SignIn');
  answer();
  await phone.settle();
  expect(backend.requests.filter(({ path }) => path.includes('terminalDeviceInfo'))).toEqual([]);
});

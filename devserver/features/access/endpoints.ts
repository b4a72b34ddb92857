/*
 * Signs users in by password or SMS code and serves the calls around that, such as password
 * change, token renewal and push aliases. What has to last between calls lives in the shared
 * `access` state. Logging in by SMS takes two calls: `sendSms` stores the number under a new
 * `nextRandomode`, and `smsLogin` must bring both back together with the code.
 */
import { accounts, DEMO_SMS_CODE, driverOf } from '../../fleet/people';
import { tractors } from '../../fleet/vehicles';
import { refuse, success } from '../../framework/answers';
import { type Call, defineEndpoints } from '../../framework/feature';
import { issueToken } from '../../framework/sessions';
import type { User } from '../../framework/User';
import { access } from './state';

const NEEDS_CAPTCHA = -700;

export const accessEndpoints = defineEndpoints(({ json, form, none, use, clock }) => {
  const state = use(access);
  const users = Object.values(use(accounts));
  const open = { public: true };

  const signIn = (user: User) => success({ data: user, token: issueToken({ use }, user) });
  const byMobile = (mobile: string) => users.find((user) => user.mobile === mobile) ?? refuse('该手机号未注册');

  // Lets the call pass while the captcha is not required and fewer than three log-ins have failed,
  // so the fourth attempt is the first to need one. A solved puzzle counts once: it is set back to
  // unsolved here, and the next attempt needs another solution.
  function checkCaptcha(id = '') {
    if (!state.captchaRequired && state.failedLogins < 3) return;
    if (!state.puzzles.get(id)) refuse('请完成滑块验证', NEEDS_CAPTCHA);
    state.puzzles.set(id, false);
  }

  function login(body: { loginName: string; password: string; validateCode?: string }) {
    checkCaptcha(body.validateCode);
    const user = users.find(({ loginName }) => loginName === body.loginName);
    // An unknown name and a wrong password get the same answer, and both count towards the
    // captcha.
    if (!user || state.passwordOf(user) !== body.password) {
      state.failedLogins += 1;
      refuse('用户名或密码错误');
    }
    state.failedLogins = 0;
    return signIn(user);
  }

  function sendSms({ mobile, uid, stationCode }: { mobile: string; uid?: string; stationCode?: string }) {
    const isShared = state.sharedNumbers.has(mobile);
    // Comes before the captcha check, so a solved puzzle is not used up when the app has yet to
    // ask for the station and send again.
    if (isShared && !stationCode) refuse('该手机号属于多个用户');
    checkCaptcha(uid);
    const nextRandomode = `sms-${state.smsRequests.size + 1}`;
    // `byMobile` refuses an unregistered number before anything is stored.
    state.smsRequests.set(nextRandomode, byMobile(mobile).mobile);
    const data = { nextRandomode, msg: `演示验证码：${DEMO_SMS_CODE}` };
    return isShared ? success({ data, message: '该用户在墨矩和青岩同时存在' }) : data;
  }

  function smsLogin(body: { mobile: string; nextRandomode: string; phoneKaptcha: string }) {
    // An unknown `nextRandomode` gives undefined, which differs from the number and is refused as
    // well.
    if (state.smsRequests.get(body.nextRandomode) !== body.mobile) refuse('请先获取验证码');
    if (body.phoneKaptcha !== DEMO_SMS_CODE) refuse('验证码错误');
    return signIn(byMobile(body.mobile));
  }

  function changePassword(body: { passWord: string; newPassWord: string }, { user }: Call) {
    if (state.passwordOf(user) !== body.passWord) refuse('原密码错误');
    state.setPassword(user, body.newPassWord);
  }

  function sitesByPhone({ userPhone }: { userPhone: string }, { headers }: Call) {
    // The signature header is judged by its form: 32 lower-case hexadecimal digits.
    if (headers['x-appkey'] !== 'gateway' || !/^[0-9a-f]{32}$/.test(headers['x-sign'] ?? '')) refuse('签名错误');
    const { siteCode, siteName } = byMobile(userPhone);
    return [{ siteCode, siteName }];
  }

  json('/api/access/login', login, open);
  json('/api/access/sendSms', sendSms, open);
  json('/api/access/smsLogin', smsLogin, open);
  json('/api/user/base/getSiteByPhone', sitesByPhone, open);
  json('/api/access/updatePassWord', changePassword);
  // Returns the signed-in user and puts a newly issued token in the `x-auth` header.
  none('/api/access/auth', (_, { user }) => success({ data: user }, { 'x-auth': issueToken({ use }, user) }));
  json('/api/access/getSystemTimeStamp', () => clock.now().valueOf());
  json('/api/logout', () => {});
  json('/api/terminalDeviceInfo/save', () => {});
  json('/api/terminalDeviceInfo/saveHistory', () => {});
  form('/api/App/updateJgBindRegisterIdAndAlias', ({ registerId = '' }, { user }) => {
    state.pushAliases.set(registerId, user.loginName);
  });
  form('/api/App/updateJgRemoveAlias', ({ registerId = '' }) => void state.pushAliases.delete(registerId), open);
  json('/api/App/selectDriverQRCodeMessage', (_, { user }) => ({ ...driverOf(user), carId: tractors[0].id }));
});

/*
 * Resets a password without signing in, in three calls that must run in order: send a code, check
 * it, save the new password. Progress is not stored. Each step returns a token made of its name
 * and the user's id, and the next step works it out again and compares.
 */
import { accounts, DEMO_SMS_CODE } from '../../fleet/people';
import { refuse } from '../../framework/answers';
import { defineEndpoints } from '../../framework/feature';
import { access } from '../access/state';

type Body = Record<'userName' | 'uid' | 'nextRandomode' | 'phoneKaptcha' | 'passWord', string>;

export const forgottenPasswordEndpoints = defineEndpoints(({ json, use }) => {
  const { puzzles, setPassword } = use(access);
  const userOf = ({ userName }: Body) =>
    Object.values(use(accounts)).find(({ loginName }) => loginName === userName) ?? refuse('账号不存在');
  // For user id 7 the tokens are `sent-7` and then `checked-7`; saving accepts only the second.
  const token = (step: string, body: Body) => `${step}-${userOf(body).userId}`;
  const expectStep = (step: string, body: Body) =>
    body.nextRandomode === token(step, body) || refuse('请重新获取验证码');

  function sendCode(body: Body) {
    if (!puzzles.get(body.uid)) refuse('请完成滑块验证');
    // The puzzle is spent before the account is looked up, so a mistyped user name needs a newly
    // solved one.
    puzzles.set(body.uid, false);
    return { nextRandomode: token('sent', body), msg: `演示验证码：${DEMO_SMS_CODE}` };
  }

  function checkCode(body: Body) {
    expectStep('sent', body);
    if (body.phoneKaptcha !== DEMO_SMS_CODE) refuse('验证码错误');
    return { nextRandomode: token('checked', body) };
  }

  function savePassword(body: Body) {
    expectStep('checked', body);
    setPassword(userOf(body), body.passWord);
  }

  json('/api/forgetPwd/sendCaptcha', sendCode, { public: true });
  json('/api/forgetPwd/nextStep', checkCode, { public: true });
  json('/api/forgetPwd/saveNewPassWord', savePassword, { public: true });
});

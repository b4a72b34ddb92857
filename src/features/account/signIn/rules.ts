import type { LoginForm } from '@/core/api/access';

export const RESEND_SECONDS = 60;
export const CODE_PAD_LENGTH = 5;
const REPEATED_SEND = 12;

export interface SendTally {
  sendCount: number;
  /** "YYYY-MM-DD" */
  sendDay: string;
}

/** The tally after one more accepted code request. */
export const countSend = ({ sendCount, sendDay }: SendTally, today: string): SendTally => ({
  sendCount: sendDay === today ? sendCount + 1 : 1,
  sendDay: today,
});

export const sentNotice = ({ sendCount }: SendTally, serverText?: string) =>
  sendCount === REPEATED_SEND
    ? { title: '短信验证码已发送', detail: '检测到多次发送短信，如未收到短信，可以重启手机再试或联系车队长!' }
    : { title: '短信验证码发送成功！', detail: serverText };

// The gateway tells these two cases apart only in the words of its message.
export const isSharedNumber = (message: string) => message.includes('手机号') && message.includes('属于多个用户');
export const isInBothAccountSources = (message: string) => message.includes('墨矩和青岩同时存在');

export const canCheckCode = (mobile: string, code: string) => mobile.length === 11 && code !== '';

export const canLogIn = ({ loginName, password, validateCode }: LoginForm, captchaShown: boolean) =>
  Boolean(loginName && password && (validateCode || !captchaShown));

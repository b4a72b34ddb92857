/*
 * Declares the calls for signing in, passwords, device records and push registration. Most are
 * functions built once, at load, from a path, a body type and fixed options. Two are written out
 * because their headers depend on the call: `verifyMsg` chooses the user type, and
 * `getSiteByPhone` signs its body.
 */
import { md5 } from '@noble/hashes/legacy';
import { bytesToHex } from '@noble/hashes/utils';
import { settings } from '@/platform/settings';
import { postForm, postJson } from '../http/endpoints';
import type { PhoneDescription } from '../phoneDescription';
import type { UserData } from '../user';

export interface LoginForm {
  loginName: string;
  password: string;
  /** The id of the solved slider captcha. */
  validateCode?: string;
}

export interface SmsCodeRequest {
  mobile: string;
  uid?: string;
  stationCode?: string;
}

export interface SmsLoginForm {
  mobile: string;
  /**
   * Required here but optional in the answer of `sendCaptcha`, so a caller that passes it on must
   * first deal with its absence.
   */
  nextRandomode: string;
  phoneKaptcha: string;
  stationCode?: string;
}

export interface PasswordChange {
  passWord: string;
  newPassWord: string;
  confirmPassWord: string;
  userName?: string | number;
}

export interface TerminalDeviceRecord extends PhoneDescription {
  empId?: string;
  empName?: string;
  phoneSystemType: string;
  amapDeviceId: string;
}

/**
 * Applies whenever `asUserType` gets no type or undefined.
 */
const DEFAULT_USER_TYPE = 1060;

/** Tells the gateway for which type of user it is to handle the call. */
export const asUserType = (type: number = DEFAULT_USER_TYPE) => ({ headers: { 'tarvo-user-type': String(type) } });

/**
 * The header is computed once, when the module loads, so each login sends the default user type.
 */
export const userLogin = postJson<LoginForm, UserData>('/api/access/login', asUserType());
export const sendCaptcha = postJson<SmsCodeRequest, { nextRandomode?: string; msg?: string }>(
  '/api/access/sendSms',
  asUserType(),
);
export const updatePassWord = postJson<PasswordChange>('/api/access/updatePassWord', asUserType());
/** Offered by the gateway; signing out does not call it. */
export const auth = postJson<object>('/api/logout');
export const userAuth = postJson<void, UserData>('/api/access/auth', { showResponse: true });
export const getSystemTimeStamp = postJson<void, number | string>('/api/access/getSystemTimeStamp');

/**
 * Has no fixed header, unlike `userLogin`, because the user type comes with each call of
 * `verifyMsg`.
 */
const smsLogin = postJson<SmsLoginForm, UserData>('/api/access/smsLogin');
/**
 * `type` is taken out of the form and travels in the header only. When it is left out, the default
 * of 1060 is sent.
 */
export const verifyMsg = ({ type, ...form }: SmsLoginForm & { type?: number }) => smsLogin(form, asUserType(type));

const siteByPhone = postJson<object, { siteCode: string; siteName: string }[]>('/api/user/base/getSiteByPhone');

export function getSiteByPhone(userPhone: string) {
  const body = { userPhone, userColumn: ['siteCode', 'siteName'] };
  // Whole seconds: 1700000000999 milliseconds become "1700000000". The same string goes into the
  // digest and the header, so it must not be computed a second time.
  const timestamp = String(Math.floor(Date.now() / 1000));
  // The digest covers the key, the timestamp and the JSON text, in this order. The order of the
  // body's properties counts too, and a change to `body` after this line would leave the signature
  // describing something other than what is passed on.
  const signature = bytesToHex(md5(settings.GATEWAY_SIGN_KEY + timestamp + JSON.stringify(body)));
  return siteByPhone(body, {
    headers: { 'x-appKey': 'gateway', 'x-sign': signature, 'x-timestamp': timestamp, ...asUserType().headers },
  });
}

export const saveTerminalDeviceInfo = postJson<TerminalDeviceRecord>('/api/terminalDeviceInfo/save');
/**
 * Takes the same record as `saveTerminalDeviceInfo`, but is a separate call; neither triggers the
 * other here.
 */
export const saveTerminalDeviceInfoHistory = postJson<TerminalDeviceRecord>('/api/terminalDeviceInfo/saveHistory');

export const selectDriverConfirmCount = postJson<void, number>('/api/App/selectDriverConfirmCount', {
  silentError: true,
});
export const selectDriverQRCodeMessage = postJson<object, object>('/api/App/selectDriverQRCodeMessage');

/**
 * Sent as a form with the registration id alone; the alias is not an argument.
 */
export const updateJgBindRegisterIdAndAlias = postForm<{ registerId: string }>(
  '/api/App/updateJgBindRegisterIdAndAlias',
);
/** A sign-out waits for this call, and goes on whatever becomes of it. */
export const updateJgRemoveAlias = postForm<{ registerId: string }>('/api/App/updateJgRemoveAlias', {
  timeLimit: 3500,
  silentError: true,
});

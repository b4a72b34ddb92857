import { asUserType } from '@/core/api/access';
import { postJson } from '@/core/http/endpoints';

/** Each accepted step hands out the token that the next one must carry. */
interface Step {
  userName: string;
  nextRandomode: string;
}

export const sendCaptcha = postJson<{ userName: string; uid: string }, { msg?: string; nextRandomode?: string }>(
  '/api/forgetPwd/sendCaptcha',
  asUserType(),
);
export const verifyMsg = postJson<Step & { phoneKaptcha: string }, { nextRandomode?: string }>(
  '/api/forgetPwd/nextStep',
);
export const createPassword = postJson<Step & { passWord: string; confirmPassWord: string }>(
  '/api/forgetPwd/saveNewPassWord',
);

import { type Answer, isSuccess } from '@/core/http/envelope';
import { defineModel } from '@/core/store/defineModel';
import { USER_TYPE } from '@/core/user';
import { alert } from '@/platform/alert';
import { steadyNow } from '@/platform/steadyClock';
import { RESEND_SECONDS } from '../signIn/rules';
import * as api from './api';
import { type RESET_ACTIONS, RESET_STEP, type ResetStep } from './rules';

const tell = (title: string, message?: string) => alert({ title, message, buttons: [{ text: '确定' }] });

/** Setting a new password without signing in. An unfinished attempt resumes when the screen opens again. */
export const reset = defineModel('reset', {
  state: {
    step: RESET_STEP.SEND_CODE as ResetStep,
    userName: '',
    /** The id of the solved slider captcha. */
    uid: '',
    resetVerify: false,
    nextRandomode: '',
    phoneKaptcha: '',
    /** From when another code may be asked for. */
    resendAt: 0,
    passWord: '',
    confirmPassWord: '',
    type: USER_TYPE.INTERNAL_DRIVER as number,
  },
  effects: ({ update, resetState, getState }) => {
    async function sendCaptcha() {
      const { userName, uid } = getState();
      const answer = await api.sendCaptcha({ userName, uid });
      if (!isSuccess(answer)) {
        update({ resetVerify: true });
        tell('短信验证码发送失败！', answer?.message);
        return answer;
      }
      tell('短信验证码发送成功！', answer.data?.msg);
      update({
        step: RESET_STEP.CHECK_CODE,
        // The code is for this account, whatever was typed while it was asked for.
        userName,
        // The one before is no longer good.
        phoneKaptcha: '',
        nextRandomode: answer.data?.nextRandomode ?? '',
        resendAt: steadyNow() + RESEND_SECONDS * 1000,
      });
      return answer;
    }

    async function verifyMsg() {
      const { userName, nextRandomode, phoneKaptcha } = getState();
      const answer = await api.verifyMsg({ userName, nextRandomode, phoneKaptcha });
      if (isSuccess(answer)) update({ step: RESET_STEP.NEW_PASSWORD, nextRandomode: answer.data?.nextRandomode ?? '' });
      else tell('短信验证码发送失败！', answer?.message);
      return answer;
    }

    async function createPassword() {
      const { userName, nextRandomode, passWord, confirmPassWord } = getState();
      const answer = await api.createPassword({ userName, nextRandomode, passWord, confirmPassWord });
      if (isSuccess(answer)) {
        update({ step: RESET_STEP.DONE });
        resetState('nextRandomode', 'passWord', 'confirmPassWord');
      } else tell('密码修改失败！');
      return answer;
    }

    const steps: Record<keyof typeof RESET_ACTIONS, () => Promise<Answer>> = {
      1: sendCaptcha,
      2: verifyMsg,
      3: createPassword,
    };
    return { sendCaptcha, verifyMsg, createPassword, submit: (step: keyof typeof steps) => steps[step]() };
  },
});

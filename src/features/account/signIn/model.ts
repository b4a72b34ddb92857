import dayjs from 'dayjs';
import { showAlert, showDetailAlert } from '@/core/alerts';
import * as api from '@/core/api/access';
import { anyCall, singleFlight } from '@/core/async/singleFlight';
import { DATE } from '@/core/helpers/time';
import { CAPTCHA_REQUIRED, isAnswered, isSuccess } from '@/core/http/envelope';
import { beginLogIn, users } from '@/core/models/users';
import { defineModel } from '@/core/store/defineModel';
import { USER_TYPE } from '@/core/user';
import { alert } from '@/platform/alert';
import { steadyNow } from '@/platform/steadyClock';
import { countSend, isInBothAccountSources, isSharedNumber, RESEND_SECONDS, sentNotice } from './rules';

/** Signing in with an SMS code. */
export const smslogin = defineModel('smslogin', {
  state: {
    mobile: '',
    phoneKaptcha: '',
    /** The id of the solved slider captcha. */
    uid: '',
    verificationVisible: false,
    resetVerify: false,
    /** Handed out with the code, and sent back with its check. */
    nextRandomode: '',
    stationCode: '999999',
    /** The number belongs to several users, so request and check both carry `stationCode`. */
    isAbnormalAccount: false,
    /** The user must say whether he signs in as an internal or an external user. */
    hasMultipleIdentities: false,
    verifyCodeError: false,
    sendCount: 0,
    sendDay: '',
  },
  keep: ['sendCount', 'sendDay'],
  effects: ({ update, getState }) => ({
    /** On success `setCountdown` gets the time from which another code may be asked for. */
    sendCaptcha: singleFlight(
      async ({ setCountdown }: { setCountdown(endsAt: number): void }) => {
        const { mobile, uid, stationCode } = getState();
        let answer = await api.sendCaptcha({ mobile, uid });
        const isAbnormalAccount = !isSuccess(answer) && isSharedNumber(answer?.message ?? '');
        if (isAbnormalAccount) answer = await api.sendCaptcha({ mobile, uid, stationCode });
        update({ resetVerify: true, uid: '' });
        // The number has been corrected meanwhile, so its code has yet to be asked for.
        if (getState().mobile !== mobile) return;

        if (!isSuccess(answer)) {
          // After a lost request the code that was sent before may still be good.
          if (isAnswered(answer)) update({ nextRandomode: '' });
          if (answer?.code === CAPTCHA_REQUIRED) update({ verificationVisible: true });
          if (answer?.message) showAlert(answer.message);
          return;
        }
        const tally = countSend(getState(), dayjs().format(DATE));
        const { title, detail } = sentNotice(tally, answer.data?.msg);
        showDetailAlert(title, detail);
        setCountdown(steadyNow() + RESEND_SECONDS * 1000);
        update({
          ...tally,
          isAbnormalAccount,
          hasMultipleIdentities: isInBothAccountSources(answer.message ?? ''),
          nextRandomode: answer.data?.nextRandomode ?? '',
        });
      },
      () => getState().mobile,
    ),

    verifyMsg: singleFlight(async ({ loginExternalUser = false }: { loginExternalUser?: boolean } = {}) => {
      const { mobile, nextRandomode, phoneKaptcha, isAbnormalAccount, stationCode } = getState();
      const isOvertaken = beginLogIn();
      const answer = await api.verifyMsg({
        mobile,
        nextRandomode,
        phoneKaptcha,
        ...(isAbnormalAccount && { stationCode }),
        ...(loginExternalUser && { type: USER_TYPE.EXTERNAL_DRIVER }),
      });
      if (isOvertaken()) return;
      if (!isSuccess(answer)) {
        update({ verifyCodeError: true });
        alert({ title: '短信验证码失败！', message: answer?.message, buttons: [{ text: '确定' }] });
      } else if (answer.token && answer.data) {
        update({ verificationVisible: false, isAbnormalAccount: false, hasMultipleIdentities: false });
        await users.completeSignIn({ token: answer.token, user: answer.data, by: 'sms' });
      }
    }, anyCall),

    getSiteByPhone: () => api.getSiteByPhone(getState().mobile),
  }),
});

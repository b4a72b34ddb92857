import { addRegistrationListener, getRegistrationId } from '@/platform/push';
import { storage } from '@/platform/storage';
import { showAlert } from '../alerts';
import * as api from '../api/access';
import { type FleetIdentity, selectFleetIdentify } from '../api/basicData';
import * as induction from '../api/induction';
import { isStartedQuietly } from '../async/quietly';
import { anyCall, singleFlight } from '../async/singleFlight';
import { QelAmapNavi } from '../bridges/navi';
import { WHETHER_YES_KEY } from '../enums';
import type { Identity } from '../http/credentials';
import { CAPTCHA_REQUIRED, dataOf, isSuccess } from '../http/envelope';
import { navigationHolder, resetTo } from '../navigation/root';
import { describePhone } from '../phoneDescription';
import { defineModel } from '../store/defineModel';
import { currentSession, endSession } from '../store/session';
import { identityOf, type UserData } from '../user';
import { globalModel, userRestored } from './global';

const MUST_CHANGE_PASSWORD = 3;

type Employee = Pick<api.TerminalDeviceRecord, 'empId' | 'empName'>;

const deviceRecord = async (employee: Employee): Promise<api.TerminalDeviceRecord> => ({
  ...employee,
  ...(await describePhone()),
  phoneSystemType: 'PHONE_SYSTEM_TYPE_ANDROID',
  amapDeviceId: await QelAmapNavi.getDeviceId(),
});

const warnOfBinding = (error: unknown) => console.warn('Push binding failed:', error);

async function bindPush({ storeAtOnce }: { storeAtOnce: boolean }) {
  const session = currentSession();
  const registerId = await getRegistrationId();
  if (!registerId || session !== currentSession()) return;
  await globalModel.updateJgBindRegisterIdAndAlias({ registerId }, { storeAtOnce });
}

/** Called before a log-in is sent. What it gives tells whether somebody has signed in on the other page meanwhile. */
export function beginLogIn() {
  const { loginHotUpdateTick: lastLogIn } = globalModel.getState();
  return () => globalModel.getState().loginHotUpdateTick !== lastLogIn;
}

async function logout() {
  await globalModel.leavePush();
  for (const key of ['token', 'userData', 'mac', 'new_identity']) await storage.remove(key);
  await storage.set('identity', '');
  endSession();
}

/** The signed-in user. */
export const users = defineModel('users', {
  state: {
    userData: null as UserData | null,
    identity: '' as Identity,
    /** As fetched at this run's log-in; `useIdentity` falls back on the stored one. */
    fleetIdentity: null as FleetIdentity | null,
    formData: { loginName: '', password: '', validateCode: '' } as api.LoginForm,
    /** A log-in has failed, so the captcha must be loaded anew. */
    resetVerify: false,
    verificationVisible: false,
    qrInfo: {} as object,
    /** Items that wait for the driver's confirmation. */
    count: 0,
    examIsPass: true,
    examInfo: null as induction.ExamInfo | null,
    /** The two texts are the workbench's steps on the way to the signature. */
    riskIsSign: true as boolean | 'showRisk' | 'toRiskSign',
    /** The file id of the job-risk notice. */
    notifyId: '',
  },
  reducers: {
    updateForm(state, patch: Partial<api.LoginForm>) {
      Object.assign(state.formData, patch);
    },
  },
  effects: ({ update, getState }) => {
    const saveTerminalDeviceInfo = async (employee: Employee) =>
      void (await api.saveTerminalDeviceInfo(await deviceRecord(employee)));
    const saveTerminalDeviceInfoHistory = async (employee: Employee) =>
      void (await api.saveTerminalDeviceInfoHistory(await deviceRecord(employee)));

    async function loadFleetIdentity() {
      const session = currentSession();
      const fleetIdentity = dataOf(await selectFleetIdentify());
      if (!fleetIdentity || session !== currentSession()) return;
      await storage.set('new_identity', JSON.stringify(fleetIdentity));
      update({ fleetIdentity });
    }

    /** Everything that follows an accepted log-in, by account or by SMS code. */
    async function completeSignIn({ token, user, by }: { token: string; user: UserData; by: 'account' | 'sms' }) {
      const identity = identityOf(user);
      // A forced sign-out leaves the last user's behind.
      await storage.remove('new_identity');
      await storage.set('userData', JSON.stringify(user));
      await storage.set('identity', identity);
      await storage.set('token', token);
      update({ userData: user, identity, fleetIdentity: null, verificationVisible: false });
      globalModel.update({ token, loginHotUpdateTick: Date.now() });

      if (identity === 'driver') {
        bindPush({ storeAtOnce: by === 'account' }).catch(warnOfBinding);
      }
      if (by === 'account' && user.forceChangePassword === MUST_CHANGE_PASSWORD) {
        navigationHolder.navigation?.push('EditPassWord');
      } else {
        resetTo('Home');
      }

      const session = currentSession();
      await loadFleetIdentity();
      try {
        const employee = { empId: user.loginName, empName: user.userName };
        // On a slow line he may have signed out by now.
        if (session === currentSession()) await saveTerminalDeviceInfo(employee);
        if (session === currentSession()) await saveTerminalDeviceInfoHistory(employee);
      } catch (error) {
        console.warn('The device record was not sent:', error);
      }
    }

    return {
      completeSignIn,
      saveTerminalDeviceInfo,
      saveTerminalDeviceInfoHistory,
      /** Does not navigate: the caller resets the stack. */
      logout,

      login: singleFlight(async () => {
        const isOvertaken = beginLogIn();
        const answer = await api.userLogin(getState().formData);
        if (isOvertaken()) return;
        if (answer?.token && answer.data)
          return completeSignIn({ token: answer.token, user: answer.data, by: 'account' });
        showAlert(answer?.message);
        update({ resetVerify: true, ...(answer?.code === CAPTCHA_REQUIRED && { verificationVisible: true }) });
      }, anyCall),

      async updatePassWord(form: api.PasswordChange) {
        const { userData } = getState();
        const userName = (await storage.get('identity')) === 'driver' ? userData?.loginName : userData?.userId;
        return api.updatePassWord({ ...form, userName });
      },

      async selectExamAndSignResult() {
        // He has been told already, and is not to be stopped again in what he does by now.
        const isTold = isStartedQuietly() && getState().examInfo !== null;
        const result = dataOf(await induction.selectExamAndSignResult());
        if (!result) return;
        const { isPass, isSign, trainId, examResultId, passScore } = result;
        const examIsPass = isPass?.key === WHETHER_YES_KEY;
        const isSigned = isSign?.key === WHETHER_YES_KEY;
        if (isTold) return update({ ...(examIsPass && { examIsPass }), ...(isSigned && { riskIsSign: true }) });
        // A notice on the screen stays there when this is read again.
        const unsigned = getState().riskIsSign === 'showRisk' ? 'showRisk' : false;
        update({
          examIsPass,
          riskIsSign: isSigned || unsigned,
          examInfo: { trainId, examResultId, passScore },
        });
      },

      async selectNotify() {
        const notice = dataOf(await induction.selectNotify());
        if (notice) update({ notifyId: notice.notifyId ?? '' });
      },

      saveOrUpdateSignResult: ({ signImgId }: { signImgId: string }) =>
        induction.saveOrUpdateSignResult({ signResultId: '2', trainId: '1', signImgId }),

      async selectDriverConfirmCount() {
        const answer = await api.selectDriverConfirmCount();
        if (isSuccess(answer)) update({ count: answer.data || 0 });
      },

      async selectDriverQRCodeMessage(body: object) {
        const answer = await api.selectDriverQRCodeMessage(body);
        if (isSuccess(answer)) update({ qrInfo: answer.data ?? {} });
      },
    };
  },
});

userRestored.listen(users.update);

// A new installation gets its id only once it has reached the push service, which can be long after the log-in.
addRegistrationListener((registerId) => {
  const { token, registerID } = globalModel.getState();
  if (token && users.getState().identity === 'driver' && registerId !== registerID) {
    bindPush({ storeAtOnce: true }).catch(warnOfBinding);
  }
});

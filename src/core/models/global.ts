import { device } from '@/platform/device';
import { createEmitter } from '@/platform/emitter';
import { storage } from '@/platform/storage';
import * as api from '../api/access';
import { type Identity, toIdentity } from '../http/credentials';
import { isAnswered, isSuccess } from '../http/envelope';
import { returnToSignIn } from '../http/forcedSignOut';
import { getDefaultApiHost, storeDefaultApiHost } from '../http/hosts';
import type { HostEntry } from '../http/hostTable';
import type { RecognitionResult } from '../recognition';
import { defineModel } from '../store/defineModel';
import { currentSession } from '../store/session';
import type { UserData } from '../user';

export interface HotUpdateVersionInfo {
  name?: string;
}

/** What the token check learns about the user; model `users` takes it over. */
export const userRestored = createEmitter<{ identity: Identity } | { userData: UserData }>();

/** The app-wide sign-in state, and a few fields that screens hand to one another. */
export const globalModel = defineModel('global', {
  state: {
    /** True from the end of the first token check on. */
    authState: false,
    token: null as string | null,
    apihost: null as HostEntry[] | HostEntry | null,
    /** The push registration id that the server has bound to the user. */
    registerID: '' as string | null,
    recognitionResult: {} as RecognitionResult,
    hotUpdateVersionInfo: {} as HotUpdateVersionInfo,
    appVersion: '',
    refreshHomeEvaluateWindow: false,
    /** When the last log-in succeeded. */
    loginHotUpdateTick: 0,
  },
  keep: ['authState', 'apihost', 'hotUpdateVersionInfo', 'appVersion', 'loginHotUpdateTick'],
  effects: ({ update, getState }) => {
    /** From the unbinding on, the token is still held for some seconds; nothing may be bound with it. */
    let isLeaving = false;
    /** The server may have bound it without having said so yet. */
    let offeredId: string | undefined;

    async function updateJgRemoveAlias() {
      const registerId = (await storage.get('registerID')) || offeredId;
      if (!registerId) return;
      offeredId = undefined;
      await api.updateJgRemoveAlias({ registerId });
      await storage.remove('registerID');
      update({ registerID: null });
    }

    async function dropToken() {
      isLeaving = true;
      await storage.set('identity', 'driver');
      await storage.remove('token');
      await updateJgRemoveAlias();
      if (getState().token) returnToSignIn();
      update({ authState: true, token: null });
      isLeaving = false;
    }

    return {
      updateJgRemoveAlias,

      /** Unbinds for the rest of this sign-in. */
      async leavePush() {
        isLeaving = true;
        await updateJgRemoveAlias();
      },

      async updateJgBindRegisterIdAndAlias({ registerId }: { registerId: string }, { storeAtOnce = false } = {}) {
        if (isLeaving) return;
        const session = currentSession();
        offeredId = registerId;
        const binding = api.updateJgBindRegisterIdAndAlias({ registerId });
        if (storeAtOnce) await storage.set('registerID', registerId);
        if (!isSuccess(await binding) || isLeaving || session !== currentSession()) return;
        update({ registerID: registerId });
        await storage.set('registerID', registerId);
      },

      /** Verifies and renews the stored token, or drops it. It also reloads the user's permissions. */
      async authToken() {
        const session = currentSession();
        await storeDefaultApiHost();
        update({ apihost: getDefaultApiHost() });

        const identity = toIdentity(await storage.get('identity'));
        const registerID = await storage.get('registerID');
        const storedToken = await storage.get('token');
        if (identity) userRestored.emit({ identity });
        if (registerID) update({ registerID });
        if (!storedToken) return dropToken();

        const answer = await api.userAuth();
        if (!isSuccess(answer)) {
          // The next user may have signed in meanwhile, and the verdict is not on his token.
          if (session !== currentSession() && getState().token) return;
          // A lost connection says nothing against the token of someone who is already at work.
          return !isAnswered(answer) && getState().token ? undefined : dropToken();
        }
        if (session !== currentSession()) return update({ authState: true });

        const token = answer.map?.['x-auth'] || storedToken;
        await storage.set('token', token);
        if (answer.data) {
          await storage.set('userData', JSON.stringify(answer.data));
          userRestored.emit({ userData: answer.data });
        }
        update({ authState: true, token });
      },

      async updateAppVersion(getInstalled?: () => Promise<HotUpdateVersionInfo | null | undefined>) {
        const native = device.appVersion;
        if (native) update({ appVersion: native });
        const installed = await getInstalled?.();
        if (!installed) return;
        update({
          hotUpdateVersionInfo: installed,
          appVersion: installed.name ? `${native}.${installed.name}` : native,
        });
      },
    };
  },
});

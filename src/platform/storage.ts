import AsyncStorage from '@react-native-async-storage/async-storage';
import * as SecureStore from 'expo-secure-store';
import { toast } from './toast';

export interface KeyValueStorage {
  get(key: string): Promise<string | null>;
  set(key: string, value: string): Promise<void>;
  remove(key: string): Promise<void>;
}

const isSecret = (key: string) => key === 'token';

/** As known in this run. Android's keystore fails now and then, and a call without its token ends the sign-in. */
const secrets = new Map<string, string | null>();

/** One that the keystore cannot decrypt must not lock the user out: every call reads the token, the log-in too. */
async function readSecret(key: string) {
  if (!secrets.has(key)) {
    const read = () => SecureStore.getItemAsync(key);
    try {
      const stored = await read().catch(read);
      // It may have been set meanwhile.
      if (!secrets.has(key)) secrets.set(key, stored);
    } catch (error) {
      console.warn('The secure store could not be read:', error);
    }
  }
  return secrets.get(key) ?? null;
}

/** What the keystore cannot encrypt is good for this run only, and is never written elsewhere. */
async function writeSecret(key: string, value: string) {
  const isRenewal = Boolean(secrets.get(key));
  secrets.set(key, value);
  try {
    await SecureStore.setItemAsync(key, value);
  } catch (error) {
    console.warn('The secure store could not be written:', error);
    if (!isRenewal) toast.warning('本机无法保存登录状态，下次打开时请重新登录');
  }
}

async function removeSecret(key: string) {
  secrets.set(key, null);
  await SecureStore.deleteItemAsync(key);
}

export const storage: KeyValueStorage = {
  get: (key) => (isSecret(key) ? readSecret(key) : AsyncStorage.getItem(key)),
  set: (key, value) => (isSecret(key) ? writeSecret(key, value) : AsyncStorage.setItem(key, value)),
  remove: (key) => (isSecret(key) ? removeSecret(key) : AsyncStorage.removeItem(key)),
};

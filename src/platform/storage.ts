import AsyncStorage from '@react-native-async-storage/async-storage';
import * as SecureStore from 'expo-secure-store';

export interface KeyValueStorage {
  get(key: string): Promise<string | null>;
  set(key: string, value: string): Promise<void>;
  remove(key: string): Promise<void>;
}

const isSecret = (key: string) => key === 'token';

/** Every call reads the token, the log-in too: one that the keystore cannot decrypt must not lock the user out. */
const readSecret = (key: string) =>
  SecureStore.getItemAsync(key).catch((error: unknown) => {
    console.warn('The secure store could not be read:', error);
    return null;
  });

export const storage: KeyValueStorage = {
  get: (key) => (isSecret(key) ? readSecret(key) : AsyncStorage.getItem(key)),
  set: (key, value) => (isSecret(key) ? SecureStore.setItemAsync(key, value) : AsyncStorage.setItem(key, value)),
  remove: (key) => (isSecret(key) ? SecureStore.deleteItemAsync(key) : AsyncStorage.removeItem(key)),
};

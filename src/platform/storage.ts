import AsyncStorage from '@react-native-async-storage/async-storage';
import * as SecureStore from 'expo-secure-store';
import { heldInMemory } from './heldInMemory';

const isSecret = (key: string) => key === 'token';

/** Android's keystore fails now and then, and a call without its token ends the sign-in. */
function readSecret(key: string) {
  const read = () => SecureStore.getItemAsync(key);
  return read().catch(read);
}

export const storage = heldInMemory(
  {
    get: (key) => (isSecret(key) ? readSecret(key) : AsyncStorage.getItem(key)),
    set: (key, value) => (isSecret(key) ? SecureStore.setItemAsync(key, value) : AsyncStorage.setItem(key, value)),
    remove: (key) => (isSecret(key) ? SecureStore.deleteItemAsync(key) : AsyncStorage.removeItem(key)),
  },
  isSecret,
);

/*
 * Makes the keystore and the plain store fail on purpose and checks that `storage` still answers,
 * from what it has read or been given in this run. The last test checks which store receives the
 * token.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';
import * as SecureStore from 'expo-secure-store';
import { storage } from './storage';
import { visibleToast } from './toast';

const FAILURE = new Error('KeyStore exception');

jest.useFakeTimers();
beforeEach(() => void jest.spyOn(console, 'warn').mockImplementation());
afterEach(() => jest.restoreAllMocks());

test('a keystore that cannot be read locks nobody out, and hides the token only until it has been read once', async () => {
  // Written past `storage`, which therefore has no earlier value to fall back on when the first
  // read fails.
  await SecureStore.setItemAsync('token', 'abc');
  const read = jest.spyOn(SecureStore, 'getItemAsync').mockRejectedValue(FAILURE);
  expect(await storage.get('token')).toBeNull();
  read.mockRestore();
  // Only one read fails here, so 'abc' shows that `storage` tries again.
  jest.spyOn(SecureStore, 'getItemAsync').mockRejectedValueOnce(FAILURE);
  expect(await storage.get('token')).toBe('abc');
  // From here on every read fails, so the value must be the one read before.
  jest.spyOn(SecureStore, 'getItemAsync').mockRejectedValue(FAILURE);
  expect(await storage.get('token')).toBe('abc');
});

test('what the phone refuses to store is good for this run, and the user is told once', async () => {
  // The previous test left the same 'abc' behind, which could otherwise pass for the value set
  // below.
  await storage.remove('token');
  jest.spyOn(SecureStore, 'setItemAsync').mockRejectedValue(FAILURE);
  jest.mocked(AsyncStorage.setItem).mockRejectedValueOnce(FAILURE).mockRejectedValueOnce(FAILURE);
  jest.mocked(AsyncStorage.removeItem).mockRejectedValueOnce(FAILURE);
  const told = jest.fn();
  visibleToast.subscribe(told);
  for (const key of ['identity', 'token']) await storage.set(key, 'abc');
  await storage.set('userData', '{}');
  await storage.remove('userData');
  expect([await storage.get('identity'), await storage.get('token')]).toEqual(['abc', 'abc']);
  expect(await storage.get('userData')).toBeNull();
  expect(told).toHaveBeenCalledTimes(1);
  // Nothing reached the plain store, so the identity read above came from memory.
  expect(await AsyncStorage.getAllKeys()).toEqual([]);
});

test('the token never reaches the plain store', async () => {
  await storage.set('token', 'abc');
  await storage.set('identity', 'driver');
  expect(await AsyncStorage.getAllKeys()).toEqual(['identity']);
  expect(await storage.get('token')).toBe('abc');
  await storage.remove('token');
  expect(await storage.get('token')).toBeNull();
});

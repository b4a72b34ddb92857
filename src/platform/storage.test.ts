import AsyncStorage from '@react-native-async-storage/async-storage';
import * as SecureStore from 'expo-secure-store';
import { storage } from './storage';
import { visibleToast } from './toast';

const FAILURE = new Error('KeyStore exception');

beforeEach(() => void jest.spyOn(console, 'warn').mockImplementation());
afterEach(() => jest.restoreAllMocks());

test('a keystore that cannot be read locks nobody out, and hides the token only until it has been read once', async () => {
  await SecureStore.setItemAsync('token', 'abc');
  const read = jest.spyOn(SecureStore, 'getItemAsync').mockRejectedValue(FAILURE);
  expect(await storage.get('token')).toBeNull();
  read.mockRestore();
  jest.spyOn(SecureStore, 'getItemAsync').mockRejectedValueOnce(FAILURE);
  expect(await storage.get('token')).toBe('abc');
  jest.spyOn(SecureStore, 'getItemAsync').mockRejectedValue(FAILURE);
  expect(await storage.get('token')).toBe('abc');
});

test('a token that the keystore cannot encrypt is good for this run, and the user is told at the log-in', async () => {
  await storage.remove('token');
  jest.spyOn(SecureStore, 'setItemAsync').mockRejectedValue(FAILURE);
  await storage.set('token', 'abc');
  expect(visibleToast.get()).toMatchObject({ kind: 'warning' });
  expect(await storage.get('token')).toBe('abc');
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

import AsyncStorage from '@react-native-async-storage/async-storage';
import * as SecureStore from 'expo-secure-store';
import { storage } from './storage';

test('the token never reaches the plain store', async () => {
  await storage.set('token', 'abc');
  await storage.set('identity', 'driver');
  expect(await AsyncStorage.getAllKeys()).toEqual(['identity']);
  expect(await storage.get('token')).toBe('abc');
  await storage.remove('token');
  expect(await storage.get('token')).toBeNull();
});

test('a token that the keystore cannot decrypt counts as none', async () => {
  jest.spyOn(console, 'warn').mockImplementation();
  jest.spyOn(SecureStore, 'getItemAsync').mockRejectedValueOnce(new Error('Could not decrypt the value'));
  expect(await storage.get('token')).toBeNull();
});

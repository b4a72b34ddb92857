import AsyncStorage from '@react-native-async-storage/async-storage';
import { storage } from './storage';

test('the token never reaches the plain store', async () => {
  await storage.set('token', 'abc');
  await storage.set('identity', 'driver');
  expect(await AsyncStorage.getAllKeys()).toEqual(['identity']);
  expect(await storage.get('token')).toBe('abc');
  await storage.remove('token');
  expect(await storage.get('token')).toBeNull();
});

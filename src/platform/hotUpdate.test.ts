/*
 * Checks that the update client stays idle until a certificate is set, even though the mocked
 * server always offers an update.
 */
import * as Updates from 'expo-updates';
import { hotUpdateClient } from './hotUpdate';
import { settings } from './settings';

jest.mock('expo-updates', () => ({
  isEnabled: true,
  checkForUpdateAsync: jest.fn(async () => ({ isAvailable: true })),
  fetchUpdateAsync: jest.fn(async () => ({ isNew: true })),
}));

test('code is fetched only when a certificate checks it', async () => {
  expect([(await hotUpdateClient.check()).update, await hotUpdateClient.download()]).toEqual([false, false]);
  expect(Updates.fetchUpdateAsync).not.toHaveBeenCalled();

  // The client reads the setting at each call, so changing the shared object is enough.
  Object.assign(settings, { HOT_UPDATE_CERTIFICATE: 'certificate.pem' });
  expect([(await hotUpdateClient.check()).update, await hotUpdateClient.download()]).toEqual([true, true]);
});

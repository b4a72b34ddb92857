/*
 * Mounts the gate under fake timers, with the version request, the permission request and the
 * update client mocked, and checks when the tree appears and which calls go out. Before each test
 * a token is stored and `authToken` is made to set `authState`, so the gate opens unless a test
 * overrides that. `start` then lets 800 ms pass, which is the wait inside `runHotUpdate`, so what
 * follows sees the check either finished or in its download.
 */
import { act, render, screen } from '@testing-library/react-native';
import { View } from 'react-native';
import { getCurrentHotVersion } from '@/core/api/versions';
import { globalModel } from '@/core/models/global';
import { requestPhonePermission } from '@/core/permissions';
import { hotUpdateClient } from '@/platform/hotUpdate';
import { storage } from '@/platform/storage';
import { Providers } from '../Providers';
import { AuthLoadingScreen } from './AuthLoadingScreen';

jest.useFakeTimers();
jest.mock('@/core/api/versions');
jest.mock('@/core/permissions');
jest.mock('@/platform/hotUpdate');
// In production the update is applied without a dialog. Otherwise the check would wait for a
// button that no test presses.
jest.mock('@/platform/settings', () => ({ ...jest.requireActual('@/platform/settings'), isProduction: true }));
jest.spyOn(console, 'warn').mockImplementation();

const client = jest.mocked(hotUpdateClient);
const authToken = jest.spyOn(globalModel, 'authToken');
const pass = (milliseconds: number) => act(() => jest.advanceTimersByTimeAsync(milliseconds));
const showsTree = () => screen.queryByTestId('tree') !== null;

async function start({ wanted = '8', withoutLoading = false } = {}) {
  jest.mocked(getCurrentHotVersion).mockResolvedValue({ code: 1, data: wanted });
  render(
    <AuthLoadingScreen withoutLoading={withoutLoading}>
      <View testID="tree" />
    </AuthLoadingScreen>,
    { wrapper: Providers },
  );
  await pass(800);
}

beforeEach(async () => {
  await storage.set('token', 'valid');
  // The model outlives a test, so an `authState` left over from the last one would open the gate
  // by itself.
  globalModel.resetState();
  authToken.mockImplementation(async () => globalModel.update({ authState: true }));
  client.getInstalledVersion.mockResolvedValue({ name: '7' });
  client.check.mockResolvedValue({ update: true });
});

test('a route handed in by the native side shows at once, and nothing is asked', async () => {
  await start({ withoutLoading: true });
  expect(showsTree()).toBe(true);
  for (const step of [authToken, requestPhonePermission, getCurrentHotVersion]) expect(step).not.toHaveBeenCalled();
});

test('the installed version needs no update; a log-in asks again', async () => {
  await start({ wanted: '7' });
  expect(client.check).not.toHaveBeenCalled();
  expect(globalModel.getState().appVersion).toBe('1.0.0.7');
  act(() => globalModel.update({ loginHotUpdateTick: 1 }));
  // The recheck comes 400 ms after the log-in and then waits 800 ms for itself, 1200 in all. At
  // 1199 the second request must still be out of sight.
  await pass(1199);
  expect(getCurrentHotVersion).toHaveBeenCalledTimes(1);
  await pass(100);
  expect(getCurrentHotVersion).toHaveBeenCalledTimes(2);
});

test.each([
  ['succeeds', () => true, 1],
  ['yields nothing', () => false, 0],
  ['fails', () => Promise.reject(new Error('offline')), 0],
])('Production hides the tree only until the download %s', async (_, outcome, switches) => {
  // `outcome` is called only when the timer fires, so the rejected promise of the last row is not
  // created before something handles it.
  client.download.mockImplementation(() => new Promise((resolve) => setTimeout(() => resolve(outcome()), 5000)));
  await start();
  expect(showsTree()).toBe(false);
  await pass(5000);
  expect(showsTree()).toBe(true);
  expect(client.switchVersion).toHaveBeenCalledTimes(switches);
});

test('a token check that throws still lets the user in to sign in', async () => {
  // The mock never touches the model here, so the tree can show only because the gate sets
  // `authState` itself after the error.
  authToken.mockRejectedValue(new Error('keystore'));
  await start({ wanted: '' });
  expect(showsTree()).toBe(true);
});

/*
 * Runs the gate with the app's own picker, permission and update wrappers over mocked system
 * modules, and checks which returns to the foreground may restart the app. The set-up mounts a
 * form behind the gate, lets the check at mount go by and types an amount. From then on a check
 * finds version 8, so a restart or a second version request shows that a return was taken as a
 * real one.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { getDocumentAsync } from 'expo-document-picker';
import { launchCameraAsync, launchImageLibraryAsync } from 'expo-image-picker';
import * as Updates from 'expo-updates';
// biome-ignore lint/correctness/useReactNativePlatformComponents: the tests run as Android
import { AppState, type AppStateStatus, PermissionsAndroid, TextInput } from 'react-native';
import { getCurrentHotVersion } from '@/core/api/versions';
import { globalModel } from '@/core/models/global';
import { pickDocument } from '@/platform/documentPicker';
import { imagePicker } from '@/platform/imagePicker';
import { requestPermissions } from '@/platform/permissions';
import { storage } from '@/platform/storage';
import { Providers } from '../Providers';
import { AuthLoadingScreen } from './AuthLoadingScreen';

jest.useFakeTimers();
jest.mock('@/core/api/versions');
jest.mock('@/core/permissions');
jest.mock('@/platform/settings', () => {
  const actual = jest.requireActual('@/platform/settings');
  return { ...actual, isProduction: true, settings: { ...actual.settings, HOT_UPDATE_CERTIFICATE: 'certificate.pem' } };
});
jest.mock('expo-updates', () => ({
  isEnabled: true,
  isEmbeddedLaunch: true,
  checkForUpdateAsync: async () => ({ isAvailable: true }),
  fetchUpdateAsync: jest.fn(),
  reloadAsync: jest.fn(),
}));
jest.mock('expo-document-picker', () => ({ getDocumentAsync: jest.fn() }));
jest.mock('expo-image-picker', () => ({
  ...jest.requireActual('expo-image-picker'),
  launchCameraAsync: jest.fn(),
  launchImageLibraryAsync: jest.fn(),
}));
jest.spyOn(console, 'warn').mockImplementation();

const download: jest.SpyInstance = jest.mocked(Updates.fetchUpdateAsync);
const pass = (milliseconds: number) => act(() => jest.advanceTimersByTimeAsync(milliseconds));

function moveApp(state: AppStateStatus) {
  // Plays the system's part by calling the listeners found in the mock's recorded calls. A
  // listener that was removed since is still on that record and is called too.
  for (const [, listener] of jest.mocked(AppState.addEventListener).mock.calls) listener(state);
}

async function leaveAndReturn() {
  moveApp('background');
  moveApp('active');
  // The check sleeps for 800 ms before it asks for the version, so a shorter pass would end before
  // the download starts.
  await pass(800);
}

/** The user is at work in a form when an update comes out. */
beforeEach(async () => {
  await storage.set('token', 'valid');
  jest.spyOn(globalModel, 'authToken').mockImplementation(async () => globalModel.update({ authState: true }));
  // The first answer is used up by the check at mount. The later ones name version 8, so the next
  // check is the one that finds an update.
  jest
    .mocked(getCurrentHotVersion)
    .mockResolvedValueOnce({ code: 1, data: '' })
    .mockResolvedValue({ code: 1, data: '8' });
  download.mockResolvedValue({ isNew: true });
  render(
    <AuthLoadingScreen withoutLoading={false}>
      <TextInput aria-label="金额" />
    </AuthLoadingScreen>,
    { wrapper: Providers },
  );
  await pass(800);
  fireEvent.changeText(screen.getByLabelText('金额'), '120');
});

/**
 * The answer that the pickers give when the user backs out without choosing anything.
 */
const CANCELLED = { canceled: true, assets: null };

describe.each<[string, jest.SpyInstance, () => Promise<unknown>]>([
  ['camera', jest.mocked(launchCameraAsync), () => imagePicker.openCamera({})],
  ['album', jest.mocked(launchImageLibraryAsync), () => imagePicker.openAlbum({})],
  ['document picker', jest.mocked(getDocumentAsync), () => pickDocument(['image'])],
  ['permission dialog', jest.spyOn(PermissionsAndroid, 'requestMultiple'), () => requestPermissions(['camera'])],
])('a return from the %s', (_, system, open) => {
  // The app becomes active again 1000 ms after the call, 100 plus 900. With 500 the answer is
  // there before the return, with 1500 it comes 500 ms after it, and neither order may count as a
  // return by the user.
  test.each([500, 1500])('that answers after %d ms starts no update; the next true return does', async (delay) => {
    system.mockImplementation(() => new Promise((resolve) => setTimeout(resolve, delay, CANCELLED)));
    void open();
    await pass(100);
    moveApp('background');
    await pass(900);
    moveApp('active');
    // Far longer than the 800 ms sleep, so a check that had wrongly started would have made its
    // request by now.
    await pass(5000);
    expect(getCurrentHotVersion).toHaveBeenCalledTimes(1);

    // The errand must excuse one return only. If its mark stayed set, updates would no longer be
    // found on return.
    await leaveAndReturn();
    expect(Updates.reloadAsync).toHaveBeenCalledTimes(1);
  });
});

test('a download that fails leaves the form as it was', async () => {
  download.mockImplementation(() => new Promise((_, reject) => setTimeout(reject, 5000, new Error('offline'))));
  await leaveAndReturn();
  // The form is still mounted, but the gate hides it from accessibility during the download, and
  // the query skips hidden elements.
  expect(screen.queryByLabelText('金额')).toBeNull();
  await pass(5000);
  // The typed amount lives in the mounted input, so it would be lost if the gate took its children
  // down for the update.
  expect(screen.getByLabelText('金额')).toHaveDisplayValue('120');
  expect(Updates.reloadAsync).not.toHaveBeenCalled();
});

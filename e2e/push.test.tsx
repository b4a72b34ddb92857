import { act, fireEvent, render, screen, within } from '@testing-library/react-native';
// biome-ignore lint/correctness/useReactNativePlatformComponents: Jest runs the Android side
import { BackHandler, DeviceEventEmitter, Modal, NativeModules, PermissionsAndroid, Platform } from 'react-native';
import { globalModel } from '@/core/models/global';
import { users } from '@/core/models/users';
import { currentRoute, navigate, navigationHolder } from '@/core/navigation/root';
import { endSession } from '@/core/store/session';
import { storage } from '@/platform/storage';
import { App } from '@/shell/App';
import { REPORT } from '../devserver/features/costs/reportState';
import { DEMO_PASSWORD } from '../devserver/fleet/people';
import { Backend } from '../devserver/framework/Backend';
import { connect } from './support/connect';
import { signedInStorage } from './support/signedInStorage';
import { TEST_START } from './support/testStart';

// These two stay real, so work queued through them runs without the fake clock being moved.
jest.useFakeTimers({ now: new Date(TEST_START), doNotFake: ['nextTick', 'queueMicrotask'] });
jest.mock('@/platform/splash');
jest.spyOn(console, 'log').mockImplementation();
jest.spyOn(console, 'warn').mockImplementation();
// API level 33 is the first on which Android asks the user for the notification permission at run
// time.
jest.spyOn(Platform, 'Version', 'get').mockReturnValue(33);

const BIND = '/api/App/updateJgBindRegisterIdAndAlias';
const NOTIFICATIONS = 'android.permission.POST_NOTIFICATIONS';
const NEW_TASK = { title: '新任务', extras: { msgType: '1' }, notificationEventType: 'notificationOpened' };

/**
 * Read at each call of `getRegistrationID`, so a test can change the SDK's answer midway.
 */
let registerID = '';
const sdk = {
  init: jest.fn(),
  setKeepLongConnInBackground: jest.fn(),
  getRegistrationID: jest.fn((answer) => answer({ registerID })),
};
NativeModules.JPushModule = sdk;

/**
 * Refuses notifications alone and grants whatever else is asked for.
 */
const askPermissions = jest
  .spyOn(PermissionsAndroid, 'requestMultiple')
  .mockImplementation(async (names) =>
    Object.assign({}, ...names.map((name) => ({ [name]: name === NOTIFICATIONS ? 'denied' : 'granted' }))),
  );

const emit = (event: string, payload: object) => act(() => DeviceEventEmitter.emit(event, payload));

/** In steps, so that what each has set is drawn before the next. */
async function pass(milliseconds: number) {
  // 3000 makes twelve steps of 250. A time that is no multiple is rounded up: 600 passes 750.
  for (let passed = 0; passed < milliseconds; passed += 250) await act(() => jest.advanceTimersByTimeAsync(250));
}

/**
 * With a role the storage holds a signed-in session, without one the app starts at the sign-in
 * screen.
 */
async function install(role?: 'driver') {
  const backend = new Backend();
  connect(backend);
  // Session, sign-in state and current route live in modules that outlast a test, so they are
  // reset by hand.
  endSession();
  globalModel.update({ authState: false });
  navigationHolder.route = undefined;
  const stored = role ? signedInStorage(backend, role) : { token: '' };
  for (const [key, value] of Object.entries(stored)) await storage.set(key, value);
  return backend;
}

test('the SDK starts with the consent, a refused permission ends nothing, and a late id is bound', async () => {
  const exit = jest.spyOn(BackHandler, 'exitApp');
  const backend = await install();
  // A tap that finds nobody signed in leads nowhere.
  emit('NotificationEvent', NEW_TASK);
  render(<App />);
  await pass(3000);
  expect(currentRoute()).toBe('SignIn');
  // Until the user has consented, the SDK may be neither started nor asked for its id.
  expect(sdk.init).not.toHaveBeenCalled();
  expect(sdk.getRegistrationID).not.toHaveBeenCalled();

  fireEvent.press(screen.getByText('未同意隐私政策'));
  expect(sdk.init).toHaveBeenCalledTimes(1);
  expect(sdk.setKeepLongConnInBackground).toHaveBeenCalledWith(true);
  act(() => {
    users.updateForm({ loginName: 'driver01', password: DEMO_PASSWORD });
    void users.login();
  });
  await pass(3000);
  expect(currentRoute()).toBe('Home');
  expect(askPermissions).toHaveBeenCalledWith([NOTIFICATIONS]);
  // The notification permission was refused above, and the app must go on without it.
  expect(exit).not.toHaveBeenCalled();
  expect(backend.sent(BIND)).toEqual([]);

  // The id comes only after the sign-in; the connect event has to make the app ask for it again.
  registerID = 'late-id';
  emit('ConnectEvent', { connectEnable: true });
  await pass(2000);
  const binds = backend.sent(BIND);
  expect(binds).toContainEqual({ registerId: 'late-id' });
  emit('ConnectEvent', { connectEnable: true });
  await pass(2000);
  // The same id on a second connect must not be bound again, so the count stays where it was.
  expect(backend.sent(BIND)).toHaveLength(binds.length);
}, 120_000);

test('a tap that starts the app outlasts a slow token check', async () => {
  const backend = await install('driver');
  const answer = backend.faults.hang('/api/access/auth');
  // Sent before the app is rendered, as when the tap itself starts it, so the tap has to be kept
  // until there is a screen to go to.
  emit('NotificationEvent', NEW_TASK);
  render(<App />);
  await pass(5000);
  // Five seconds without an answer leave the app without a route; the tap may not be dropped in
  // that time.
  expect(currentRoute()).toBeUndefined();
  answer();
  await pass(3000);
  expect(currentRoute()).toBe('NewMineTask');
}, 120_000);

test('a refuelling opens in a window above an open picker, which stays, and the back key closes it', async () => {
  await install('driver');
  render(<App />);
  await pass(3000);
  act(() => navigate('NewEventReport'));
  await pass(3000);
  fireEvent.press(screen.getByText('请选择事件'));
  emit('NotificationEvent', {
    extras: { msgType: '0', id: String(REPORT.waiting) },
    notificationEventType: 'notificationArrived',
  });
  await pass(4000);
  // The order of the windows is part of the check: the picker was opened first and the page lies
  // above it.
  const [picker, page] = screen.UNSAFE_getAllByType(Modal);
  if (!picker || !page) throw new Error('There are no two windows');
  // Hidden elements are included because the picker is covered by the window above, but it has to
  // be still there.
  expect(within(picker).getByTestId('picker-sheet', { includeHiddenElements: true })).toBeTruthy();
  expect(within(page).getByText('集中加油确认')).toBeTruthy();

  // Android ends the app if a navigator detaches screens in any window but the first.
  act(() => navigate('Home'));
  await pass(2000);
  const detachable = ({ type }: { type: unknown }) => String(type).startsWith('RNSScreen');
  // Shows that the filter does find screens in the app, since the empty result for the window
  // would otherwise prove nothing.
  expect(screen.root.findAll(detachable)).not.toEqual([]);
  expect(page.findAll(detachable)).toEqual([]);

  // `requestClose` is what a `Modal` gets from Android's back key. Home was opened on top of the
  // confirmation, so the first press returns to that and the second to the report below, where the
  // picker was opened.
  for (const route of ['DriverConfitmDetail', 'NewEventReport']) {
    fireEvent(page, 'requestClose');
    await pass(1000);
    expect(currentRoute()).toBe(route);
  }
}, 120_000);

// biome-ignore lint/correctness/useReactNativePlatformComponents: Jest runs the Android side
import { Alert, BackHandler, PermissionsAndroid, Platform } from 'react-native';
import { sleep } from './async/sleep';
import { requestMediaPermission, requestPhonePermission } from './permissions';

const alert = jest.spyOn(Alert, 'alert');
const request = jest.spyOn(PermissionsAndroid, 'requestMultiple');

/**
 * Fakes the system's API level and its answers. Without `refused` the suffix is '.undefined',
 * which no name ends with, so everything is granted.
 */
function phone(apiLevel: number, refused?: string) {
  jest.spyOn(Platform, 'Version', 'get').mockReturnValue(apiLevel);
  request.mockImplementation(async (names) =>
    Object.assign({}, ...names.map((name) => ({ [name]: name.endsWith(`.${refused}`) ? 'denied' : 'granted' }))),
  );
}

test.each([
  [33, ['CAMERA']],
  [32, ['WRITE_EXTERNAL_STORAGE', 'CAMERA']],
])('API level %i is asked for %j at once', async (apiLevel, names) => {
  phone(apiLevel);
  await requestMediaPermission();
  // One call with the whole list is expected, not one call for each permission.
  expect(request.mock.calls).toEqual([[names.map((name) => `android.permission.${name}`)]]);
});

test.each([
  ['WRITE_EXTERNAL_STORAGE', 0],
  ['CAMERA', 1],
  ['ACCESS_FINE_LOCATION', 1],
])('refusing %s at start ends the app %i times', async (refused, exits) => {
  const exit = jest.spyOn(BackHandler, 'exitApp').mockImplementation();
  phone(32, refused);
  await requestPhonePermission();
  // Presses the first button of the alert. When only storage is refused no alert appears, so the
  // optional chain does nothing and the count stays 0.
  alert.mock.calls[0]?.[2]?.[0]?.onPress?.();
  expect(exit).toHaveBeenCalledTimes(exits);
});

test('a request that fails is shown and does not reject', async () => {
  request.mockRejectedValue(new Error('Tried to use permissions API while not attached'));
  await requestMediaPermission();
  expect(alert.mock.calls[0]?.[0]).toBe('权限不足，请检查系统授权后重试');
});

test('a request waits until the dialog of the one before it has been answered', async () => {
  phone(33);
  let answer = () => {};
  // Only the first request is held open; the second gets the answer set up by `phone`.
  request.mockReturnValueOnce(
    new Promise((resolve) => {
      answer = () => resolve(Object.create(null));
    }),
  );
  const both = Promise.all([requestMediaPermission(), requestMediaPermission()]);
  // Gives the second request time to reach the system, or the count of 1 would prove nothing.
  await sleep(0);
  expect(request).toHaveBeenCalledTimes(1);
  answer();
  await both;
  expect(request).toHaveBeenCalledTimes(2);
});

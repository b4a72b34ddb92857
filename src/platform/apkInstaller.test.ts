import { File } from 'expo-file-system';
import { startActivityAsync } from 'expo-intent-launcher';
import { type ApkProgress, type BtnType, NativeUpdateVersion, onApkProgress } from './apkInstaller';

jest.mock('./settings', () => ({ isProduction: true }));
jest.mock('expo-intent-launcher', () => ({ startActivityAsync: jest.fn() }));
jest.mock('expo-file-system', () => ({
  Paths: {},
  File: Object.assign(jest.fn(), {
    downloadFileAsync: jest.fn(async (_url, _file, { onProgress }) => {
      onProgress({ bytesWritten: 1, totalBytes: 3 });
      return { contentUri: 'content://update.apk' };
    }),
  }),
}));

async function press(apkUrl: string, btnType: BtnType) {
  const events: ApkProgress[] = [];
  const subscription = onApkProgress((event) => events.push(event));
  NativeUpdateVersion.update({ apkUrl, btnType });
  await new Promise(setImmediate);
  subscription.remove();
  return events;
}

test('Production fetches a package over HTTPS only', async () => {
  expect(await press('http://files/app.apk', 2)).toEqual([{ error: true }]);
  expect(File.downloadFileAsync).not.toHaveBeenCalled();
});

test('a package is downloaded once and can be installed again', async () => {
  expect(await press('https://files/app.apk', 2)).toEqual([{ percent: 33 }, { percent: 100 }, { done: true }]);
  expect(await press('https://files/app.apk', 1)).toEqual([]);
  expect(startActivityAsync).toHaveBeenCalledTimes(2);
  expect(startActivityAsync).toHaveBeenCalledWith(
    'android.intent.action.VIEW',
    expect.objectContaining({ data: 'content://update.apk' }),
  );
});

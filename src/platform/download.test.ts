/*
 * Checks the idle limit of `downloadToCache` with fake timers and a native download that never
 * settles.
 */
import { File } from 'expo-file-system';
import { downloadToCache } from './download';
import { TimeLimitError } from './timeLimit';

jest.mock('expo-file-system', () => ({ File: Object.assign(jest.fn(), { downloadFileAsync: jest.fn() }), Paths: {} }));

test('a download goes on for as long as bytes arrive, and is aborted 30 s after the last', async () => {
  jest.useFakeTimers();
  const native = jest.mocked(File.downloadFileAsync).mockReturnValue(new Promise(() => {}));
  const failed = jest.fn();
  downloadToCache('https://files.invalid/app.apk', 'update.apk').catch(failed);
  const { onProgress, signal } = native.mock.lastCall?.[2] ?? {};

  // Ten waits of 29 s make 290 s, far beyond the limit, but each report of bytes restarts the
  // clock in time.
  for (let bytesWritten = 1; bytesWritten <= 10; bytesWritten += 1) {
    await jest.advanceTimersByTimeAsync(29_000);
    onProgress?.({ bytesWritten, totalBytes: 20 });
  }
  expect(failed).not.toHaveBeenCalled();
  // Silence since the last report now reaches 30 s, which rejects the call and aborts the signal
  // handed to the native download.
  await jest.advanceTimersByTimeAsync(30_000);
  expect(failed).toHaveBeenCalledWith(expect.any(TimeLimitError));
  expect(signal?.aborted).toBe(true);
});

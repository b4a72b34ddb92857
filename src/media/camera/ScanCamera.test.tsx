/*
 * Runs ScanCamera and QrScanner against a fake expo-camera under fake timers. The tests fire
 * native events on the fake view, move the clock and the app state by hand, and read the latest
 * status that ScanCamera passes to its child function. They pin the timing of restarts, when the
 * camera is given up, and how permission, photos and scanned codes are handled.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { createRef } from 'react';
import { AppState, type AppStateStatus } from 'react-native';
import { InFrontContext } from '@/core/navigation/InFrontContext';
import { cameraAccess } from '@/platform/camera/cameraAccess';
import { visibleToast } from '@/platform/toast';
import { formatsToRead } from './codeTypes';
import { QrScanner } from './QrScanner';
import { type CameraStatus, ScanCamera, type ScanCameraHandle, type ScanCameraProps } from './ScanCamera';

const mockTakePicture = jest.fn(async (_options: object) => ({ uri: '/cache/photo.jpg', width: 3, height: 4 }));
jest.mock('expo-camera', () => ({
  CameraView: ({ ref, ...props }: { ref: React.Ref<object> }) => {
    // Loaded here because a hoisted factory may not refer to the imports above.
    const { createElement, useImperativeHandle } = require('react');
    useImperativeHandle(ref, () => ({ takePictureAsync: mockTakePicture }));
    return createElement('CameraView', props);
  },
}));

/**
 * Replaced on each render of the child, so read it afresh after every step.
 */
let seen: CameraStatus;
const preview = () => screen.queryByTestId('camera-preview');
/**
 * Throws when no preview is mounted, so it also proves that a camera is showing; preview gives
 * null instead.
 */
const report = (event: string, detail?: object) => fireEvent(screen.getByTestId('camera-preview'), event, detail);
/**
 * The async form lets promises settle between timers, so pass(0) completes a permission read
 * without moving the clock.
 */
const pass = (milliseconds: number) => act(() => jest.advanceTimersByTimeAsync(milliseconds));

async function open(props: ScanCameraProps = {}) {
  const watch = (status: CameraStatus) => {
    seen = status;
    return null;
  };
  render(<ScanCamera {...props}>{watch}</ScanCamera>);
  await pass(0);
}

/**
 * The state is set before the listener runs, so code reading either one sees the same value. It
 * calls the listener added last, which has to be the one under test.
 */
function moveApp(state: AppStateStatus) {
  AppState.currentState = state;
  act(() => jest.mocked(AppState.addEventListener).mock.lastCall?.[1](state));
}

beforeEach(() => jest.useFakeTimers());

test('a camera that never starts is restarted twice, and only a successful start earns new restarts', async () => {
  await open();
  for (const _restart of [1, 2]) {
    // With no cameraReady for 8000 ms the preview is taken down, and 800 ms later it is mounted
    // again.
    await pass(8000);
    expect([preview(), seen.status]).toEqual([null, 'PENDING_AUTHORIZATION']);
    await pass(800);
    expect(preview()).not.toBeNull();
  }
  await pass(8000);
  expect([seen.status, seen.error?.message]).toEqual(['ERROR', 'camera-init-timeout']);

  // A retry by hand does not refill the automatic restarts, so the next failure leads straight to
  // ERROR.
  act(() => seen.retryCamera());
  await pass(300);
  report('mountError', { message: 'busy' });
  expect([seen.status, seen.error?.message]).toEqual(['ERROR', 'busy']);

  // A start that succeeds cancels the timeout, which the 20 seconds show, and restores the
  // restarts: the same failure now leads to another attempt.
  report('cameraReady');
  await pass(20_000);
  expect(seen.status).toBe('READY');
  report('mountError', { message: 'busy' });
  expect(seen.status).toBe('PENDING_AUTHORIZATION');
});

test('the camera is given up in the background and opens 500 ms after the return', async () => {
  await open();
  report('cameraReady');
  moveApp('background');
  // Long enough to expose a start timer left running, which would reach ERROR after 3 × 8000 + 2 ×
  // 800 = 25,600 ms.
  await pass(30_000);
  expect([preview(), seen.status]).toEqual([null, 'PENDING_AUTHORIZATION']);
  moveApp('active');
  await pass(499);
  expect(preview()).toBeNull();
  await pass(1);
  expect(preview()).not.toBeNull();
});

test('the camera is given up to a page that opens over it', async () => {
  const beneath = (inFront: boolean) => (
    <InFrontContext value={inFront}>
      <ScanCamera />
    </InFrontContext>
  );
  render(beneath(true));
  await pass(0);
  for (const inFront of [true, false, true]) {
    screen.rerender(beneath(inFront));
    await pass(0);
    expect(preview() !== null).toBe(inFront);
  }
});

test('a refused permission is asked for once, and read again on the return from the settings', async () => {
  // The refusal covers one read, so the read after the return gets the normal answer and the
  // camera opens without a second request.
  jest.spyOn(cameraAccess, 'readPermission').mockResolvedValueOnce('denied');
  const request = jest.spyOn(cameraAccess, 'requestPermission').mockResolvedValueOnce('denied');
  await open();
  // Waiting for permission must not count as a failed start, however long it lasts.
  await pass(30_000);
  expect([preview(), seen.status]).toEqual([null, 'PENDING_AUTHORIZATION']);
  moveApp('active');
  await pass(500);
  expect(preview()).not.toBeNull();
  expect(request).toHaveBeenCalledTimes(1);
});

test('a photo comes as a file address, as null while no camera shows, and with a word when it cannot be stored', async () => {
  const ref = createRef<ScanCameraHandle>();
  await open({ ref });
  expect(await ref.current?.takePictureAsync({ quality: 0.5 })).toMatchObject({ uri: 'file:///cache/photo.jpg' });
  await ref.current?.takePictureAsync({ quality: 0 });
  // The quality is adjusted on the way: 0.5 arrives as 0.6, and 0 arrives as 0.85 instead of the
  // lowest quality.
  expect(mockTakePicture.mock.calls).toEqual([[{ quality: 0.6 }], [{ quality: 0.85 }]]);
  mockTakePicture.mockRejectedValueOnce(new Error('No space left on device'));
  expect(await ref.current?.takePictureAsync()).toBeNull();
  expect(visibleToast.get()?.message).toBe('拍照失败，请检查手机存储空间后重试');
  // The retry takes the preview down, and since no time passes there is no camera to answer.
  act(() => seen.retryCamera());
  expect(await ref.current?.takePictureAsync()).toBeNull();
});

// Spelling variants are accepted, names that cannot be used are dropped, and the first two entries
// of the long list yield a single code39. When nothing usable remains, qr is read.
test.each([
  [undefined, ['qr']],
  [['pdf417'], ['qr']],
  [
    ['code39mod43', 'CODE_39', 'ean-13', 'aztec'],
    ['code39', 'ean13'],
  ],
])('code types %j select %j', (wanted, formats) => {
  expect(formatsToRead(wanted)).toEqual(formats);
});

test('the scanner keeps its interval, skips empty codes and reads nothing while paused', async () => {
  const onScanResult = jest.fn();
  render(<QrScanner onScanResult={onScanResult} scanInterval={1500} />);
  await pass(0);
  // The empty code must not start the interval, or the read right after it would be lost.
  report('barcodeScanned', { data: '', type: 'qr' });
  // The raw text wins over data when both are present.
  report('barcodeScanned', { data: 'digest', raw: 'https://site/1', type: 'qr' });
  // 1499 + 1 reaches the interval exactly, and a read at that moment counts. The early read
  // between them is dropped without starting the interval anew.
  await pass(1499);
  report('barcodeScanned', { data: 'early', type: 'qr' });
  await pass(1);
  report('barcodeScanned', { data: 'LZGJ123', type: 'code128' });
  expect(onScanResult.mock.calls.flat()).toEqual([
    { data: 'https://site/1', type: 'QR_CODE' },
    { data: 'LZGJ123', type: 'CODE_128' },
  ]);

  // Pausing removes the handler altogether, while the preview and the torch stay on.
  screen.rerender(<QrScanner onScanResult={onScanResult} paused torchOn />);
  expect(preview()?.props).toMatchObject({ onBarcodeScanned: undefined, enableTorch: true });
});

jest.mock('@react-native-async-storage/async-storage', () =>
  require('@react-native-async-storage/async-storage/jest/async-storage-mock'),
);

jest.mock('react-native-safe-area-context', () => require('react-native-safe-area-context/jest/mock').default);

jest.mock('expo-secure-store', () => {
  const secrets = new Map<string, string>();
  return {
    getItemAsync: async (key: string) => secrets.get(key) ?? null,
    setItemAsync: async (key: string, value: string) => void secrets.set(key, value),
    deleteItemAsync: async (key: string) => void secrets.delete(key),
  };
});

jest.mock('expo-constants', () => {
  const actual = jest.requireActual('expo-constants');
  const settings = require('@/platform/buildSettings').readBuildSettings({});
  return { ...actual, __esModule: true, default: { ...actual.default, expoConfig: { extra: { settings } } } };
});

jest.mock('expo-application', () => ({ getAndroidId: () => 'test-device', nativeApplicationVersion: '1.0.0' }));

jest.mock('react-native-blob-util', () => ({
  MediaCollection: { copyToMediaStore: jest.fn() },
  fs: { scanFile: jest.fn() },
}));

// A test shows the camera a code with `fireEvent(screen.getByTestId('camera-preview'), 'barcodeScanned', { data, type })`.
jest.mock('expo-camera', () => ({ CameraView: 'CameraView' }));
jest.mock('@/platform/camera/cameraAccess', () => ({
  cameraAccess: {
    hasLens: async () => true,
    readPermission: async () => 'granted',
    requestPermission: async () => 'granted',
  },
}));

// No provider finds the phone, unless a test says otherwise.
jest.mock('@react-native-community/geolocation', () => ({
  setRNConfiguration: jest.fn(),
  getCurrentPosition: jest.fn((_found, failed) => failed({ code: 3 })),
}));

jest.mock('react-native-webview', () => ({ WebView: 'WebView' }));

jest.mock('react-native-pdf', () => 'Pdf');

// The preset leaves the app's state undefined; a test runs in the foreground.
require('react-native').AppState.currentState = 'active';

jest.mock('expo-intent-launcher', () => ({ startActivityAsync: jest.fn() }));

// Its player class extends a native one that the preset does not have.
jest.mock('@/platform/video/Video', () => ({ Video: 'Video' }));

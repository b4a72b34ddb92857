import { render, screen } from '@testing-library/react-native';
import { CameraPreview } from './CameraPreview';
import { cameraAccess } from './cameraAccess';

jest.unmock('./cameraAccess');
jest.mock('expo-device', () => ({
  hasPlatformFeatureAsync: async (feature: string) => feature === 'android.hardware.camera',
}));
jest.mock('expo-camera', () => {
  let status = 'undetermined';
  const Camera = {
    getCameraPermissionsAsync: async () => ({ status }),
    async requestCameraPermissionsAsync() {
      status = 'granted';
      return { status };
    },
  };
  return { Camera, CameraView: 'CameraView' };
});

test('a phone with a back lens only is asked for its camera', async () => {
  expect([await cameraAccess.hasLens('back'), await cameraAccess.hasLens('front')]).toEqual([true, false]);
  expect(await cameraAccess.readPermission()).toBe('undetermined');
  expect(await cameraAccess.requestPermission()).toBe('granted');
  expect(await cameraAccess.readPermission()).toBe('granted');
});

test("pictures are not taken at the sensor's full size", () => {
  render(<CameraPreview lens="back" torch={false} audio={false} formats={[]} onReady={() => {}} onError={() => {}} />);
  // Android's side ignores any other spelling, and a `ratio` would put bars around the live picture.
  expect(screen.getByTestId('camera-preview')).toHaveProp('pictureSize', '1920x1080');
  expect(screen.getByTestId('camera-preview')).not.toHaveProp('ratio');
});

import { Camera } from 'expo-camera';
import { hasPlatformFeatureAsync } from 'expo-device';
import { runErrand } from '../errand';
import type { CameraPermission, Lens } from './types';

const LENS_FEATURES = { back: 'android.hardware.camera', front: 'android.hardware.camera.front' };

export const cameraAccess = {
  hasLens: (lens: Lens): Promise<boolean> => hasPlatformFeatureAsync(LENS_FEATURES[lens]),
  readPermission: async (): Promise<CameraPermission> => (await Camera.getCameraPermissionsAsync()).status,
  requestPermission: async (): Promise<CameraPermission> =>
    (await runErrand(Camera.requestCameraPermissionsAsync)).status,
};

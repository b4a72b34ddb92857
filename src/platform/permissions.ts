// biome-ignore lint/correctness/useReactNativePlatformComponents: a browser gets permissions.web.ts instead
import { type Permission, PermissionsAndroid, Platform } from 'react-native';
import { runErrand } from './errand';

export type PermissionKind = 'storage' | 'camera' | 'location' | 'notifications';

export const ANDROID_13 = 33;

const PERMISSIONS: Record<PermissionKind, Permission> = {
  storage: 'android.permission.WRITE_EXTERNAL_STORAGE',
  camera: 'android.permission.CAMERA',
  location: 'android.permission.ACCESS_FINE_LOCATION',
  notifications: 'android.permission.POST_NOTIFICATIONS',
};

/** From Android 13 on, the system's picker hands over what the user picks, and asking to read the rest is in vain. */
const isNeeded = (kind: PermissionKind) => kind !== 'storage' || Number(Platform.Version) < ANDROID_13;

let lastRequest: Promise<unknown> = Promise.resolve();

/** Android takes one request at a time: one made while its dialog is open is refused unseen, or never answered. */
function requestInTurn(permissions: Permission[]) {
  const request = lastRequest.then(() => runErrand(() => PermissionsAndroid.requestMultiple(permissions)));
  lastRequest = request.catch(() => undefined);
  return request;
}

/** Asks for all of them in one request and yields those that the app now has. */
export async function requestPermissions(kinds: PermissionKind[]): Promise<PermissionKind[]> {
  const wanted = new Set(kinds.filter(isNeeded).map((kind) => PERMISSIONS[kind]));
  // From Android 12 on, a request for the fine location alone may be ignored.
  if (kinds.includes('location')) wanted.add('android.permission.ACCESS_COARSE_LOCATION');
  const answers = await requestInTurn([...wanted]);
  return kinds.filter((kind) => !isNeeded(kind) || answers[PERMISSIONS[kind]] === 'granted');
}

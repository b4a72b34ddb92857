// biome-ignore lint/correctness/useReactNativePlatformComponents: a browser gets permissions.web.ts instead
import { type Permission, PermissionsAndroid, Platform } from 'react-native';
import { runErrand } from './errand';

export type PermissionKind = 'images' | 'videos' | 'camera' | 'location' | 'notifications';

export const ANDROID_13 = 33;

function androidPermission(kind: PermissionKind): Permission {
  if (kind === 'camera') return 'android.permission.CAMERA';
  if (kind === 'location') return 'android.permission.ACCESS_FINE_LOCATION';
  if (kind === 'notifications') return 'android.permission.POST_NOTIFICATIONS';
  if (Number(Platform.Version) < ANDROID_13) return 'android.permission.WRITE_EXTERNAL_STORAGE';
  return kind === 'images' ? 'android.permission.READ_MEDIA_IMAGES' : 'android.permission.READ_MEDIA_VIDEO';
}

let lastRequest: Promise<unknown> = Promise.resolve();

/** Android takes one request at a time: one made while its dialog is open is refused unseen, or never answered. */
function requestInTurn(permissions: Permission[]) {
  const request = lastRequest.then(() => runErrand(() => PermissionsAndroid.requestMultiple(permissions)));
  lastRequest = request.catch(() => undefined);
  return request;
}

/** Asks for all of them in one request and yields those that were granted. */
export async function requestPermissions(kinds: PermissionKind[]): Promise<PermissionKind[]> {
  const wanted = new Set(kinds.map(androidPermission));
  // From Android 12 on, a request for the fine location alone may be ignored.
  if (kinds.includes('location')) wanted.add('android.permission.ACCESS_COARSE_LOCATION');
  const answers = await requestInTurn([...wanted]);
  return kinds.filter((kind) => answers[androidPermission(kind)] === 'granted');
}

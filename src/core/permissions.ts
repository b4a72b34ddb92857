import { exitApp } from '@/platform/exitApp';
import { type PermissionKind, requestPermissions } from '@/platform/permissions';
import { showAlert } from './alerts';
import { formatUserErrorMessage, messageOf } from './errorMessage';

/** Callers are not told the answers: the camera, file or location call that follows fails on its own. */
async function ask(kinds: PermissionKind[], onAnswer?: (granted: PermissionKind[]) => void): Promise<void> {
  try {
    const granted = await requestPermissions(kinds);
    onAnswer?.(granted);
  } catch (error) {
    showAlert(formatUserErrorMessage(messageOf(error)));
  }
}

/** What the app cannot work without; refusing the camera or the position ends it. */
export const requestPhonePermission = () =>
  ask(['storage', 'camera', 'location'], (granted) => {
    if (granted.includes('camera') && granted.includes('location')) return;
    showAlert('需要您同意位置、摄像头授权才能正常体验APP功能。', exitApp);
  });

export const requestMediaPermission = () => ask(['storage', 'camera']);

export const requestImagePermission = requestMediaPermission;

export const requestVideoPermission = requestMediaPermission;

export const requestAddressPermission = () =>
  ask(['location'], (granted) => console.log(`是否同意定位权限: ${granted.includes('location') ? '是' : '否'}\n`));

import type { PermissionKind } from './permissions';
import { addPhoneControls } from './phone';
import { isProduction } from './settings';

declare module './phone' {
  interface PhoneControls {
    /** The permissions that the user refuses from now on, also after a restart. */
    refusePermissions(kinds: PermissionKind[]): void;
  }
}

const REFUSED_KEY = 'phone.refusedPermissions';

addPhoneControls({ refusePermissions: (kinds) => sessionStorage.setItem(REFUSED_KEY, kinds.join()) });

/** A browser asks for the camera and the position when they are first used, and needs no leave to pick a file. */
export async function requestPermissions(kinds: PermissionKind[]): Promise<PermissionKind[]> {
  if (isProduction) return kinds;
  const refused = sessionStorage.getItem(REFUSED_KEY)?.split(',') ?? [];
  return kinds.filter((kind) => !refused.includes(kind));
}

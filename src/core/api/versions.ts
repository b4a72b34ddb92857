/*
 * Binds the version endpoints to typed calls, each with its path, body and answer. The app update
 * check uses two of them in turn: selectCheckAppUpdateVersion names the newest version, and only
 * if that is newer than the installed one does appCodeSelect fetch the releases.
 */
import { postForm, postJson } from '../http/endpoints';
import type { PhoneDescription } from '../phoneDescription';

export interface VersionCheck extends PhoneDescription {
  empId?: string;
  phoneSystemType: string;
}

export interface ReleaseQuery {
  appCode: string;
  deviceNo: string;
  isAll: number;
  versionNum: string;
}

/**
 * Any field may be missing, so a reader checks before use: checkAppUpdate offers nothing unless
 * takesPackageFrom accepts the attachAddress.
 */
export interface Release {
  versionNum?: string;
  versionShort?: string;
  changelog?: string;
  releaseContent?: string;
  attachAddress?: string;
}

export interface SystemInfo {
  /** "YYYY-MM-DD HH:mm:ss" in the phone's time zone, like the end. */
  startDisableTime?: string | null;
  endDisableTime?: string | null;
  textContent?: string | null;
}

export const getSystemInfo = postJson<void, SystemInfo>('/api/version/getSystemInfo', { outlivesSignIn: true });
export const getCurrentHotVersion = postJson<void, string>('/api/version/getCurrent');
export const selectCheckAppUpdateVersion = postJson<VersionCheck, { phoneAppVersionNewest?: string }>(
  '/api/App/selectCheckAppUpdateVersion',
);
export const appCodeSelect = postJson<ReleaseQuery, Release[]>('/api/version/appCodeSelect');
export const selectPdaAppUpdate = postForm<Record<string, string>>('/api/App/selectPdaAppUpdate');

import { takesPackageFrom } from '@/platform/apkInstaller';
import { device } from '@/platform/device';
import type { Release } from './api/versions';
import { dataOf, tulvFetch } from './http/envelope';
import { basicData } from './models/basicData';
import { describePhone } from './phoneDescription';
import type { UserData } from './user';

export interface AppUpdateCheckResult {
  hasUpdate: boolean;
  installUrl?: string;
  appInfo?: Release;
  promote?: number;
  error?: unknown;
}

interface Asker {
  userData: UserData | null;
  token: string | null;
}

const segmentsOf = (version: string) => /^\d+(\.\d+)*/.exec(version.trim())?.[0].split('.').map(Number);

/** Compares segment by segment, as numbers. A version that cannot be read is never newer. */
export function isNewerVersion(candidate: string, installed: string): boolean {
  const [next, current] = [segmentsOf(candidate), segmentsOf(installed)];
  if (!next || !current) return false;
  const difference = next.map((segment, index) => segment - (current[index] ?? 0)).find((step) => step !== 0);
  return difference !== undefined && difference > 0;
}

/** Asks whether a newer APK is to be offered. It never rejects: a failure is in the result. */
export async function checkAppUpdate({ userData, token }: Asker): Promise<AppUpdateCheckResult> {
  if (!token) return { hasUpdate: false };
  try {
    const phone = { ...(await describePhone()), empId: userData?.code, phoneSystemType: 'WHETHER_YES' };
    const newest = dataOf(await basicData.selectCheckAppUpdateVersion(phone))?.phoneAppVersionNewest;
    if (!isNewerVersion(newest ?? '', device.appVersion)) return { hasUpdate: false };

    const query = { appCode: 'zuv_ava', deviceNo: device.uniqueId, isAll: 10, versionNum: device.appVersion };
    const release = (await tulvFetch(basicData.appCodeSelect, query)).data?.[0];
    if (!release || release.versionNum === device.appVersion) return { hasUpdate: false };
    // The prompt covers the app for good, so it must lead somewhere.
    if (!takesPackageFrom(release.attachAddress)) return { hasUpdate: false };
    return { hasUpdate: true, installUrl: release.attachAddress, appInfo: release, promote: 2 };
  } catch (error) {
    return { hasUpdate: false, error };
  }
}

/** The check, answered as the properties of `ControlledFirUpdate`. */
export async function checkAndShowFirUpdateModal(asker: Asker): Promise<AppUpdateCheckResult & { show: boolean }> {
  const result = await checkAppUpdate(asker);
  return { ...result, show: result.hasUpdate };
}

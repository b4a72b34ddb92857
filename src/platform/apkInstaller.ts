import { type ApkFile, downloadApk } from './apkFile';
import type { Subscription } from './emitter';
import { emitModuleEvent, findNativeModule, listenToModule } from './nativeModule';
import { isProduction } from './settings';

/** The update prompt's button state, as the installer is told it. */
export const BTN_TYPE = { downloading: 0, downloaded: 1, ready: 2, failed: 3 } as const;
export type BtnType = (typeof BTN_TYPE)[keyof typeof BTN_TYPE];

export interface ApkProgress {
  percent?: number;
  done?: unknown;
  error?: unknown;
}

interface Installer {
  update(request: { apkUrl: string; btnType: BtnType }): void;
}

const PROGRESS_EVENT = 'DownloadApkProgress';
const report = (progress: ApkProgress) => emitModuleEvent(PROGRESS_EVENT, progress);

let downloaded: ApkFile | undefined;
let downloading = false;

async function download(apkUrl: string): Promise<ApkFile> {
  downloaded = undefined;
  downloading = true;
  try {
    const file = await downloadApk(apkUrl, (received, total) => {
      if (total > 0) report({ percent: Math.min(100, Math.floor((received / total) * 100)) });
    });
    report({ percent: 100 });
    report({ done: true });
    return file;
  } finally {
    downloading = false;
  }
}

const ownInstaller: Installer = {
  async update({ apkUrl, btnType }) {
    // A second prompt follows the running download through its events.
    if (downloading) return;
    try {
      if (btnType !== BTN_TYPE.downloaded || !downloaded) downloaded = await download(apkUrl);
      await downloaded.install();
    } catch {
      report({ error: true });
    }
  },
};

const installer = findNativeModule<Installer>('NativeUpdateVersion') ?? ownInstaller;

/** Production takes a package over HTTPS only: over plain HTTP anyone on the way could swap it. */
export const takesPackageFrom = (address?: string | null): boolean =>
  isProduction ? /^https:\/\//i.test(address ?? '') : Boolean(address);

export const NativeUpdateVersion: Installer = {
  update(request) {
    if (takesPackageFrom(request.apkUrl)) installer.update(request);
    else report({ error: true });
  },
};

export const onApkProgress = (listener: (progress: ApkProgress) => void): Subscription =>
  listenToModule('NativeUpdateVersion', PROGRESS_EVENT, listener);

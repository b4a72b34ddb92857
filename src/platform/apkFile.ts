import { startActivityAsync } from 'expo-intent-launcher';
import { downloadToCache, type ReportBytes } from './download';

/** A downloaded package. */
export interface ApkFile {
  install(): Promise<void>;
}

const FLAG_GRANT_READ_URI_PERMISSION = 1;

export async function downloadApk(url: string, report: ReportBytes): Promise<ApkFile> {
  const file = await downloadToCache(url, 'update.apk', { report });
  return {
    async install() {
      await startActivityAsync('android.intent.action.VIEW', {
        data: file.contentUri,
        type: 'application/vnd.android.package-archive',
        flags: FLAG_GRANT_READ_URI_PERMISSION,
      });
    },
  };
}

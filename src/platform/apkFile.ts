import { File, Paths } from 'expo-file-system';
import { startActivityAsync } from 'expo-intent-launcher';

/** A downloaded package. */
export interface ApkFile {
  install(): Promise<void>;
}

export type ReportBytes = (received: number, total: number) => void;

const FLAG_GRANT_READ_URI_PERMISSION = 1;

export async function downloadApk(url: string, report: ReportBytes): Promise<ApkFile> {
  const file = await File.downloadFileAsync(url, new File(Paths.cache, 'update.apk'), {
    idempotent: true,
    onProgress: ({ bytesWritten, totalBytes }) => report(bytesWritten, totalBytes),
  });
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

import type { ApkFile } from './apkFile';
import type { ReportBytes } from './download';
import { downloadBlob } from './downloadBlob.web';
import { recordHistory } from './phone';

/** A browser cannot install the package, so it saves it. */
export async function downloadApk(url: string, report: ReportBytes): Promise<ApkFile> {
  const href = URL.createObjectURL(await downloadBlob(url, { report }));
  return {
    async install() {
      recordHistory('installed', url);
      Object.assign(document.createElement('a'), { href, download: 'update.apk' }).click();
    },
  };
}

import type { DownloadOptions } from '@/platform/download';
import { downloadCache } from '@/platform/downloadCache';

export const NOT_A_PDF = '下载结果不是有效PDF文件';

let downloads = 0;

export const cachedPdfName = (cacheKey: string | number | null | undefined, uri: string) =>
  `${String(cacheKey || uri || 'document').replace(/[^\w-]/g, '_')}.pdf`;

export async function validatePdfFile(name: string) {
  const header = (await downloadCache.readStart(name, 8)) ?? '';
  if (!header.startsWith('%PDF-')) throw new Error(`${NOT_A_PDF}，header=${header.trim() || 'empty'}`);
}

/** A file that cannot be deleted must not hide the failure that is being reported. */
export const discardPdf = (name: string) => downloadCache.remove(name).catch(console.warn);

async function downloadPdf(uri: string, name: string, options: DownloadOptions) {
  // Each load has a file of its own, so that a cancelled load or a second viewer cannot spoil this one.
  const partial = `${name}.${++downloads}.download`;
  try {
    const status = await downloadCache.download(uri, partial, options);
    if (status < 200 || status >= 300) throw new Error(`PDF download failed with status ${status}`);
    await validatePdfFile(partial);
    await downloadCache.move(partial, name);
  } catch (error) {
    await discardPdf(partial);
    throw error;
  }
}

/** The local address of the cached copy `name`, which is downloaded from `uri` unless a valid one is there. */
export async function loadPdf(uri: string, name: string, options: DownloadOptions): Promise<string> {
  try {
    await validatePdfFile(name);
  } catch {
    await discardPdf(name);
    await downloadPdf(uri, name, options);
  }
  return downloadCache.uri(name);
}

import { sleep } from '@/core/async/sleep';
import { files } from '@/platform/files';
import { normalizeLocalFileUri } from '../fileNames';

const READY_CHECKS = 10;
const READY_PAUSE_MS = 200;

/** 0 when the size cannot be read, as for a `content://` address. */
export async function readFileSize(uri: string): Promise<number> {
  return uri.startsWith('file://') ? files.size(uri).catch(() => 0) : 0;
}

/** Some cameras hand a photo over before they have written it. Gives up silently after about two seconds. */
export async function waitForLocalFileReady(path: string): Promise<void> {
  const uri = normalizeLocalFileUri(path);
  if (!uri.startsWith('file://')) return;
  for (let check = 0; check < READY_CHECKS; check++) {
    if ((await readFileSize(uri)) > 0) return;
    await sleep(READY_PAUSE_MS);
  }
}

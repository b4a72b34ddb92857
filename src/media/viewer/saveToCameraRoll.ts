import { showAlert } from '@/core/alerts';
import { messageOf } from '@/core/errorMessage';
import { files } from '@/platform/files';
import { gallery } from '@/platform/gallery';
import { normalizeLocalFileUri } from '../fileNames';

interface SaveOptions {
  /** Sent along when the photo has to be downloaded. */
  headers?: Record<string, string>;
  fileName?: string;
  parentFolder?: string;
}

export const isCameraRollAvailable = () => true;

/** Copies a local or remote photo into the gallery and gives the new entry's address. */
export async function saveToCameraRoll(uri: string, { headers, fileName, parentFolder = 'QEL' }: SaveOptions = {}) {
  if (!uri) throw new Error('图片地址无效');
  const extension = /\.([a-z0-9]+)(?:\?|$)/i.exec(uri)?.[1]?.toLowerCase() ?? 'jpg';
  const mimeType = ['png', 'webp', 'gif'].includes(extension) ? `image/${extension}` : 'image/jpeg';
  const generatedName = `qel-image-${Date.now()}.${extension}`;
  const entry = { name: fileName || generatedName, mimeType, parentFolder };

  if (!/^https?:\/\//i.test(uri)) return gallery.addImage(normalizeLocalFileUri(uri), entry);

  const copy = await files.download(uri, generatedName, headers);
  try {
    return await gallery.addImage(copy, entry);
  } finally {
    await files.remove(copy).catch(() => undefined);
  }
}

/** Saves the photo and tells the user how it went. */
export async function savePhoto({ uri, headers }: { uri: string; headers?: Record<string, string> }) {
  try {
    if (!(await gallery.requestWriteAccess())) return showAlert('未授予存储权限，无法保存到相册');
    await saveToCameraRoll(uri, { headers });
    showAlert('已保存到系统相册');
  } catch (error) {
    showAlert(`保存失败！\n${messageOf(error)}`);
  }
}

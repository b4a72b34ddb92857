import { downloadBlob } from './downloadBlob.web';
import type { files as androidFiles } from './files';

/** A browser's local files are blobs behind object addresses. */
export const files: typeof androidFiles = {
  size: async (uri) => (await downloadBlob(uri)).size,
  download: async (url, _cacheName, headers) => URL.createObjectURL(await downloadBlob(url, { headers })),
  remove: async (uri) => URL.revokeObjectURL(uri),
  removeLeftCopies() {},
};

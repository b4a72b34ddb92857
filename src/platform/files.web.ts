import type { files as androidFiles } from './files';

async function fetchBlob(url: string, headers?: Record<string, string>) {
  const response = await fetch(url, { headers });
  if (!response.ok) throw new Error(`HTTP ${response.status}`);
  return response.blob();
}

/** A browser's local files are blobs behind object addresses. */
export const files: typeof androidFiles = {
  size: async (uri) => (await fetchBlob(uri)).size,
  download: async (url, _cacheName, headers) => URL.createObjectURL(await fetchBlob(url, headers)),
  remove: async (uri) => URL.revokeObjectURL(uri),
};

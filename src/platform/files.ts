import { File } from 'expo-file-system';
import { downloadToCache } from './download';

export const files = {
  /** The size in bytes of a local file; 0 when it does not exist yet. */
  async size(uri: string): Promise<number> {
    // Android answers null for a missing file, whatever the type says.
    return new File(uri).size ?? 0;
  },

  /** Fetches a file into the app's cache and gives its local address. */
  async download(url: string, cacheName: string, headers?: Record<string, string>): Promise<string> {
    return (await downloadToCache(url, cacheName, { headers })).uri;
  },

  async remove(uri: string): Promise<void> {
    new File(uri).delete();
  },
};

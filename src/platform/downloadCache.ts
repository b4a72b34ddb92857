import { File, Paths } from 'expo-file-system';
import { type DownloadOptions, downloadToCache } from './download';

const cached = (name: string) => new File(Paths.cache, name);

/** Files in the app's cache directory, by name. */
export const downloadCache = {
  /** Gives the HTTP status; the file is written only when that is a success. */
  async download(url: string, name: string, options: DownloadOptions): Promise<number> {
    try {
      await downloadToCache(url, name, options);
      return 200;
    } catch (error) {
      // The status of a refused download comes only as part of the message.
      const status = /response has status: (\d+)/.exec(String(error))?.[1];
      if (!status) throw error;
      return Number(status);
    }
  },

  /** The file's first bytes as text; null when there is no such file. */
  async readStart(name: string, length: number): Promise<string | null> {
    const file = cached(name);
    if (!file.exists) return null;
    const handle = file.open();
    try {
      return String.fromCharCode(...handle.readBytes(Math.min(length, file.size)));
    } finally {
      handle.close();
    }
  },

  /** Replaces a file that already has the new name. */
  move: (name: string, newName: string): Promise<void> => cached(name).move(cached(newName), { overwrite: true }),

  async remove(name: string): Promise<void> {
    const file = cached(name);
    if (file.exists) file.delete();
  },

  uri: (name: string): string => cached(name).uri,
};

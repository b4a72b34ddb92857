import { Directory, File, Paths } from 'expo-file-system';
import { downloadToCache } from './download';

/** Where the camera, the pickers and what scales for them put their files. */
const COPIES = ['Camera', 'DocumentPicker', 'ImageManipulator', 'ImagePicker', 'VideoThumbnails'];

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

  /** Only what the app has made in its cache: a picker may also name the user's own files. */
  async remove(uri: string): Promise<void> {
    if (uri.startsWith(Paths.cache.uri)) new File(uri).delete();
  },

  /** Call it as the app starts: Android may have ended the last run behind the camera, with all that it held. */
  removeLeftCopies(): void {
    for (const name of COPIES) {
      try {
        const folder = new Directory(Paths.cache, name);
        if (folder.exists) folder.delete();
      } catch (error) {
        console.warn('Copies of the last run were not deleted:', error);
      }
    }
  },
};

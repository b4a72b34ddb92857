// biome-ignore lint/correctness/useReactNativePlatformComponents: a browser gets gallery.web.ts instead
import { PermissionsAndroid, Platform } from 'react-native';
import BlobUtil from 'react-native-blob-util';
import { runErrand } from './errand';

/** From this API level on, an app adds its own pictures to the gallery without a permission. */
const SCOPED_STORAGE_LEVEL = 29;

const hasScopedStorage = () => Number(Platform.Version) >= SCOPED_STORAGE_LEVEL;
const pathOf = (uri: string) => uri.replace(/^file:\/\//, '');

interface GalleryEntry {
  name: string;
  mimeType: string;
  parentFolder?: string;
}

export const gallery = {
  async requestWriteAccess(): Promise<boolean> {
    if (hasScopedStorage()) return true;
    return (
      (await runErrand(() => PermissionsAndroid.request('android.permission.WRITE_EXTERNAL_STORAGE'))) === 'granted'
    );
  },

  /** Copies a local picture into the system's image collection and gives the new entry's address. */
  async addImage(uri: string, { name, mimeType, parentFolder = '' }: GalleryEntry): Promise<string> {
    // On older phones the package joins this to "Pictures" as it is.
    const folder = hasScopedStorage() || !parentFolder ? parentFolder : `/${parentFolder}`;
    const entry = await BlobUtil.MediaCollection.copyToMediaStore(
      { name, mimeType, parentFolder: folder },
      'Image',
      pathOf(uri),
    );
    // On older phones the copy is a plain file, which the gallery lists only once it has been told of it.
    if (!hasScopedStorage()) await BlobUtil.fs.scanFile([{ path: pathOf(entry), mime: mimeType }]);
    return entry;
  },
};

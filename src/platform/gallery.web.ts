import type { gallery as androidGallery } from './gallery';

/** A browser's gallery is its downloads folder. */
export const gallery: typeof androidGallery = {
  requestWriteAccess: async () => true,

  async addImage(uri, { name }) {
    Object.assign(document.createElement('a'), { href: uri, download: name }).click();
    return name;
  },
};

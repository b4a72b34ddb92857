import { downloadBlob, HttpError } from './downloadBlob.web';
import type { downloadCache as androidCache } from './downloadCache';

const files = new Map<string, { content: Blob; uri: string }>();

/** In a browser the cache lasts as long as the page. */
export const downloadCache: typeof androidCache = {
  async download(url, name, options) {
    try {
      const content = await downloadBlob(url, options);
      files.set(name, { content, uri: URL.createObjectURL(content) });
      return 200;
    } catch (error) {
      if (error instanceof HttpError) return error.status;
      throw error;
    }
  },

  readStart: async (name, length) => files.get(name)?.content.slice(0, length).text() ?? null,

  async move(name, newName) {
    const file = files.get(name);
    // A file that is replaced keeps its address, since another viewer may be opening it.
    if (file) files.set(newName, file);
    files.delete(name);
  },

  async remove(name) {
    const file = files.get(name);
    if (file) URL.revokeObjectURL(file.uri);
    files.delete(name);
  },

  uri: (name) => files.get(name)?.uri ?? '',
};

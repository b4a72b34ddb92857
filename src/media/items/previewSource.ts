/*
 * Chooses what to load for a preview or a thumbnail, and gives undefined when there is nothing to
 * show.
 */
import type { FileSource } from '@/core/http/files';
import { createFileUri } from '../fileNames';

export type PreviewSource = Pick<FileSource, 'uri'> & Partial<FileSource>;

/** The local file is preferred to the server's copy. */
export function getPreviewSource(
  { id, localUri }: { id?: string; localUri?: string },
  sourceOf: (fileId: string) => FileSource,
): PreviewSource | undefined {
  if (localUri) return { uri: localUri };
  return id ? sourceOf(id) : undefined;
}

/**
 * An empty path, left by a failed thumbnail, also gives undefined.
 */
export const getThumbnailSource = (path?: string) => (path ? { uri: createFileUri(path) } : undefined);

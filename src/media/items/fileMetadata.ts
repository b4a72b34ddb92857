/*
 * Turns records of the file service into patches for media items. fileRecordsById first pairs
 * records with ids, then getRemoteItemPatch fills name, type, kind and length from whichever
 * fields a record has.
 */
import type { FileRecord } from '@/core/api/files';
import { getDuration, getExtensionByMimeType, getMediaKind, getVideoMimeType } from '../fileKinds';
import { getExtension, normalizeExtension } from '../fileNames';
import type { MediaItem } from './mediaItem';

/** Matches records to the ids asked for: by their own names, and by position only when none of those was asked for. */
export function fileRecordsById(records: readonly (FileRecord | null)[], askedIds: readonly string[]) {
  const byId = new Map<string, FileRecord>();
  records.forEach((record, position) => {
    if (!record) return;
    // Numbers become text to match the asked ids. An absent field becomes the text "undefined",
    // which the filter drops unless it was asked for.
    const ownIds = [record.id, record.fileId, record.name, record.uid]
      .map(String)
      .filter((key) => askedIds.includes(key));
    for (const id of ownIds) byId.set(id, record);
    const asked = askedIds[position];
    // A match by position never replaces an earlier one, while a later record that names the id
    // does replace it.
    if (ownIds.length === 0 && asked && !byId.has(asked)) byId.set(asked, record);
  });
  return byId;
}

export function getRemoteItemPatch(record: FileRecord, id: string): Partial<MediaItem> {
  const name = record.fileName || record.originalFileName || record.originName || record.name || id;
  const statedType = record.contentType || record.mimeType || record.type;
  const ext = getExtension(name) || normalizeExtension(record.suffix || '') || getExtensionByMimeType(statedType || '');
  // Without a stated type the extension decides: mov gives video/quicktime, jpg gives image/jpg.
  const mimeType = statedType || getVideoMimeType(ext) || (ext ? `image/${ext}` : undefined);
  return {
    id,
    name,
    ext,
    mimeType,
    kind: getMediaKind({ type: mimeType, fileName: name }, ext),
    duration: getDuration(record),
    remoteMetaResolved: true,
    remoteMeta: record,
  };
}

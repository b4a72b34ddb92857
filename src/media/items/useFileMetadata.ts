/*
 * Fills in items known only by their file id. Whenever the items change, those with an id and no
 * finished look-up are asked for together, and the patches go back through updateItems as one
 * change.
 */
import { useEffect } from 'react';
import { getFileListByFileIds } from '@/core/api/files';
import { fileRecordsById, getRemoteItemPatch } from './fileMetadata';
import type { MediaList } from './MediaList';
import type { MediaItem, MediaType } from './mediaItem';

async function lookUp(pending: MediaItem[]) {
  const ids = pending.map(({ id }) => String(id));
  // A failed request counts as an answer without records.
  const answer = await getFileListByFileIds(ids).catch(() => undefined);
  const records = fileRecordsById(Array.isArray(answer?.data) ? answer.data : [], ids);
  return new Map(
    pending.map(({ uid, id }) => {
      const record = records.get(String(id));
      // An item without a record is still marked as done, or the next change would ask for it
      // again.
      return [uid, record ? getRemoteItemPatch(record, String(id)) : { remoteMetaResolved: true }];
    }),
  );
}

/** Asks the file service what lies behind the ids, once for each item and in one request for all. */
export function useFileMetadata(list: MediaList, mediaType: MediaType) {
  const { items } = list;
  useEffect(() => {
    const pending = items.filter(
      ({ id, localUri, remoteMetaResolved }) => id && !remoteMetaResolved && (mediaType === 'mixed' || !localUri),
    );
    if (pending.length === 0) return;

    // Items that change during a request make its answer stale. It is dropped, and the new run
    // asks for whatever is still pending.
    let isCurrent = true;
    void lookUp(pending).then((patches) => isCurrent && list.updateItems(patches));
    return () => {
      isCurrent = false;
    };
  }, [list, items, mediaType]);
}

/*
 * Fills in missing pictures for the videos of a list: after a change of the items, the file source
 * or the identity, an effect tries a video's addresses in order and writes the first picture back
 * through the list. The sources tried are stored on the item as a key, after a failure too, which
 * ends the attempts until another source turns up.
 */
import { useEffect, useState } from 'react';
import { useFileSource } from '@/core/hooks/useFileSource';
import { users } from '@/core/models/users';
import { useModel } from '@/core/store/hooks';
import { createVideoThumbnail } from '@/platform/videoThumbnail';
import type { MediaList } from './MediaList';
import type { PreviewSource } from './previewSource';

const keyOf = (sources: PreviewSource[]) =>
  sources.map(({ uri, headers }) => `${uri}|${headers?.['x-auth'] ? 'auth' : 'no-auth'}`).join('||');

async function firstThumbnail(sources: PreviewSource[]) {
  for (const { uri, headers } of sources) {
    const path = await createVideoThumbnail(uri, headers).catch(() => '');
    if (path) return path;
  }
  return '';
}

/** Gives every video a picture, from its local file or else the server's. Each set of sources is tried once. */
export function useVideoThumbnails(list: MediaList) {
  const { items } = list;
  const sourceOf = useFileSource();
  const hasIdentity = useModel(users, (state) => Boolean(state.identity));
  const [inWork] = useState(() => new Set<string>());

  useEffect(() => {
    for (const { uid, id, kind, localUri, thumbnailUri, thumbnailResolvedKey } of items) {
      if (kind !== 'video' || thumbnailUri || inWork.has(uid)) continue;
      const sources = [...(localUri ? [{ uri: localUri }] : []), ...(id && hasIdentity ? [sourceOf(id)] : [])];
      // With no source the key is empty and the video waits. A failed local file leaves its key
      // behind; once the item has an id as well, the key gains a second part and the video is
      // tried again.
      const key = keyOf(sources);
      if (!key || key === thumbnailResolvedKey) continue;

      inWork.add(uid);
      void firstThumbnail(sources).then((path) => {
        inWork.delete(uid);
        list.updateItem(uid, { thumbnailUri: path, thumbnailResolvedKey: key });
      });
    }
  }, [list, items, sourceOf, hasIdentity, inWork]);
}

import { finishedFileIds, isSameIdList } from '../finishedFileIds';
import { createUid, type MediaItem, type MediaType } from './mediaItem';

/** A file id, or an item that its holder already knows more about. */
export type ValueEntry = string | Partial<MediaItem>;

export type MediaValue = ValueEntry | readonly ValueEntry[] | null | undefined;

const isList = (value: MediaValue): value is readonly ValueEntry[] => Array.isArray(value);

/** Empty texts name no file and are left out. */
export function entriesOf(value: MediaValue, multiple: boolean): ValueEntry[] {
  if (isList(value)) return (multiple ? value : value.slice(0, 1)).filter(Boolean);
  return value && !multiple ? [value] : [];
}

export const idsAmong = (entries: readonly ValueEntry[]) => entries.filter((entry) => typeof entry === 'string');

export const idsOf = (items: readonly MediaItem[]) => finishedFileIds(items.map((item) => item.id));

/**
 * The items to show for a value from outside; the same list when nothing changes.
 * Files still uploading or failed survive a value that only takes ids away, but not one that is new or emptied.
 */
export function takeInValue(
  items: readonly MediaItem[],
  entries: readonly ValueEntry[],
  { mediaType, idsChanged }: { mediaType: MediaType; idsChanged: boolean },
): readonly MediaItem[] {
  const given = idsAmong(entries);
  const held = idsOf(items);
  const hasLocal = items.some((item) => !item.id);
  const isReset = idsChanged && given.length === 0 && hasLocal;
  if (given.length === entries.length && isSameIdList(given, held) && !isReset) return items;

  const unclaimed = new Set(items);
  const next = entries.map((entry): MediaItem => {
    const stored = { id: '', kind: mediaType === 'video' ? 'video' : 'image', status: 'success' } as const;
    if (typeof entry !== 'string') {
      return { ...stored, remoteMetaResolved: false, ...entry, uid: entry.uid || entry.id || createUid() };
    }
    const existing = [...unclaimed].find((item) => item.id === entry);
    if (!existing) return { ...stored, uid: createUid(), id: entry, remoteMetaResolved: false };
    unclaimed.delete(existing);
    return existing;
  });

  const keepsLocal = hasLocal && given.length > 0 && given.every((id) => held.includes(id));
  if (!keepsLocal) return next;

  const unplaced = [...next];
  const placed = items.flatMap((item) => {
    if (!item.id) return unplaced.some(({ uid }) => uid === item.uid) ? [] : [item];
    const position = unplaced.findIndex(({ id }) => id === item.id);
    return position < 0 ? [] : unplaced.splice(position, 1);
  });
  return [...placed, ...unplaced];
}

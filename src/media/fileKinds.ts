/*
 * Works out from a picked file or a server record whether it is an image or a video, which
 * extension it has and how long it plays. The sources disagree and are often incomplete, so each
 * function tries several fields in a fixed order and takes the first usable one.
 */
import type { PickedAsset } from '@/platform/pickers.types';
import { getExtension, normalizeExtension } from './fileNames';

export type MediaKind = 'image' | 'video';

/**
 * Order matters for the reverse search: `video/mp4` gives `mp4`, not `m4v`.
 */
const VIDEO_MIME_TYPES = new Map([
  ['mp4', 'video/mp4'],
  ['m4v', 'video/mp4'],
  ['3gp', 'video/3gpp'],
  ['mov', 'video/quicktime'],
]);

export const getVideoMimeType = (extension: string) => VIDEO_MIME_TYPES.get(extension);

export function getExtensionByMimeType(mimeType = ''): string {
  const type = mimeType.toLowerCase();
  const video = [...VIDEO_MIME_TYPES].find(([, known]) => known === type);
  // The table goes first because a subtype isn't always an extension: `video/quicktime` gives
  // `mov`, while `image/png` falls through to `png`.
  return video?.[0] ?? /^(?:image|video)\/(.*)/.exec(type)?.[1] ?? '';
}

export const getAssetExtension = (asset: PickedAsset): string =>
  getExtension(asset.fileName) ||
  getExtensionByMimeType(asset.type) ||
  getExtension(asset.uri) ||
  getExtension(asset.originalPath) ||
  normalizeExtension(asset.fileExtension);

type Seconds = number | string | null;

/** The file service names a video's length in one of three ways. */
export interface Durations {
  duration?: Seconds;
  videoDuration?: Seconds;
  mediaDuration?: Seconds;
}

/**
 * Zero, null and text that isn't a number all fall through to the next field.
 */
export const getDuration = (record: Durations): number =>
  Number(record.duration) || Number(record.videoDuration) || Number(record.mediaDuration) || 0;

export function getMediaKind(record: PickedAsset & Durations, ext = ''): MediaKind {
  const extension =
    normalizeExtension(ext) ||
    normalizeExtension(record.fileExtension) ||
    getExtension(record.fileName) ||
    getExtension(record.uri) ||
    getExtension(record.originalPath);
  // Any one sign is enough, so a file without type or extension still counts as a video when it
  // has a length.
  const isVideo =
    record.type?.toLowerCase().startsWith('video/') || VIDEO_MIME_TYPES.has(extension) || getDuration(record) > 0;
  return isVideo ? 'video' : 'image';
}

export function formatVideoDuration(seconds?: number): string {
  // Rounding comes before the split, so 59.6 becomes 60 and then `01:00`, not `00:60`.
  const whole = Math.max(0, Math.round(seconds || 0));
  return [Math.floor(whole / 60), whole % 60].map((part) => String(part).padStart(2, '0')).join(':');
}

export const BYTES_PER_MB = 1024 * 1024;

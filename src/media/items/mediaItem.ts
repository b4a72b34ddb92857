import type { FileRecord } from '@/core/api/files';
import type { PickedAsset } from '@/platform/pickers.types';
import { BYTES_PER_MB, getAssetExtension, getMediaKind, getVideoMimeType, type MediaKind } from '../fileKinds';
import { createFileUri, getFileNameByUri, normalizeExtension, withoutExtension } from '../fileNames';

export type MediaType = MediaKind | 'mixed';

/** One photo or video of a media control. An item made from a file id knows little until it has been looked up. */
export interface MediaItem {
  /** Its key inside the control, fixed for its life. */
  uid: string;
  /** The file id; empty until the upload succeeds. */
  id: string;
  kind: MediaKind;
  status: 'uploading' | 'success' | 'error';
  errorMessage?: string;
  localUri?: string;
  name?: string;
  mimeType?: string;
  ext?: string;
  fileSize?: number;
  /** In seconds. */
  duration?: number;
  width?: number;
  height?: number;
  sourceType?: 'album' | 'camera';
  raw?: PickedAsset;
  /** The look-up at the file service is done, or was given up. */
  remoteMetaResolved?: boolean;
  remoteMeta?: FileRecord;
  /** Empty when making it failed. */
  thumbnailUri?: string;
  /** Names the sources last tried for the thumbnail. */
  thumbnailResolvedKey?: string;
}

/** 0 means no limit. */
export interface MediaLimits {
  /** In MB. */
  maxSize: number;
  /** In seconds. */
  durationLimit: number;
}

export const createUid = () => `${Date.now()}_${Math.random().toString(36).slice(2, 10)}`;

export function createDraftItem(asset: PickedAsset, sourceType: MediaItem['sourceType'] = 'album'): MediaItem {
  const localUri = createFileUri(asset.uri);
  const ext = normalizeExtension(getAssetExtension(asset));
  const kind = getMediaKind(asset, ext);
  const isVideo = kind === 'video';
  const stem = withoutExtension(asset.fileName || getFileNameByUri(localUri)) || `${kind}_${Date.now()}`;
  return {
    uid: createUid(),
    id: '',
    localUri,
    name: `${stem}.${ext || (isVideo ? 'mp4' : 'jpg')}`,
    mimeType: asset.type || (isVideo ? (getVideoMimeType(ext) ?? 'video/mp4') : `image/${ext || 'jpeg'}`),
    ext,
    kind,
    fileSize: asset.fileSize ?? 0,
    duration: asset.duration ?? 0,
    width: asset.width ?? 0,
    height: asset.height ?? 0,
    sourceType,
    status: 'uploading',
    errorMessage: '',
    raw: asset,
  };
}

/** Why the file may not be sent, if so. A size or length that is not known passes. */
export function validateItem(
  { kind, fileSize = 0, duration = 0 }: Pick<MediaItem, 'kind' | 'fileSize' | 'duration'>,
  { maxSize, durationLimit }: MediaLimits,
  tooLargeText = `上传文件不能超过${maxSize}MB`,
): string | undefined {
  if (maxSize && fileSize > maxSize * BYTES_PER_MB) return tooLargeText;
  if (kind === 'video' && durationLimit && duration > durationLimit) return `视频时长不能超过${durationLimit}秒`;
  return undefined;
}

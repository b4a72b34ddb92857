/*
 * Turns what a picker returns into a video with its fields filled in, then tells whether it may be
 * sent. Normalizing comes first because validation relies on the extension and size worked out
 * there.
 */
import type { PickedAsset } from '@/platform/pickers.types';
import { getExtensionByMimeType, getVideoMimeType } from '../fileKinds';
import { createFileUri, getExtension, lastSegment, withoutExtension } from '../fileNames';
import { type MediaLimits, validateItem } from '../items/mediaItem';
import { readFileSize } from '../upload/localFile';

export interface NormalizedVideo {
  uri: string;
  type: string;
  name: string;
  ext: string;
  fileSize: number;
  /** In seconds. */
  duration: number;
}

export interface VideoRules extends MediaLimits {
  /** In lower case and without the dot; an empty list accepts any. */
  supportedExtensions: readonly string[];
}

export async function normalizeAsset(asset: PickedAsset): Promise<NormalizedVideo> {
  const uri = createFileUri(asset.uri);
  const ext =
    getExtension(asset.fileName) ||
    (asset.type?.toLowerCase().startsWith('video/') && getExtensionByMimeType(asset.type)) ||
    getExtension(uri) ||
    getExtension(asset.originalPath) ||
    'mp4';
  const stem = withoutExtension(asset.fileName || lastSegment(uri)) || `video_${Date.now()}`;
  // A size that is missing or zero is read from the file, whereas a missing duration simply
  // becomes 0.
  return {
    uri,
    type: getVideoMimeType(ext) || asset.type || 'video/mp4',
    name: `${stem}.${ext}`,
    ext,
    fileSize: asset.fileSize || (await readFileSize(uri)),
    duration: asset.duration ?? 0,
  };
}

/** Why the video may not be sent, if so. */
export function validateVideo(video: NormalizedVideo, { supportedExtensions, ...limits }: VideoRules) {
  // The order decides the message: a video without an address is reported as unreadable, whatever
  // else is wrong with it.
  if (!video.uri) return '未读取到视频文件';
  if (supportedExtensions.length > 0 && !supportedExtensions.includes(video.ext)) {
    const accepted = supportedExtensions.map((ext) => `.${ext}`).join(' / ');
    return `当前仅支持 ${accepted} 视频上传，.${video.ext} 已被系统禁止`;
  }
  return validateItem({ ...video, kind: 'video' }, limits, `上传视频不能超过${limits.maxSize}MB`);
}

/*
 * Works out the sources a user may pick from, and the title above them, from the media type and
 * the allowed sources. A mixed control offers two camera entries, since photo and video open the
 * camera in different modes.
 */
import type { MediaType } from './mediaItem';

export type MediaSource = 'photoCamera' | 'videoCamera' | 'album';

export interface SourceOption {
  key: 'photo' | 'video' | 'camera' | 'album';
  label: string;
  source: MediaSource;
}

export interface AllowedSources {
  cameraOnly?: boolean;
  allowCamera?: boolean;
  allowAlbum?: boolean;
}

const ALBUM: SourceOption = { key: 'album', label: '从相册选择', source: 'album' };

const CAMERA_OPTIONS: Record<MediaType, SourceOption[]> = {
  image: [{ key: 'camera', label: '拍摄', source: 'photoCamera' }],
  video: [{ key: 'camera', label: '拍摄', source: 'videoCamera' }],
  mixed: [
    { key: 'photo', label: '拍照', source: 'photoCamera' },
    { key: 'video', label: '拍摄视频', source: 'videoCamera' },
  ],
};

/** What the user may choose from; a single option is opened without asking. */
export function sourceChoice(
  mediaType: MediaType,
  { cameraOnly, allowCamera = true, allowAlbum = true }: AllowedSources,
) {
  // cameraOnly wins over the other two flags. Flags left out count as allowed, so by default the
  // camera options come first and the album last.
  if (cameraOnly || (allowCamera && !allowAlbum)) return { title: '选择拍摄方式', options: CAMERA_OPTIONS[mediaType] };
  const albumOnly = allowAlbum && !allowCamera;
  return { title: '选择上传方式', options: albumOnly ? [ALBUM] : [...CAMERA_OPTIONS[mediaType], ALBUM] };
}

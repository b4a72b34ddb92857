/*
 * Joins a MediaList to React: it feeds the value in, redraws on change, and supplies pickers,
 * permissions, previews and local copies. The list lives as long as the control and reads current
 * options through host, so new props need no new list. Adding runs from handleAdd, directly or by
 * way of the source sheet, to addFrom, openPicker and list.appendAssets, which starts the uploads.
 * Changes then come back through draw.
 */
import { useEffect, useReducer, useState } from 'react';
import { useLastingLayoutEffect } from '@/core/hooks/lasting';
import { useFileSource } from '@/core/hooks/useFileSource';
import { useLatest } from '@/core/hooks/useLatest';
import { requestImagePermission, requestMediaPermission, requestVideoPermission } from '@/core/permissions';
import { imagePicker } from '@/platform/imagePicker';
import type { PickedAsset, PickerOptions } from '@/platform/pickers.types';
import { isLocalUri } from '../fileNames';
import { defaultUploadSize, type TileSize } from '../tiles/tileStyles';
import { useLocalCopies } from '../upload/localCopies';
import { usePick } from '../upload/usePick';
import { useWatermarkInfo } from '../watermark/useWatermarkInfo';
import { MediaList, type MediaListHost } from './MediaList';
import type { MediaItem, MediaLimits, MediaType } from './mediaItem';
import { getPreviewSource, getThumbnailSource, type PreviewSource } from './previewSource';
import { type AllowedSources, type MediaSource, type SourceOption, sourceChoice } from './sourceChoice';
import { useFileMetadata } from './useFileMetadata';
import { useVideoThumbnails } from './useVideoThumbnails';
import { entriesOf, type MediaValue } from './valueIntake';

export interface MediaOptions extends AllowedSources, Partial<MediaLimits> {
  value?: MediaValue;
  onItemsChange?: (items: readonly MediaItem[]) => void;
  mediaType?: MediaType;
  /** The most items of a grid. */
  maxCount?: number;
  videoQuality?: PickerOptions['videoQuality'];
  /** Camera photos carry the watermark. */
  enableWatermark?: boolean;
  /** Uploads can be stopped. */
  enableAbort?: boolean;
  /** Laid over the control's own options for every pick. */
  pickerOptions?: PickerOptions;
  uploadSize?: Partial<TileSize>;
  disabled?: boolean;
}

export interface MediaCoreOptions extends MediaOptions {
  multiple?: boolean;
  /** The ids of the uploaded items, whenever they change. */
  onIdsChange?: (ids: string[]) => void;
}

const REQUEST_PERMISSION = {
  image: requestImagePermission,
  video: requestVideoPermission,
  mixed: requestMediaPermission,
};

/** A stored photo is shown from the server, a video from its local file. */
const copiesFor = ({ id, kind, localUri, thumbnailUri }: MediaItem) =>
  id && kind === 'image' ? [] : [localUri, getThumbnailSource(thumbnailUri)?.uri];

/** The state and logic behind `MediaUpload` and `MediaMultiUpload`; it draws nothing. */
export function useMediaUploadCore(options: MediaCoreOptions = {}) {
  // Defaults replace only undefined, so a maxSize of 0 stays 0 and means no limit.
  const { mediaType = 'mixed', multiple = true, maxCount = 9, maxSize = 50, durationLimit = 0 } = options;
  const { videoQuality = 'high', enableWatermark = false, disabled = false, pickerOptions } = options;
  const { getWatermarkInfo, updateWatermarkInfo } = useWatermarkInfo();
  const sourceOf = useFileSource();
  const limit = multiple ? maxCount : 1;

  // The options are spread first, so the values with defaults filled in win over the raw ones.
  const host = useLatest<MediaListHost>({
    ...options,
    limit,
    multiple,
    mediaType,
    maxSize,
    durationLimit,
    enableWatermark,
    getWatermarkInfo,
  });
  // The count itself is never read; raising it forces a render, because the items live outside
  // React state.
  const [, draw] = useReducer((count: number) => count + 1, 0);
  const [list] = useState(() => new MediaList(host, draw));
  // The function returned by open is the effect's clean-up, so unmounting stops the running
  // uploads.
  useEffect(() => list.open(), [list]);

  // Compared by content: most holders build the list anew at every render.
  const entries = JSON.stringify(entriesOf(options.value, multiple));
  // The text is parsed again so that the effect depends on a string, which stays equal while the
  // content does.
  useLastingLayoutEffect(() => list.followValue(JSON.parse(entries)), [list, entries]);
  useFileMetadata(list, mediaType);
  useVideoThumbnails(list);

  const [imagePreview, setImagePreview] = useState({ visible: false, index: 0, uris: [] as string[] });
  // Photos open in the preview stay listed too, as an upload finishing meanwhile takes them out of
  // copiesFor.
  useLocalCopies([
    ...list.items.flatMap(copiesFor),
    ...(imagePreview.visible ? imagePreview.uris.filter(isLocalUri) : []),
  ]);
  const [videoPreview, setVideoPreview] = useState<PreviewSource>();
  const [actionSheet, setActionSheet] = useState<{ title: string; options: SourceOption[] }>();
  const canAddMore = !disabled && list.items.length < limit;

  const { isPicking, pick, giveUp } = usePick((assets: PickedAsset[], source: MediaSource) =>
    list.appendAssets(assets, source === 'album' ? 'album' : 'camera'),
  );

  /** A pick that fails ends as silently as a cancelled one. */
  const open = (source: MediaSource) => openPicker(source).catch((): PickedAsset[] => []);

  async function openPicker(source: MediaSource) {
    const video = { videoQuality, durationLimit };
    if (source === 'album') {
      // Checked again here, since the list may have filled up while the permission was awaited.
      if (list.room === 0) return [];
      // pickerOptions come last and may even raise selectionLimit; appendAssets then cuts the
      // surplus.
      return imagePicker.openAlbum({ mediaType, selectionLimit: list.room, ...video, ...pickerOptions });
    }
    if (source === 'videoCamera') return imagePicker.openCamera({ mediaType: 'video', ...video, ...pickerOptions });
    // Awaited, so the camera opens only after the watermark data has been refreshed.
    if (enableWatermark) await updateWatermarkInfo();
    return imagePicker.openCamera({ mediaType: 'image', ...pickerOptions });
  }

  // The permission is awaited inside pick, so the wait for it is already part of the pick.
  const addFrom = (source: MediaSource, permission?: Promise<void>) =>
    pick(async (handOn) => {
      await permission;
      handOn(await open(source), source);
    });

  async function handleAdd() {
    if (!canAddMore) return;
    const choice = sourceChoice(mediaType, options);
    const [first, ...others] = choice.options;
    const permission = REQUEST_PERMISSION[mediaType]();
    // A single option skips the sheet. With several, the sheet opens once the permission request
    // has settled, and addFrom is later called without one.
    if (first && others.length === 0) return addFrom(first.source, permission);
    await permission;
    setActionSheet(choice);
  }

  function handlePreview(item: MediaItem) {
    if (item.kind !== 'image') return setVideoPreview(getPreviewSource(item, sourceOf));
    // The index must be counted in this filtered list: with a video, photo a and photo b, opening
    // b gives 1, not 2.
    const images = list.items.filter(({ kind, id, localUri }) => kind === 'image' && (id || localUri));
    // An id is preferred to the local path, so uris mixes file ids with local paths; isLocalUri
    // separates them when copies are kept.
    setImagePreview({
      visible: true,
      uris: images.map(({ id, localUri = '' }) => id || localUri),
      index: Math.max(
        0,
        images.findIndex(({ uid }) => uid === item.uid),
      ),
    });
  }

  return {
    list,
    canAddMore,
    mergedUploadSize: { ...defaultUploadSize, ...options.uploadSize },
    isPicking,
    giveUp,
    handleAdd,
    addFrom,
    actionSheet,
    closeActionSheet: () => setActionSheet(undefined),
    handlePreview,
    imagePreview,
    setImagePreview,
    videoPreview,
    setVideoPreview,
  };
}

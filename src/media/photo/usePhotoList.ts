import { useEffect, useReducer, useRef, useState } from 'react';
import { useLatest } from '@/core/hooks/useLatest';
import { finishedFileIds, isSameIdList, type UploadValue } from '../finishedFileIds';
import { useLocalCopies } from '../upload/localCopies';
import type { UploadRequest } from '../upload/uploadRequest';
import { usePick } from '../upload/usePick';
import { useWatermarkInfo } from '../watermark/useWatermarkInfo';
import { PhotoList, type PhotoListHost, type PhotoPlace } from './PhotoList';
import { type PhotoPickerOptions, type PhotoSource, photoPicker } from './photoPicker';

export interface PhotoListOptions {
  value?: UploadValue;
  /** One entry per tile, empty for an unfinished one: submit it through `finishedFileIds`. */
  onChange?: (ids: string[], extra?: PhotoPlace) => void;
  /** Called for every position after an upload or a delete; a position that is gone gets the empty text. */
  onSourceUrlIdx?: (id: string, position: number) => void;
  disabled?: boolean;
  limit?: number;
  uploadNeedMark?: boolean;
  /** Offers stop and retry on each tile. */
  enableUploadControl?: boolean;
  onlyCamera?: boolean;
  immediatelyLaunchCamera?: boolean;
  newOptions?: PhotoPickerOptions;
}

/** Binds a `PhotoList` to its control's properties. */
export function usePhotoList(options: PhotoListOptions) {
  const { value, disabled = false, limit = 1, uploadNeedMark = true, enableUploadControl = true } = options;
  const watermark = useWatermarkInfo();
  const ids = finishedFileIds(value);

  // A caller may hand back only the finished ids, so its value does not tell how many positions it holds.
  const reportedPositions = useRef(0);
  const host = useLatest<PhotoListHost>({
    ...watermark,
    uploadNeedMark,
    enableUploadControl,
    onChange: (...report) => options.onChange?.(...report),
    onPositionsChange(list) {
      const held = Array.isArray(value) ? value.length : ids.length;
      const positions = Math.max(list.length, held, reportedPositions.current);
      reportedPositions.current = list.length;
      for (let position = 0; position < positions; position++) options.onSourceUrlIdx?.(list[position] ?? '', position);
    },
  });
  const [, draw] = useReducer((count: number) => count + 1, 0);
  const [list] = useState(() => new PhotoList(ids, host, draw));
  useEffect(() => list.open(), [list]);
  useLocalCopies(list.tiles.map((tile) => tile.request?.file.uri));

  const previous = useRef({ ids, limit });
  useEffect(() => {
    const before = previous.current;
    previous.current = { ids, limit };
    if (!isSameIdList(ids, before.ids)) list.followValue(ids);
    // A form lowers the limit when the photos taken so far no longer answer its question.
    if (!disabled && limit < before.limit && list.tiles.length > limit) list.replaceAll([]);
  });

  const { isPicking, pick, giveUp } = usePick((requests: UploadRequest[], source: PhotoSource) => {
    if (source === 'imageLibrary') list.uploadImageFiles(requests);
    else if (requests[0]) list.uploadCameraPhoto(requests[0]);
  });

  function handleUpload() {
    if (disabled) return;
    const { onlyCamera, newOptions } = options;
    const picker = { onlyCamera, selectionLimit: limit - list.tiles.length, skipFileReadyWait: true, ...newOptions };
    const onOpen = uploadNeedMark ? watermark.updateWatermarkInfo : undefined;
    void pick((handOn, signal) => photoPicker.showImagePicker(picker, handOn, onOpen, signal));
  }

  const canAdd = !disabled && list.tiles.length < limit && (list.tiles.at(-1)?.status ?? 'stored') === 'stored';
  return { list, canAdd, enableUploadControl, isPicking, giveUp, handleUpload };
}

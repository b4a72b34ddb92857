/*
 * Runs the upload of one video, from picking through checking and sending to reporting, and keeps
 * the state that a form field shows meanwhile. A source made by `from` opens the camera, the album
 * or a remembered asset, normalizes the result and hands it on; `uploadVideo` then validates it,
 * records it as `accepted` and sends it. Errors go through `fail`, which both stores and reports
 * them. The id and local address in the state also follow the `value` prop, so the owner can fill
 * or clear the field from outside.
 */
import { useEffect, useState } from 'react';
import { useLatest } from '@/core/hooks/useLatest';
import { requestVideoPermission } from '@/core/permissions';
import { alert } from '@/platform/alert';
import { imagePicker } from '@/platform/imagePicker';
import type { PickedAsset, PickerOptions } from '@/platform/pickers.types';
import { discardPicked, useLocalCopies } from '../upload/localCopies';
import { uploadAttempt } from '../upload/uploadAttempt';
import { usePick } from '../upload/usePick';
import { type NormalizedVideo, normalizeAsset, type VideoRules, validateVideo } from './videoAsset';

export type VideoDetails = NormalizedVideo & { fileId: string; compressionRatio?: number };

export interface VideoDebugInfo {
  raw: PickedAsset;
  normalized: NormalizedVideo;
}

export interface VideoUploadOptions extends Partial<VideoRules> {
  value?: string | { id?: string; fileId?: string; localUri?: string } | null;
  onChange?: (fileId: string, details?: VideoDetails) => void;
  onError?: (text: string) => void;
  /** Receives the last video that passed the checks. */
  onRetry?: (video?: NormalizedVideo) => void;
  onDebugInfo?: (info: VideoDebugInfo) => void;
  disabled?: boolean;
  videoQuality?: PickerOptions['videoQuality'];
  pickerOptions?: PickerOptions;
  allowCamera?: boolean;
  allowAlbum?: boolean;
  /** Only handed back in the details. */
  compressionRatio?: number;
}

interface State {
  id: string;
  localUri: string;
  isUploading: boolean;
  /** The last upload failed; `error` also tells of a video that was never sent. */
  hasFailed: boolean;
  error: string;
  previewError: string;
  accepted?: { asset: PickedAsset; video: NormalizedVideo };
}

const EMPTY: State = {
  id: '',
  localUri: '',
  isUploading: false,
  hasFailed: false,
  error: '',
  previewError: '',
  accepted: undefined,
};
const DEFAULT_EXTENSIONS = ['mp4', 'm4v', '3gp'];

export function useVideoUpload(options: VideoUploadOptions) {
  const { value, maxSize = 50, durationLimit = 0, supportedExtensions = DEFAULT_EXTENSIONS } = options;
  const { videoQuality = 'medium', allowCamera = true, allowAlbum = true } = options;
  // An upload can outlast the render that started it, so the callbacks are looked up here when
  // they are called.
  const latest = useLatest(options);
  const [state, setState] = useState(EMPTY);
  const update = (changes: Partial<State>) => setState((now) => ({ ...now, ...changes }));

  // A bare id keeps the local file: it is usually the echo of that file's upload.
  const givenId = typeof value === 'string' ? value : value?.id || value?.fileId || '';
  // Undefined means leave the local address alone, and '' means clear it: 'f1' gives undefined,
  // while '', null or an object without `localUri` gives ''.
  const givenUri = typeof value === 'string' ? (value ? undefined : '') : (value?.localUri ?? '');
  useEffect(
    () => setState((now) => ({ ...now, id: givenId, localUri: givenUri ?? now.localUri })),
    [givenId, givenUri],
  );

  // Leaves `hasFailed` as it was, because a video turned down by the checks was not sent.
  function fail(error: string) {
    update({ error });
    latest.current.onError?.(error);
  }

  const { isPicking, pick, giveUp } = usePick(uploadVideo);
  useLocalCopies([state.accepted?.video.uri]);

  async function uploadVideo(asset: PickedAsset, video: NormalizedVideo) {
    const { uri = '', fileName = '', type = '', originalPath = '', fileSize = 0, duration = 0 } = asset;
    latest.current.onDebugInfo?.({ raw: { uri, fileName, type, originalPath, fileSize, duration }, normalized: video });
    const reason = validateVideo(video, { maxSize, durationLimit, supportedExtensions });
    // A rejected video does not replace `accepted`, so a later retry still sends the last one that
    // passed.
    if (reason) {
      discardPicked([video]);
      return fail(reason);
    }

    // The asset is remembered before sending, so that it is there to retry if the upload fails.
    update({ isUploading: true, error: '', previewError: '', accepted: { asset, video }, localUri: video.uri });
    const outcome = await uploadAttempt({ file: video });
    update({ isUploading: false, hasFailed: outcome.kind !== 'uploaded' });
    // A missing or empty message falls back to the general text.
    if (outcome.kind !== 'uploaded') return fail(('message' in outcome && outcome.message) || '视频上传失败');
    update({ id: outcome.id });
    const { onChange, compressionRatio } = latest.current;
    onChange?.(outcome.id, { ...video, fileId: outcome.id, compressionRatio });
  }

  function from(open: typeof imagePicker.openCamera, failureText: string): Parameters<typeof pick>[0] {
    return async (handOn) => {
      // `pickerOptions` may override these two defaults, but not the media type or the count set
      // at the call: a `selectionLimit` of 9 there still opens the picker with 1.
      const settings = { durationLimit, videoQuality, ...options.pickerOptions };
      try {
        const [asset] = await open({ ...settings, mediaType: 'video', selectionLimit: 1 });
        // An empty result is no error; nothing is handed on and the state stays as it is.
        if (asset) handOn(asset, await normalizeAsset(asset));
      } catch (error) {
        fail((error instanceof Error && error.message) || failureText);
      }
    };
  }

  const camera = from(imagePicker.openCamera, '拍摄视频失败');
  const album = from(imagePicker.openAlbum, '选择视频失败');

  async function handleUpload() {
    if (options.disabled || state.isUploading) return;
    await pick(async (handOn, signal) => {
      await requestVideoPermission();
      // When the flags differ, exactly one source is allowed, and it opens without asking.
      if (allowCamera !== allowAlbum) return (allowCamera ? camera : album)(handOn, signal);
      // The menu is not awaited, so this pick ends without a video and the pressed button starts a
      // pick of its own.
      alert({
        title: '选择上传视频方式',
        buttons: [
          { text: '拍摄视频', onPress: () => pick(camera) },
          { text: '从相册选择', onPress: () => pick(album) },
          { text: '取消', style: 'cancel' },
        ],
      });
    });
  }

  return {
    ...state,
    isPicking,
    giveUp,
    handleUpload,

    handleRetry() {
      update({ previewError: '' });
      options.onRetry?.(state.accepted?.video);
      const { accepted } = state;
      // The remembered asset takes the same way as a new one, so it is normalized and checked
      // again under the present limits. Without one, the choice of source starts over.
      void (accepted ? pick(from(async () => [accepted.asset], '视频上传失败')) : handleUpload());
    },

    handleRemove() {
      // This drops `accepted` too, so a retry after removal opens the picker and does not send the
      // removed video.
      setState(EMPTY);
      options.onChange?.('', undefined);
    },

    handlePreviewError: ({ message }: { message: string }) => update({ previewError: message || '视频预览失败' }),
  };
}

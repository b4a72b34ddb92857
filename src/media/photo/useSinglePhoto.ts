/*
 * Runs the life of one photo: a pick hands over a request, the request is uploaded, and the
 * outcome either commits a new file id or leaves the request ready for a retry. Each upload has
 * its own abort controller, held in a ref, so that a stop, a delete, a newer upload or an unmount
 * can end it. What differs between tiles comes in through the variant.
 */
import { useEffect, useRef, useState } from 'react';
import { useLatest } from '@/core/hooks/useLatest';
import { useLocalCopies } from '../upload/localCopies';
import { type ResendPolicy, uploadAttempt } from '../upload/uploadAttempt';
import type { UploadFailure } from '../upload/uploadOutcome';
import type { UploadRequest } from '../upload/uploadRequest';
import { usePick } from '../upload/usePick';
import { useWatermarkInfo } from '../watermark/useWatermarkInfo';
import type { WatermarkInfo } from '../watermark/watermarkCache';
import { logRefusal } from './photoFailures';
import type { PhotoPickerOptions, photoPicker } from './photoPicker';

export interface SinglePhotoOptions<Slot> {
  /** The file id to show. */
  value?: string | null;
  onChange?: (id: string, watermark?: WatermarkInfo) => void;
  /** The caller's key for this tile, handed back with the two slot reports. */
  idx?: Slot;
  onSourceUrlIdx?: (id: string, idx: Slot | undefined) => void;
  onSourceUrlChange?: (id: string, idx: Slot | undefined) => void;
  disabled?: boolean;
  uploadNeedMark?: boolean;
  newOptions?: PhotoPickerOptions;
}

export interface SinglePhotoVariant {
  picker: typeof photoPicker;
  waitForFile: boolean;
  resend: ResendPolicy;
  alertFailure(failure: UploadFailure): void;
}

/**
 * A failed upload keeps its request, because a retry sends the same file without another pick.
 */
type Progress = { status: 'idle' } | { status: 'uploading' | 'failed'; request: UploadRequest };

/** Picks, uploads, stops, retries and deletes the photo of one tile. */
export function useSinglePhoto<Slot>(options: SinglePhotoOptions<Slot>, variant: SinglePhotoVariant) {
  const { uploadNeedMark = true } = options;
  // An upload may outlast several renders; reading the callbacks through this ref lets `commit`
  // report to the current ones.
  const latest = useLatest(options);
  const watermark = useWatermarkInfo();
  // The value only seeds the state; a caller must pass later changes on through `setShownId`.
  const [shownId, setShownId] = useState(options.value ?? '');
  const [progress, setProgress] = useState<Progress>({ status: 'idle' });
  const running = useRef<AbortController>(undefined);
  // Only the first photo of a pick is used, and an empty pick starts nothing.
  const { isPicking, pick, giveUp } = usePick(([request]: UploadRequest[]) => request && startUpload(request));
  useEffect(() => () => running.current?.abort(), []);
  useLocalCopies(progress.status === 'idle' ? [] : [progress.request.file.uri]);

  function commit(...report: [id: string, watermark?: WatermarkInfo]) {
    // The report is kept as a list so that a delete calls `onChange` with one argument and an
    // upload with two.
    const [id] = report;
    const { onChange, onSourceUrlIdx, onSourceUrlChange, idx } = latest.current;
    setProgress({ status: 'idle' });
    setShownId(id);
    onChange?.(...report);
    onSourceUrlIdx?.(id, idx);
    onSourceUrlChange?.(id, idx);
  }

  async function startUpload(request: UploadRequest) {
    // A new upload ends the one before it, so two uploads never compete to set the id.
    running.current?.abort();
    running.current = new AbortController();
    setProgress({ status: 'uploading', request });

    const outcome = await uploadAttempt(request, {
      watermarked: uploadNeedMark,
      getWatermark: uploadNeedMark ? watermark.getWatermarkInfo : undefined,
      waitForFile: variant.waitForFile,
      resend: variant.resend,
      signal: running.current.signal,
    });
    // Whoever stopped the upload has already set the state, or a newer upload owns it by now, so
    // nothing may be changed here.
    if (outcome.kind === 'stopped') return;
    if (outcome.kind === 'uploaded') return commit(outcome.id, watermark.getCachedWatermark());
    setProgress({ status: 'failed', request });
    logRefusal(request, outcome);
    variant.alertFailure(outcome);
  }

  return {
    shownId,
    setShownId,
    isPicking,
    status: progress.status,

    handleUpload() {
      if (options.disabled) return;
      // The flag follows the spread so that `newOptions` cannot undo it: whether to wait for the
      // file is left to `variant.waitForFile` during the upload.
      const picker = { ...options.newOptions, skipFileReadyWait: true };
      const onOpen = uploadNeedMark ? watermark.updateWatermarkInfo : undefined;
      void pick((handOn, signal) => variant.picker.showImagePicker(picker, handOn, onOpen, signal));
    },

    handleStopUpload() {
      giveUp();
      running.current?.abort();
      // A stopped upload counts as failed, which makes a retry possible. Any other state stays as
      // it is, for instance when only a pick was under way.
      setProgress((now) => (now.status === 'uploading' ? { ...now, status: 'failed' } : now));
    },

    handleRetryUpload() {
      if (progress.status === 'failed') void startUpload(progress.request);
    },

    handleDelete() {
      // The abort comes first; otherwise an upload that finishes late could put its id back into
      // the emptied tile.
      running.current?.abort();
      commit('');
    },
  };
}

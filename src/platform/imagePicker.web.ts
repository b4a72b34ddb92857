/*
 * Lets the user choose files in the browser and gives them the same asset shape as the phone's
 * picker. Camera and album both go through `pick` and differ only in the hints for the file
 * chooser. Images that need it are redrawn as JPEG, videos are measured, and other files pass
 * through unchanged behind an object URL.
 */
import { drawAsJpeg } from './canvasJpeg.web';
import { chooseFiles } from './fileChooser.web';
import { fitWithin, jpegName, needsReencoding } from './photoScaling';
import type { ImagePicker, PickedAsset, PickerOptions } from './pickers.types';
import { loadVideoElement } from './videoElement.web';

const ACCEPTED = { image: 'image/*', video: 'video/*', mixed: 'image/*,video/*' };

/**
 * An object URL keeps its blob readable until it is revoked or the page is gone.
 */
const stored = (blob: Blob) => ({ uri: URL.createObjectURL(blob), type: blob.type, fileSize: blob.size });

/** A video that this browser cannot decode is still uploaded, only without its length. */
const measureVideo = (uri: string) =>
  loadVideoElement(uri).then(
    ({ duration, videoWidth, videoHeight }) => ({
      duration: Number.isFinite(duration) ? Math.floor(duration) : undefined,
      width: videoWidth,
      height: videoHeight,
    }),
    () => ({}),
  );

async function toAsset(file: File, options: PickerOptions): Promise<PickedAsset> {
  if (needsReencoding(file, options)) {
    const bitmap = await createImageBitmap(file);
    const size = fitWithin(bitmap, options);
    // Closing frees the bitmap's pixels at once, whether the drawing succeeded or failed.
    const jpeg = await drawAsJpeg(bitmap, size, options.quality).finally(() => bitmap.close());
    return { ...stored(jpeg), ...size, fileName: jpegName(file.name) };
  }
  const asset = { ...stored(file), fileName: file.name };
  return file.type.startsWith('video/') ? { ...asset, ...(await measureVideo(asset.uri)) } : asset;
}

async function pick(options: PickerOptions, choice: { multiple?: boolean; capture?: 'user' | 'environment' }) {
  const chosen = await chooseFiles({ accept: ACCEPTED[options.mediaType ?? 'image'], ...choice });
  // The files are converted side by side and keep the order of choice; one failure rejects the
  // whole pick.
  return Promise.all(chosen.map((file) => toAsset(file, options)));
}

export const imagePicker: ImagePicker = {
  openCamera: (options) => pick(options, { capture: options.cameraType === 'front' ? 'user' : 'environment' }),
  openAlbum: (options) => pick(options, { multiple: (options.selectionLimit ?? 1) !== 1 }),
};

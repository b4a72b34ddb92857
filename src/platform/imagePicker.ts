/*
 * Opens the system's camera or album inside `runErrand` and turns what comes back into the app's
 * own assets. Each picked item passes through `toAsset`, which hands it on with its fields renamed
 * or, if `needsReencoding` says so, sends it through `reencode` for a smaller JPEG. Re-encoding
 * deletes the picked file, so whatever needs the full-size copy has to run before `toAssets`. A
 * cancelled picker yields an empty list.
 */
import { ImageManipulator, SaveFormat } from 'expo-image-manipulator';
import {
  CameraType,
  type ImagePickerAsset,
  type ImagePickerOptions,
  launchCameraAsync,
  launchImageLibraryAsync,
  type MediaType,
  UIImagePickerControllerQualityType as VideoQuality,
} from 'expo-image-picker';
import { runErrand } from './errand';
import { files } from './files';
import { gallery } from './gallery';
import { fitWithin, jpegName, needsReencoding } from './photoScaling';
import type { ImagePicker, PickedAsset, PickerOptions } from './pickers.types';

const MEDIA_TYPES: Record<NonNullable<PickerOptions['mediaType']>, MediaType[]> = {
  image: ['images'],
  video: ['videos'],
  mixed: ['images', 'videos'],
};

const VIDEO_QUALITIES = { low: VideoQuality.Low, medium: VideoQuality.Medium, high: VideoQuality.High };

/**
 * Without options this means photos only, high video quality and the back camera.
 */
const systemOptions = (options: PickerOptions): ImagePickerOptions => ({
  mediaTypes: MEDIA_TYPES[options.mediaType ?? 'image'],
  videoMaxDuration: options.durationLimit,
  videoQuality: VIDEO_QUALITIES[options.videoQuality ?? 'high'],
  cameraType: options.cameraType === 'front' ? CameraType.front : CameraType.back,
});

/** The system picker cannot scale, so its full-size copies are compressed once, here, and deleted. */
async function reencode(uri: string, options: PickerOptions) {
  const context = ImageManipulator.manipulate(uri);
  // Each of these holds on to a bitmap, which the script's garbage collector is in no hurry to free.
  const held: { release(): void }[] = [context];
  try {
    const original = await context.renderAsync();
    held.push(original);
    // The target size depends on the dimensions of the first render, hence two renders from one
    // context.
    context.resize(fitWithin(original, options));
    const scaled = await context.renderAsync();
    held.push(scaled);
    const saved = await scaled.saveAsync({ format: SaveFormat.JPEG, compress: options.quality });
    return { ...saved, type: 'image/jpeg', fileSize: await files.size(saved.uri) };
  } finally {
    // Runs after a failure too, and frees just what had been obtained by then.
    for (const holder of held) holder.release();
    // The rejection is caught because one thrown inside `finally` would replace the finished
    // result, or hide the error that led here.
    await files.remove(uri).catch((error) => console.warn('A full-size copy was not deleted:', error));
  }
}

async function toAsset(picked: ImagePickerAsset, options: PickerOptions): Promise<PickedAsset> {
  // The system gives the duration in milliseconds: 60,120 becomes 60. A missing or zero duration
  // becomes undefined. An image without a MIME type counts as JPEG, while a video without one
  // stays untyped.
  const asset = {
    uri: picked.uri,
    fileName: picked.fileName ?? undefined,
    type: picked.mimeType ?? (picked.type === 'image' ? 'image/jpeg' : undefined),
    fileSize: picked.fileSize,
    duration: picked.duration ? Math.floor(picked.duration / 1000) : undefined,
    width: picked.width,
    height: picked.height,
  };
  if (!needsReencoding(asset, options)) return asset;
  // Type, size and dimensions now come from the saved JPEG; only the name is carried over, with
  // its ending adapted. A missing name stays missing.
  return { ...(await reencode(picked.uri, options)), fileName: asset.fileName && jpegName(asset.fileName) };
}

/** One after the other: a batch of full-size bitmaps would not fit into a cheap phone's memory. */
async function toAssets(picked: ImagePickerAsset[] | null, options: PickerOptions) {
  const assets: PickedAsset[] = [];
  for (const asset of picked ?? []) assets.push(await toAsset(asset, options));
  return assets;
}

/**
 * Never rejects: a refused permission or a failed write costs the user the gallery copy, but not
 * the photo just taken.
 */
async function keepInGallery({ uri, fileName, mimeType }: ImagePickerAsset) {
  try {
    if (!(await gallery.requestWriteAccess())) return;
    await gallery.addImage(uri, { name: fileName ?? `${Date.now()}.jpg`, mimeType: mimeType ?? 'image/jpeg' });
  } catch (error) {
    console.warn('Could not keep the photo in the gallery:', error);
  }
}

export const imagePicker: ImagePicker = {
  async openCamera(options) {
    const { assets } = await runErrand(() => launchCameraAsync(systemOptions(options)));
    const photo = assets?.find((asset) => asset.type === 'image');
    // Has to finish before `toAssets`, which may delete the file at this uri.
    if (photo && options.saveToPhotos) await keepInGallery(photo);
    return toAssets(assets, options);
  },

  async openAlbum(options) {
    // Only a limit of exactly 1 turns multiple selection off; 0 turns it on as well.
    const { selectionLimit = 1 } = options;
    const { assets } = await runErrand(() =>
      launchImageLibraryAsync({
        ...systemOptions(options),
        allowsMultipleSelection: selectionLimit !== 1,
        selectionLimit,
      }),
    );
    return toAssets(assets, options);
  },
};

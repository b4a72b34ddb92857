/*
 * Downloads a video, draws its first frame as a JPEG scaled to fit `LIMITS`, and returns an object
 * URL for the picture.
 */
import { drawAsJpeg } from './canvasJpeg.web';
import { files } from './files';
import { fitWithin } from './photoScaling';
import { loadVideoElement } from './videoElement.web';

const LIMITS = { maxWidth: 320, maxHeight: 320 };

export async function createVideoThumbnail(url: string, headers?: Record<string, string>): Promise<string> {
  // A video element cannot send headers.
  const copy = await files.download(url, 'video', headers);
  try {
    const video = await loadVideoElement(copy);
    const size = fitWithin({ width: video.videoWidth, height: video.videoHeight }, LIMITS);
    return URL.createObjectURL(await drawAsJpeg(video, size));
  } finally {
    // Runs after a failed load or drawing too; the picture is a separate blob and does not need
    // the copy.
    await files.remove(copy);
  }
}

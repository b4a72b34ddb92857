import { isProduction } from '../settings';
import type { Scene } from './scene.web';
import type { Lens } from './types';

/** The longer side of a staged picture in pixels, and the share of the frame's width that it fills. */
const PICTURE_SIDE = { none: 320, most: 560 };
const PICTURE_SHARE = 0.58;
const FRAME_RATIO = 16 / 9;
const FRAME_MS = 200;

/**
 * A stream that shows a picture, if any, in the middle of a grey room. The frame is no larger than the picture needs, since
 * a busy machine takes long to read a code from a large one.
 */
function stagedStream(picture: HTMLImageElement | null, closing: AbortSignal) {
  const pictureSide = picture ? Math.max(picture.width, picture.height) : PICTURE_SIDE.none;
  const side = Math.min(pictureSide, PICTURE_SIDE.most);
  const width = Math.round(side / PICTURE_SHARE);
  const frame = { width, height: Math.round(width * FRAME_RATIO) };
  const canvas = Object.assign(document.createElement('canvas'), frame);
  const context = canvas.getContext('2d');
  const stream = canvas.captureStream();

  function paint() {
    if (!context) return;
    context.fillStyle = '#6b7280';
    context.fillRect(0, 0, frame.width, frame.height);
    if (!picture) return;
    const scale = side / pictureSide;
    const [width, height] = [picture.width * scale, picture.height * scale];
    context.drawImage(picture, (frame.width - width) / 2, (frame.height - height) / 2, width, height);
  }

  // A canvas sends a frame only when it is painted.
  paint();
  const timer = setInterval(paint, FRAME_MS);
  whenAborted(closing, () => clearInterval(timer));
  return stream;
}

function whenAborted(signal: AbortSignal, release: () => void) {
  if (signal.aborted) release();
  else signal.addEventListener('abort', release);
}

async function deviceStream(lens: Lens, closing: AbortSignal) {
  try {
    const facingMode = lens === 'front' ? 'user' : 'environment';
    return await navigator.mediaDevices.getUserMedia({ video: { facingMode, width: 1280 } });
  } catch (error) {
    if (isProduction) throw error;
    // Trying the app at a desk needs no camera.
    return stagedStream(null, closing);
  }
}

/** Opens the camera's picture; `closing` releases the camera again. */
export async function openStream(lens: Lens, scene: Scene, closing: AbortSignal): Promise<MediaStream> {
  if (scene instanceof Error) throw scene;
  const stream = scene ? stagedStream(scene, closing) : await deviceStream(lens, closing);
  whenAborted(closing, () => {
    for (const track of stream.getTracks()) track.stop();
  });
  return stream;
}

import type { PickedAsset, PickerOptions } from './pickers.types';

interface Size {
  width: number;
  height: number;
}

/** Videos are left alone, and so are GIFs, which would lose their animation. */
export function needsReencoding({ type = '' }: PickedAsset, { quality, maxWidth, maxHeight }: PickerOptions) {
  return type.startsWith('image/') && type !== 'image/gif' && Boolean(quality || maxWidth || maxHeight);
}

/** The largest size of the same proportions inside the limits; a photo is never enlarged. */
export function fitWithin({ width, height }: Size, { maxWidth, maxHeight }: PickerOptions): Size {
  const scale = Math.min(1, (maxWidth || width) / width, (maxHeight || height) / height);
  return { width: Math.max(1, Math.round(width * scale)), height: Math.max(1, Math.round(height * scale)) };
}

/** Photos are re-encoded as JPEG, whatever they were, since only that format honours the quality. */
export const jpegName = (name: string) => `${name.replace(/\.[^.]*$/, '')}.jpg`;

/** Draws a picture or a video's current frame at the given size and encodes it. */
export function drawAsJpeg(
  source: CanvasImageSource,
  size: { width: number; height: number },
  quality?: number,
): Promise<Blob> {
  const canvas = Object.assign(document.createElement('canvas'), size);
  const context = canvas.getContext('2d');
  if (context) {
    // JPEG has no transparency, and what is transparent would turn black.
    context.fillStyle = 'white';
    context.fillRect(0, 0, size.width, size.height);
    context.drawImage(source, 0, 0, size.width, size.height);
  }
  return new Promise((resolve, reject) =>
    canvas.toBlob((blob) => (blob ? resolve(blob) : reject(new Error('Empty picture'))), 'image/jpeg', quality),
  );
}

/** A detached video element with its length, size and first frame loaded. */
export function loadVideoElement(uri: string): Promise<HTMLVideoElement> {
  return new Promise((resolve, reject) => {
    const video = Object.assign(document.createElement('video'), { muted: true, preload: 'auto', src: uri });
    video.addEventListener('loadeddata', () => resolve(video));
    video.addEventListener('error', () => reject(new Error(video.error?.message || 'The video cannot be read')));
  });
}

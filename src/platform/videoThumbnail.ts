import { getThumbnailAsync } from 'expo-video-thumbnails';

/** Saves the first frame of a local or remote video and gives the picture's local address. */
export async function createVideoThumbnail(url: string, headers?: Record<string, string>): Promise<string> {
  const { uri } = await getThumbnailAsync(url, { time: 0, headers });
  return uri;
}

import { openUrl } from '@/platform/links';

/** Hands an address to the phone. Without an app for it, nothing happens. */
export const openLink = (url: string) =>
  void openUrl(url).catch((error) => console.warn('No app opens the link:', error));

import { settings } from '@/platform/settings';

const galleryUploadSites = settings.GALLERY_UPLOAD_SITES.split(',')
  .map((name) => name.trim())
  .filter(Boolean);

/** For the photo fields that prove a repair: only the staff of the configured sites may take them from the gallery. */
export const workPhotoSettings = (siteName: string | null | undefined) => ({
  uploadNeedMark: true,
  onlyCamera: !galleryUploadSites.includes(siteName?.trim() ?? ''),
  newOptions: { saveToPhotos: true },
});

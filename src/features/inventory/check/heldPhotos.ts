import type { RecognisedPlate } from '@/core/api/orderModify';
import { type Answer, isAnswered, isSuccess } from '@/core/http/envelope';
import { idsIn } from '../rules';
import type { InventoryTask, PhotoMap } from '../types';

/** The plate photo and what was read from it: nothing before a reading, an empty record after a failed one. */
export interface UploadResult {
  imgId?: string;
  data?: (RecognisedPlate & { carChangeAfter?: string }) | null;
  /** The reading is under way or was lost, so it is not known whether the photo shows the task's vehicle. */
  isUnread?: boolean;
}

export const unread = (imgId: string): UploadResult => ({ imgId, data: null, isUnread: true });

export const readingOf = (imgId: string, answer: Answer<RecognisedPlate>): UploadResult =>
  isAnswered(answer) ? { imgId, data: isSuccess(answer) ? answer.data : {} } : unread(imgId);

export interface HeldPhotos {
  uploadResult: UploadResult;
  photoList: readonly string[];
  inventoryImgRange: PhotoMap;
}

export const storedPhotos = (task: InventoryTask) => ({
  photoList: task.annexList || [],
  inventoryImgRange: task.inventoryImgRange ?? {},
});

export const hasAnyPhoto = ({ photoList, inventoryImgRange }: Omit<HeldPhotos, 'uploadResult'>) =>
  photoList.length > 0 || idsIn(inventoryImgRange).length > 0;

/** The next task's stored photos, with those taken during this visit in their first places. */
export function photosAfterMove(held: HeldPhotos, previous: InventoryTask, next: InventoryTask): HeldPhotos {
  const previousIds = idsIn(previous.inventoryImgRange);
  const isTaken = (id: string) => !previousIds.includes(id);
  const takenIds = idsIn(held.inventoryImgRange).filter(isTaken);
  if (takenIds.length === 0) return { ...storedPhotos(next), uploadResult: {} };

  const photos = { ...next.inventoryImgRange };
  for (const [key, ids] of Object.entries(held.inventoryImgRange)) {
    const taken = (ids || []).filter(isTaken);
    if (taken.length > 0) photos[key] = [...taken, ...(photos[key] ?? []).slice(taken.length)];
  }
  return {
    inventoryImgRange: photos,
    photoList: idsIn(photos),
    uploadResult: takenIds.includes(held.uploadResult.imgId ?? '') ? held.uploadResult : {},
  };
}

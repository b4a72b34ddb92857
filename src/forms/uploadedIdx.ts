type SlotFileId = string | null | undefined;

/** File ids by tile position, as a model keeps them for a multi-photo field. A cleared slot holds the empty text. */
export type UploadedIdx = Readonly<Record<number, SlotFileId>>;

export interface SlotUpdate {
  key: number;
  value: string;
}

export interface GroupedSlotUpdate extends SlotUpdate {
  index: number;
}

/** The uploaded ids in tile order: whole-number keys enumerate rising, whatever order they were set in. */
export const getUploadedIdxArray = (uploadedIdx: UploadedIdx): string[] =>
  Object.values(uploadedIdx).filter((fileId): fileId is string => Boolean(fileId));

export const getUploadedAmount = (uploadedIdx: UploadedIdx): number => getUploadedIdxArray(uploadedIdx).length;

/** Builds a photo field's `onSourceUrlIdx` over a model's slot reducer. */
export const setUploadDoneState = (reducer: (update: SlotUpdate) => void) => (fileId: SlotFileId, key: number) =>
  reducer({ key, value: fileId || '' });

/** As `setUploadDoneState`, for a model that keeps one slot map per group. */
export const setMultiUploadDoneState = (index: number, reducer: (update: GroupedSlotUpdate) => void) =>
  setUploadDoneState((update) => reducer({ index, ...update }));

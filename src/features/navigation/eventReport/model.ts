import { defineModel } from '@/core/store/defineModel';
import type { SlotUpdate } from '@/forms/uploadedIdx';

/** The next in-transit event report. Whoever opens "NewEventReport" writes `orderId` first. */
export const abnormalEvents = defineModel('abnormalEvents', {
  state: {
    orderId: '',
    uploadedIdx: {} as Record<number, string>,
  },
  reducers: {
    setPhotoSlot(state, { key, value }: SlotUpdate) {
      state.uploadedIdx[key] = value;
    },
  },
});

import { defineModel } from '@/core/store/defineModel';
import { mineTask } from '@/features/tasks/model';
import type { SlotUpdate } from '@/forms/uploadedIdx';
import { type EventReport, reportsOf, type SentReport } from './rules';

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

/** Notes what tells a report from the earlier ones, should its answer be lost. */
export const aboutToSend = <Report extends EventReport>(report: Report): SentReport<Report> => ({
  report,
  sentAt: Date.now(),
  known: reportsOf(mineTask.getState().costInfo, report.orderId),
});

import { isSuccess } from '@/core/http/envelope';
import { smartGoBack } from '@/core/navigation/goBack';
import { navigationHolder } from '@/core/navigation/root';
import { defineModel } from '@/core/store/defineModel';
import { reloadOrder } from '@/features/tasks/model';
import type { SlotUpdate } from '@/forms/uploadedIdx';
import { toast } from '@/platform/toast';
import { insertEventReport } from '../api';
import type { AbnormalEventReport } from '../types';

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
  effects: () => ({
    async insertEventReport(report: AbnormalEventReport) {
      const screen = navigationHolder.route?.key;
      const answer = await insertEventReport(report);
      if (!isSuccess(answer)) return undefined;
      toast.success(answer.message ?? '');
      await reloadOrder({ orderId: report.orderId });
      if (navigationHolder.route?.key === screen) smartGoBack(navigationHolder.navigation);
      return 1;
    },
  }),
});

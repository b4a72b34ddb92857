/*
 * Keeps the receipt record of one order in a store and sends changes to it. A change leaves
 * detailInfo as it was, so whoever needs the new state has to ask for it again.
 */
import { latestOnly } from '@/core/async/latestOnly';
import { isSuccess } from '@/core/http/envelope';
import { defineModel } from '@/core/store/defineModel';
import { toast } from '@/platform/toast';
import * as api from './api';

export const receipt = defineModel('receipt', {
  state: {
    /** Null until the record of the order last asked for has arrived. */
    detailInfo: null as api.ReceiptRecord | null,
  },
  effects: ({ update }) => ({
    selectOrderToReceiptAnnex: latestOnly(async (body: { id: string }, isCurrent) => {
      // Cleared before the request, so that the photos of the order before are not taken for this
      // one's.
      update({ detailInfo: null });
      const answer = await api.selectOrderToReceiptAnnex(body);
      // A success without data becomes an empty object, which tells "no photos" from null. A
      // failed or outdated answer changes nothing.
      if (isCurrent() && isSuccess(answer)) update({ detailInfo: answer.data ?? {} });
    }),

    async updateOrderReceiptAnnex(body: api.ReceiptChange) {
      const answer = await api.updateOrderReceiptAnnex(body);
      if (isSuccess(answer)) toast.success(answer.message ?? '');
      // Undefined when no answer came; the caller has to compare the code itself.
      return answer?.code;
    },
  }),
});

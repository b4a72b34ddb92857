/*
 * Holds the state that the batch repair list, its filter drawer and the count of waiting repairs
 * share. The effects write only what a successful answer brings, so after a refusal the earlier
 * values stay.
 */
import { latestOnly } from '@/core/async/latestOnly';
import { type SelectOption, textOption } from '@/core/helpers/options';
import { isSuccess } from '@/core/http/envelope';
import { users } from '@/core/models/users';
import { defineModel } from '@/core/store/defineModel';
import * as api from './api';
import type { BatchFilter } from './types';

/**
 * A function, so that each request reads the user of that moment; serviceId is undefined while
 * there is no user data.
 */
const provider = () => ({ serviceId: users.getState().userData?.siteId });

export const batchMaintenance = defineModel('batchMaintenance', {
  state: {
    searchForm: {} as BatchFilter,
    drawerVisible: false,
    batchRepairNameList: [] as SelectOption[],
    /** Batch repairs that wait for the provider. */
    stayMaintainNum: 0,
  },
  effects: ({ update }) => ({
    selectBatchRepairNameLike: latestOnly(async (query: { batchRepairName: string }, isCurrent) => {
      const answer = await api.selectBatchRepairNameLike(query);
      // An answer overtaken by a newer search is dropped, or its names would replace the newer
      // ones.
      if (isSuccess(answer) && isCurrent())
        update({ batchRepairNameList: (answer.data ?? []).map((name) => textOption(name)) });
    }),

    async receiveStayMaintain() {
      const answer = await api.receiveStayMaintain(provider());
      if (isSuccess(answer)) update({ stayMaintainNum: answer.data ?? 0 });
    },

    /** Tells the server that the provider has seen the waiting repairs. */
    updateReceive: async () => void (await api.updateReceive(provider())),
  }),
});

import { dataOf, isAnswered, isSuccess } from '@/core/http/envelope';
import { noteUnansweredSend } from '@/core/send/unansweredSends';
import { defineModel } from '@/core/store/defineModel';
import * as api from '../api';
import { createPageLoad, initialList, reloadList } from '../modelParts';
import { isDue } from '../rules';
import type { InventoryTask } from '../types';

export const carTrailerInventory = defineModel('carTrailerInventory', {
  state: initialList,
  effects: (model) => {
    const fetchCarTrailerInventory = createPageLoad(model);

    return {
      fetchCarTrailerInventory,

      /** Claims the scanned vehicle's task and gives it; null when the driver has not got it. */
      async updateActiveScanInventory(vehicle: { carTrailerId: string }): Promise<InventoryTask | null> {
        const answer = await api.updateActiveScanInventory(vehicle);
        if (isSuccess(answer)) return answer.data ?? {};
        if (isAnswered(answer)) return null;
        // If the server has claimed it all the same, it is in his list.
        noteUnansweredSend();
        const page = dataOf(await reloadList({ ...model, fetchCarTrailerInventory }));
        return page?.rows?.find((task) => task.carTrailerId === vehicle.carTrailerId && isDue(task)) ?? null;
      },
    };
  },
});

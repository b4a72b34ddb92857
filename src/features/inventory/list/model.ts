import { isSuccess } from '@/core/http/envelope';
import { defineModel } from '@/core/store/defineModel';
import * as api from '../api';
import { createPageLoad, initialList } from '../modelParts';
import type { InventoryTask } from '../types';

export const carTrailerInventory = defineModel('carTrailerInventory', {
  state: initialList,
  effects: (model) => ({
    fetchCarTrailerInventory: createPageLoad(model),

    /** Claims the scanned vehicle's task and gives it; null when the claim is refused. */
    async updateActiveScanInventory(vehicle: { carTrailerId: string }): Promise<InventoryTask | null> {
      const answer = await api.updateActiveScanInventory(vehicle);
      return isSuccess(answer) ? (answer.data ?? {}) : null;
    },
  }),
});

/*
 * Holds the policies found for the plate that was asked for last.
 */
import { dataOf } from '@/core/http/envelope';
import { defineModel } from '@/core/store/defineModel';
import * as api from './api';
import type { Policy } from './types';

export const carInsurance = defineModel('carInsurance', {
  state: {
    /** The plate asked for last, to which `dataSource` belongs. */
    carId: '',
    dataSource: [] as Policy[],
  },
  effects: ({ update, getState }) => ({
    async selectCarInsurance({ carId }: { carId: string }) {
      // Another plate clears the old policies at once; the same plate keeps them until the new
      // answer.
      if (getState().carId !== carId) update({ carId, dataSource: [] });
      const dataSource = dataOf(await api.selectCarInsurance({ carId }));
      // If plate B was asked for while A was under way, A's answer is dropped.
      if (dataSource && getState().carId === carId) update({ dataSource });
    },
  }),
});

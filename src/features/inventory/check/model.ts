import { decodeCar } from '@/core/api/decodeCar';
import { tulvFetch } from '@/core/http/envelope';
import { defineModel } from '@/core/store/defineModel';
import * as api from './api';

export const checkCarTrailerInventory = defineModel('checkCarTrailerInventory', {
  state: {},
  effects: () => ({
    decodeCar,
    /** Rejects on a refusal, which the caller reports. */
    checkCarTrailer: (query: { carTrailerIdList: readonly string[] }) => tulvFetch(api.checkCarTrailer, query),
  }),
});

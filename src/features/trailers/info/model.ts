/*
 * Keeps the name of the nearest site in a store, filled by one effect.
 */
import { tulvFetch } from '@/core/http/envelope';
import { defineModel } from '@/core/store/defineModel';
import * as api from './api';
import type { NearbySiteQuery } from './types';

export const trailerInfo = defineModel('trailerInfo', {
  state: {
    /** The name of the nearest site. */
    closestDistance: '',
    trailerId: '',
  },
  effects: ({ update }) => ({
    async selectDistance(query: NearbySiteQuery) {
      // Only the first entry counts. An empty or missing list leaves the earlier name standing.
      const nearest = (await tulvFetch(api.selectDistance, query)).data?.[0];
      if (nearest) update({ closestDistance: nearest.name });
    },
  }),
});

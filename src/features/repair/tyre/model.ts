/*
 * Wraps the tyre report calls in a store, so that screens share the names of nearby service sites.
 * The two plain effects only pass the answer on, while the site search also writes `distanceList`.
 */
import type { PageQuery } from '@/components/paging/types';
import { type SelectOption, textOption } from '@/core/helpers/options';
import { tulvFetch } from '@/core/http/envelope';
import { defineModel } from '@/core/store/defineModel';
import { selectDistance } from '@/features/trailers/info/api';
import type { NearbySiteQuery } from '@/features/trailers/info/types';
import * as api from './api';

/** Every effect rejects unless the server answers code 1. */
export const tireService = defineModel('tireService', {
  state: { distanceList: [] as SelectOption[] },
  effects: ({ update }) => ({
    selectReportRecord: (query: PageQuery) => tulvFetch(api.selectReportRecord, { queryData: {}, ...query }),
    checkWhetherCanOrder: (query: { brokenCarId: string }) => tulvFetch(api.checkWhetherCanOrder, query),

    // Keeps only each site's name as an option. An answer without data empties the list, and the
    // caller still gets the whole answer with addresses and distances.
    async selectDistance(query: NearbySiteQuery) {
      const answer = await tulvFetch(selectDistance, query);
      update({ distanceList: (answer.data ?? []).map(({ name }) => textOption(name)) });
      return answer;
    },
  }),
});

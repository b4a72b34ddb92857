/*
 * Joins two models into one source per vehicle part: the recent vehicles come from carHandover,
 * the search results and the busy flag from basicData.
 */
import { useDebounced } from '@/core/hooks/useDebounced';
import { basicData } from '@/core/models/basicData';
import { useLoading, useModel } from '@/core/store/hooks';
import { carHandover } from '../model';
import type { FormInputs } from './formItems';

/** What the plate and the trailer field can offer. */
export function useVehicleSources(): FormInputs['vehicles'] {
  // Both parts are built on every render, whichever the content needs, because the hooks inside
  // must run in the same order each time.
  return {
    HEAD: {
      recent: useModel(carHandover, (state) => state.recentCars),
      found: useModel(basicData, (state) => state.carIdList),
      isSearching: useLoading(basicData, 'selectByCarLike'),
      search: useDebounced((id: string) => void basicData.selectByCarLike({ id })),
    },
    HANGING: {
      recent: useModel(carHandover, (state) => state.recentTrailers),
      found: useModel(basicData, (state) => state.trailerIdList),
      isSearching: useLoading(basicData, 'selectCommonTrailerId'),
      search: useDebounced((id: string) => void basicData.selectCommonTrailerId({ id })),
    },
  };
}

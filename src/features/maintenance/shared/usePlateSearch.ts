import { useDebounced } from '@/core/hooks/useDebounced';
import { basicData } from '@/core/models/basicData';
import { useLoading, useModel } from '@/core/store/hooks';

/** A filter leaves an empty search text out of its request; the forms send it. */
const SEARCHES = {
  filter: (text: string) => basicData.selectCarTrailer(text ? { carTrailerId: text } : undefined),
  ledger: (text: string) => basicData.selectCarTrailer({ carTrailerId: text }),
  greasing: (text: string) => basicData.selectCarTrailerId({ carTrailerId: text }),
};

/** The "车牌号" field over the plates of tractors and trailers. */
export function usePlateSearch(kind: keyof typeof SEARCHES) {
  const options = useModel(basicData, (state) => state.carTrailerList);
  const loading = useLoading(basicData, 'selectCarTrailer', 'selectCarTrailerId');
  const search = useDebounced(SEARCHES[kind]);
  return {
    type: 'searchBar',
    label: '车牌号',
    name: 'carTrailerId',
    options,
    loading,
    onFocus: () => search(''),
    onChangeText: search,
  } as const;
}

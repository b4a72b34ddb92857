/*
 * Serves the report's search rows from the lists in the `basicData` model. Focusing a row or
 * typing into it calls one shared debounced function, which picks that row's look-up by its key.
 * The options and loading flags are read from the store, so the answers reach the rows by a new
 * render and not by a return value.
 */
import type { UseFormReturn } from 'react-hook-form';
import type { PunishQuery } from '@/core/api/basicData';
import { useDebounced } from '@/core/hooks/useDebounced';
import { basicData } from '@/core/models/basicData';
import { useLoading, useModel } from '@/core/store/hooks';
import { toast } from '@/platform/toast';
import { offeredItems, placeText } from './rules';
import type { ReportValues, SearchKey, SearchWiring } from './types';

interface Search extends Pick<SearchWiring, 'options' | 'loading'> {
  lookUp: (text?: string) => unknown;
}

/** Gives, for each search row of the report, its options and the handlers that look them up. */
export function useSearches({ getValues }: UseFormReturn<ReportValues>, finishTime: string | null | undefined) {
  const lists = useModel(basicData, (state) => state);
  // Checkpoints and brigades are loaded by the same effect, so their two rows share one loading
  // flag.
  const loadingAuthorities = useLoading(basicData, 'selectPunishChoice');

  // Authorities are looked up by place, which is read when the search runs, so a place chosen just
  // before counts. Without one a warning is shown and nothing is requested.
  const authorities = (configType: PunishQuery['configType']) => (puishName?: string) => {
    const happenPlace = placeText(getValues('_happenPlace'));
    if (happenPlace) void basicData.selectPunishChoice({ configType, happenPlace, puishName });
    else toast.warning('请先选择【发生地点】再查询');
  };

  const searches: Record<SearchKey, Search> = {
    carCostApplyConfigName: {
      options: offeredItems(lists.costList, finishTime, Date.now()),
      loading: useLoading(basicData, 'selectEffectCostNameList'),
      // An emptied row sends no name at all instead of an empty one.
      lookUp: (text) =>
        basicData.selectEffectCostNameList({
          settlementCycle: 'SETTLEMENTCYCLE_CASH',
          reportWay: 'app',
          costItemName: text || undefined,
        }),
    },
    locationConfig: {
      options: lists.tulvData,
      loading: useLoading(basicData, 'tulv'),
      lookUp: (locationName) => basicData.tulv({ locationName }),
    },
    pointDeductDriverConfig: {
      options: lists.validDriverList,
      loading: useLoading(basicData, 'selectValidDriverListByNameLike'),
      lookUp: (driverName) => basicData.selectValidDriverListByNameLike({ driverName }),
    },
    punishCheckpoint: {
      options: lists.punishCheckpointList,
      loading: loadingAuthorities,
      lookUp: authorities('COST_APPLY_PUNISH_CHECKPOINT_CONFIG'),
    },
    punishBrigade: {
      options: lists.punishBrigadeList,
      loading: loadingAuthorities,
      lookUp: authorities('COST_APPLY_PUNISH_AFFILIATED_BRIGADE_CONFIG'),
    },
  };
  const handleFormSearch = useDebounced((key: SearchKey, text?: string) => searches[key].lookUp(text));

  return (name: SearchKey): SearchWiring => ({
    name,
    type: 'searchBar',
    options: searches[name].options,
    loading: searches[name].loading,
    // Focus searches without text, so a row has options to offer before anything is typed.
    onFocus: () => handleFormSearch(name),
    onChangeText: (text) => handleFormSearch(name, text),
  });
}

/*
 * Lets the user narrow the task list by plate, period and state. The form's values are kept in a
 * ref while they change, and only confirming turns them into a filter for `onFilter`. Resetting
 * passes on `RESET_FILTER` at once, without a confirmation.
 */
import { useRef } from 'react';
import { enumToOptions } from '@/core/helpers/options';
import { useDebounced } from '@/core/hooks/useDebounced';
import { useEnums } from '@/core/hooks/useEnums';
import { basicData } from '@/core/models/basicData';
import { useLoading, useModel } from '@/core/store/hooks';
import { FormDrawer } from '@/forms/FormDrawer';
import { type FilterValues, RESET_FILTER, taskFilter } from '../rules';
import type { TaskFilter } from '../types';

const TASK_STATES = '70400';

interface Props {
  isOpen: boolean;
  onClose: () => void;
  onFilter: (filter: TaskFilter) => void;
}

/** The task list's filter drawer. */
export function Search({ isOpen, onClose, onFilter }: Props) {
  const states = enumToOptions(useEnums(TASK_STATES), TASK_STATES);
  const plates = useModel(basicData, (state) => state.carIdList);
  const loading = useLoading(basicData, 'selectByCarLike');
  // An empty text is sent as undefined, so the query carries no plate to match. Debouncing spares
  // the server a request for each letter typed.
  const searchPlates = useDebounced((text: string) => basicData.selectByCarLike({ id: text || undefined }));
  // A ref is enough, as nothing drawn here depends on the values; state would redraw the drawer on
  // every change.
  const entered = useRef<FilterValues>({});

  return (
    <FormDrawer<FilterValues>
      isOpen={isOpen}
      drawerTitle="筛选"
      closeDrawer={onClose}
      datas={[
        {
          type: 'searchBar',
          label: '车牌号',
          name: 'carId',
          placeholder: '请选择车牌号',
          options: plates,
          loading,
          showClear: true,
          // Focusing the field searches with no text, so there are plates to choose from before
          // anything is typed.
          onFocus: () => searchPlates(''),
          onChangeText: searchPlates,
        },
        { type: 'periodDateTime', label: '日期', name: 'date', placeholder: '请选择时间', showClear: true },
        {
          type: 'select',
          label: '状态',
          name: 'servicerStatus',
          placeholder: '请选择状态',
          options: states,
          showClear: true,
        },
      ]}
      onChange={(values) => {
        entered.current = values;
      }}
      onConfirm={() => onFilter(taskFilter(entered.current))}
      onReset={() => onFilter(RESET_FILTER)}
    />
  );
}

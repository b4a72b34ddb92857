import { latestOnly } from '@/core/async/latestOnly';
import type { SelectOption } from '@/core/helpers/options';
import { dataOf, isSuccess } from '@/core/http/envelope';
import { defineModel } from '@/core/store/defineModel';
import { toast } from '@/platform/toast';
import * as api from '../api';
import { createPageLoad, createScheduleSearch, FIRST_PAGE, initialList, updateUploadedIdxImmer } from '../modelParts';
import { NO_OPEN_TASK, prepareTask } from '../rules';
import type { KitInventoryBody, TaskId } from '../types';

export const emergencyInventory = defineModel('emergencyInventory', {
  state: {
    ...initialList,
    /** The task whose count drawer is open. */
    id: null as TaskId | null,
    ...NO_OPEN_TASK,
    drawVisible: false,
    scheduleNameOptions: [] as SelectOption[],
  },
  reducers: {
    updateUploadedIdxImmer,
    /** Empties the record, so that the previous task's entries cannot go out under this id. */
    openTask: (state, id: TaskId) => ({ ...state, ...NO_OPEN_TASK, id, drawVisible: true }),
  },
  effects: (model) => {
    const fetchCarTrailerInventory = createPageLoad(model, 'EMERGENCY_SUPPLIES');

    return {
      fetchCarTrailerInventory,

      fetchCarTrailerInventoryById: latestOnly(async (query: { id: TaskId }, isCurrent) => {
        const answer = await api.fetchCarTrailerInventoryById(query);
        const task = dataOf(answer);
        if (task && isCurrent()) model.update(prepareTask(task, new Date()));
        return answer;
      }),

      async updateInventory(body: KitInventoryBody) {
        const { queryInfo: counted } = model.getState();
        const answer = await api.updateInventory(body);
        if (!isSuccess(answer)) return;
        toast.success(answer.message ?? '');
        // The drawer may have been opened anew during the wait.
        if (model.getState().queryInfo === counted) model.update({ drawVisible: false });
        model.update(FIRST_PAGE);
        await fetchCarTrailerInventory();
      },

      selectAllScheduleName: createScheduleSearch(model.update),
    };
  },
});

/*
 * Keeps the list of kit tasks and the one task being counted. Opening a task shows the drawer with
 * an empty record, and the look-up by id then fills it in.
 */
import { latestOnly } from '@/core/async/latestOnly';
import type { SelectOption } from '@/core/helpers/options';
import { dataOf } from '@/core/http/envelope';
import { defineModel } from '@/core/store/defineModel';
import * as api from '../api';
import { createPageLoad, createScheduleSearch, initialList, updateUploadedIdxImmer } from '../modelParts';
import { NO_OPEN_TASK, prepareTask } from '../rules';
import type { TaskId } from '../types';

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
  effects: (model) => ({
    fetchCarTrailerInventory: createPageLoad(model, 'EMERGENCY_SUPPLIES'),

    fetchCarTrailerInventoryById: latestOnly(async (query: { id: TaskId }, isCurrent) => {
      const answer = await api.fetchCarTrailerInventoryById(query);
      const task = dataOf(answer);
      // Only the latest query may write, so a slow answer for an earlier task cannot replace the
      // present one. The answer is returned in either case, and without data the empty record
      // stays.
      if (task && isCurrent()) model.update(prepareTask(task, new Date()));
      return answer;
    }),

    selectAllScheduleName: createScheduleSearch(model.update),
  }),
});

import { decodeCar } from '@/core/api/decodeCar';
import { createLatest, type IsCurrent } from '@/core/async/latestOnly';
import { byBody, singleFlight } from '@/core/async/singleFlight';
import type { SelectOption } from '@/core/helpers/options';
import { dataOf, isAnswered, isSuccess, tulvFetch } from '@/core/http/envelope';
import { basicData } from '@/core/models/basicData';
import { defineModel } from '@/core/store/defineModel';
import { fetchCarTrailerInventoryById } from '../api';
import { createScheduleSearch, updateUploadedIdxImmer } from '../modelParts';
import { NO_OPEN_TASK, prepareTask } from '../rules';
import type { TaskId } from '../types';
import * as api from './api';
import { type HeldPhotos, photosAfterMove, readingOf, storedPhotos } from './heldPhotos';

const NO_PHOTOS: HeldPhotos = { uploadResult: {}, photoList: [], inventoryImgRange: {} };

/** The task on the check form with its photos, and the vehicle look-ups that other features share. */
export const checkCarTrailerInventory = defineModel('checkCarTrailerInventory', {
  state: {
    id: '' as TaskId,
    ...NO_OPEN_TASK,
    ...NO_PHOTOS,
    scheduleNameOptions: [] as SelectOption[],
    drawVisible: false,
    changeCarIdDrawerVisible: false,
  },
  reducers: { updateUploadedIdxImmer },
  effects: ({ update, getState }) => {
    // Moving to another task and closing the form take a ticket too, which outdates a load under way.
    const beginTask = createLatest();

    return {
      async fetchCarTrailerInventoryById(query: { id: TaskId }) {
        const isCurrent = beginTask();
        const answer = await fetchCarTrailerInventoryById(query);
        const task = dataOf(answer);
        if (task && isCurrent()) update({ ...prepareTask(task, new Date()), ...storedPhotos(task) });
        return answer;
      },

      /**
       * True when the plate is the task's own. Any other vehicle moves the form to that vehicle's task, which is
       * given, or to none. Null after a refusal, and when `isWanted` says that the form no longer waits; "lost" when
       * no answer came.
       */
      async checkInventoryCarTrailer(query: api.TaskPlate, isWanted: IsCurrent) {
        const answer = await api.checkInventoryCarTrailer(query);
        if (!isAnswered(answer)) return 'lost' as const;
        if (!isWanted() || !isSuccess(answer)) return null;
        if (answer.data?.carIdsIsSame !== false) return true;

        const task = answer.data.carTrailerInventory;
        const held = getState();
        beginTask();
        update({
          id: task?.id ?? '',
          ...(task ? prepareTask(task, new Date()) : NO_OPEN_TASK),
          ...photosAfterMove(held, held.queryInfo, task ?? {}),
        });
        return task;
      },

      /** The photos may be handed to the form while the plate is being read. */
      readPlate: singleFlight(async ({ imgId }: { imgId: string }) => {
        const answer = await basicData.getCarTrailerIdByImgId({ imgId });
        if (getState().uploadResult.imgId === imgId) update({ uploadResult: readingOf(imgId, answer) });
        return answer;
      }, byBody),

      async closeTask() {
        beginTask();
        update({ id: '', ...NO_OPEN_TASK, ...NO_PHOTOS });
      },

      selectAllScheduleName: createScheduleSearch(update),
      decodeCar,
      /** Rejects on a refusal, which the caller reports. */
      checkCarTrailer: (query: { carTrailerIdList: readonly string[] }) => tulvFetch(api.checkCarTrailer, query),
    };
  },
});

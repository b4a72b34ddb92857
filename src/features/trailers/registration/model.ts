/*
 * Keeps the saved registration in shared state and wraps its loading and the paged list. The list
 * goes straight to its caller and is not stored.
 */
import { createLatest } from '@/core/async/latestOnly';
import { isSuccess, tulvFetch } from '@/core/http/envelope';
import { defineModel } from '@/core/store/defineModel';
import * as api from './api';
import type { MoveTrailerRecord } from './types';

export const transferRegistration = defineModel('transferRegistration', {
  /** The saved registration. A call that follows a reading at once takes its id from here. */
  state: { transferData: {} as MoveTrailerRecord | null | undefined },
  effects: ({ update }) => {
    const beginLoad = createLatest();
    return {
      moveTrailerRecordList: (query: { page: number; pageSize: number }) => tulvFetch(api.moveTrailerRecordList, query),

      async moveTrailerRecordLoad() {
        // Taken before the request, so that when two loads overlap, a late answer to the older one
        // does not replace the newer draft.
        const isCurrent = beginLoad();
        const answer = await api.moveTrailerRecordLoad();
        if (isSuccess(answer) && isCurrent()) update({ transferData: answer.data });
        return answer;
      },
    };
  },
});

import { createLatest } from '@/core/async/latestOnly';
import { type Answer, isSuccess, tulvFetch } from '@/core/http/envelope';
import { defineModel } from '@/core/store/defineModel';
import * as api from './api';
import type { MoveTrailerRecord } from './types';

export const transferRegistration = defineModel('transferRegistration', {
  /** The saved registration. A call that follows a reading at once takes its id from here. */
  state: { transferData: {} as MoveTrailerRecord | null | undefined },
  effects: ({ update }) => {
    const beginLoad = createLatest();
    let lastChange: Promise<unknown> | undefined;
    const changing =
      <Body>(send: (body: Body) => Promise<Answer>) =>
      (body: Body) => {
        const answer = send(body);
        lastChange = answer;
        return answer;
      };

    return {
      moveTrailerRecordSave: changing(api.moveTrailerRecordSave),
      moveTrailerRecordSubmit: changing(api.moveTrailerRecordSubmit),
      moveTrailerRecordClear: changing(api.moveTrailerRecordClear),
      moveTrailerRecordList: (query: { page: number; pageSize: number }) => tulvFetch(api.moveTrailerRecordList, query),

      async moveTrailerRecordLoad() {
        const isCurrent = beginLoad();
        // A form that is opened before the answer would start from what is just being replaced.
        await lastChange;
        const answer = await api.moveTrailerRecordLoad();
        if (isCurrent() && isSuccess(answer)) update({ transferData: answer.data });
        return answer;
      },
    };
  },
});

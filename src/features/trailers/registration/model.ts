import { createLatest } from '@/core/async/latestOnly';
import type { Endpoint } from '@/core/http/endpoints';
import { isSuccess, tulvFetch } from '@/core/http/envelope';
import { defineModel } from '@/core/store/defineModel';
import { toast } from '@/platform/toast';
import * as api from './api';
import type { MoveTrailerRecord } from './types';

const announcing =
  <Body>(endpoint: Endpoint<Body>, message: string) =>
  async (body: Body) => {
    await tulvFetch(endpoint, body);
    toast.success(message);
  };

/** Every effect but the load rejects unless the server answers code 1. */
export const transferRegistration = defineModel('transferRegistration', {
  state: { transferData: {} as MoveTrailerRecord | null | undefined },
  effects: ({ update, resetState }) => {
    const beginLoad = createLatest();
    return {
      moveTrailerRecordList: (query: { page: number; pageSize: number }) => tulvFetch(api.moveTrailerRecordList, query),

      /** Forgets the earlier registration first: it may have been submitted or cleared since. */
      async moveTrailerRecordLoad() {
        const isCurrent = beginLoad();
        resetState();
        const answer = await api.moveTrailerRecordLoad();
        if (isCurrent() && isSuccess(answer)) update({ transferData: answer.data });
        return answer;
      },

      moveTrailerRecordSave: announcing(api.moveTrailerRecordSave, '暂存成功！'),
      moveTrailerRecordClear: announcing(api.moveTrailerRecordClear, '清除成功！'),
      moveTrailerRecordSubmit: announcing(api.moveTrailerRecordSubmit, '提交成功！'),
    };
  },
});

import { latestOnly } from '@/core/async/latestOnly';
import { dataOf, isSuccess } from '@/core/http/envelope';
import { users } from '@/core/models/users';
import { defineModel } from '@/core/store/defineModel';
import * as api from './api';
import type { Violation, ViolationRef } from './types';

export const violationQuery = defineModel('violationQuery', {
  state: {
    record: {} as Violation,
    /** The record's attachments by position. */
    uploadedIdx: {} as Record<number, string>,
    violationQueryCount: 0,
  },
  effects: ({ update, resetState }) => ({
    async getViolationCount() {
      const answer = await api.getViolationCount({ empId: users.getState().userData?.loginName });
      if (isSuccess(answer)) update({ violationQueryCount: answer.data ?? 0 });
    },

    getCarViolationMobileById: latestOnly(async (violation: ViolationRef, isCurrent) => {
      resetState('record', 'uploadedIdx');
      const record = dataOf(await api.getCarViolationMobileById(violation));
      if (record && isCurrent()) update({ record, uploadedIdx: { ...record.attachInfo?.documentId } });
    }),
  }),
});

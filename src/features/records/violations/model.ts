/*
 * Holds the driver's violations, their total and a separately read count in one store. Both
 * effects take the login name from `users` at the moment of the call. They write only after a
 * successful answer, so a failed request leaves the former values standing.
 */
import type { PageQuery } from '@/components/paging/types';
import { isSuccess } from '@/core/http/envelope';
import { users } from '@/core/models/users';
import { defineModel } from '@/core/store/defineModel';
import { joinPage } from '../joinPage';
import * as api from './api';
import type { Violation } from './types';

export const violationQuery = defineModel('violationQuery', {
  state: {
    dataSource: [] as Violation[],
    total: 0,
    violationQueryCount: 0,
  },
  effects: ({ update, getState }) => ({
    async getViolationCount() {
      const answer = await api.getViolationCount({ empId: users.getState().userData?.loginName });
      if (isSuccess(answer)) update({ violationQueryCount: answer.data ?? 0 });
    },

    /** All of the driver's violations, whatever their state. The two tabs keep their own rows instead. */
    async getCarViolationMobileList({ isRefresh, ...paging }: PageQuery) {
      const queryData = { empId: users.getState().userData?.loginName };
      const answer = await api.getCarViolationMobileList({ ...paging, queryData });
      if (!isSuccess(answer)) return;
      // `getState()` is read after the await, so the page is joined to the rows held when the
      // answer arrives, not to those held when it was asked for.
      const { rows, total } = joinPage(getState().dataSource, answer.data, isRefresh);
      update({ dataSource: rows, total });
    },
  }),
});

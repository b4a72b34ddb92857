import { isSuccess } from '@/core/http/envelope';
import { users } from '@/core/models/users';
import { defineModel } from '@/core/store/defineModel';
import * as api from './api';

const NOT_LOADED: api.ProclamationRecord = { creatorName: '--', updateTime: '--' };

/** The two notices that drivers get: the home notice and the task notice. */
export const notification = defineModel('notification', {
  state: {
    homeDataSource: NOT_LOADED,
    dataSource: NOT_LOADED,
    /** Asks the ongoing task list to announce the task notice. */
    modalVisible: false,
  },
  effects: ({ update }) => ({
    async getQueryModule(query: api.NoticeQuery) {
      if (users.getState().identity !== 'driver') return;
      const answer = await api.getQueryModule(query);
      if (!isSuccess(answer)) return;
      const record = answer.data || {};
      update({
        ...(query.module === '首页' ? { homeDataSource: record } : { dataSource: record }),
        modalVisible: query.hasModal && Boolean(answer.data),
      });
    },
    updateProclamationRead: api.updateProclamationRead,
  }),
});

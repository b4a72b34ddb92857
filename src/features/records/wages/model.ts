import { latestOnly } from '@/core/async/latestOnly';
import { dataOf, isAnswered, isSuccess } from '@/core/http/envelope';
import { ShowFoot } from '@/core/paging/selectPage';
import { defineModel } from '@/core/store/defineModel';
import { toastSuccess } from '../toastSuccess';
import * as api from './api';
import type { CardChange, PayRecord, SalaryDetail } from './types';

export const wage = defineModel('wage', {
  state: {
    listData: [] as PayRecord[],
    isListLost: false,
    showFoot: ShowFoot.allLoaded as number,
    drawVisible: false,
    /** The month whose card is being changed. */
    cardInfo: {} as Partial<PayRecord>,
    salaryInfo: {} as SalaryDetail,
  },
  effects: ({ update, resetState }) => {
    const fetchList = latestOnly(async (_: void, isCurrent) => {
      update({ isListLost: false });
      const answer = await api.selectDriverSalary();
      if (!isCurrent()) return;
      update({ isListLost: !isAnswered(answer) });
      if (isSuccess(answer)) update({ listData: answer.data ?? [] });
    });

    return {
      fetchList,

      selectSalaryDetail: latestOnly(async (month: Pick<PayRecord, 'id'>, isCurrent) => {
        resetState('salaryInfo');
        const salaryInfo = dataOf(await api.selectSalaryDetail(month));
        if (salaryInfo && isCurrent()) update({ salaryInfo });
      }),

      async updateBankCard(change: CardChange) {
        if (!toastSuccess(await api.updateBankCard(change))) return;
        update({ cardInfo: {}, showFoot: ShowFoot.idle, drawVisible: false });
        void fetchList();
      },
    };
  },
});

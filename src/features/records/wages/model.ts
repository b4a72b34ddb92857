/*
 * Keeps the months of pay together with the state of the card drawer, so that the screen and the
 * drawer share them.
 */
import { latestOnly } from '@/core/async/latestOnly';
import { watchForNews } from '@/core/async/quietly';
import { isAnswered, isSuccess } from '@/core/http/envelope';
import { ShowFoot } from '@/core/paging/selectPage';
import { defineModel } from '@/core/store/defineModel';
import * as api from './api';
import type { PayRecord } from './types';

export const wage = defineModel('wage', {
  state: {
    listData: [] as PayRecord[],
    isListLost: false,
    showFoot: ShowFoot.allLoaded as number,
    drawVisible: false,
    /** The month whose card is being changed. */
    cardInfo: {} as Partial<PayRecord>,
  },
  effects: ({ update }) => ({
    fetchList: latestOnly(async (_: void, isCurrent) => {
      update({ isListLost: false });
      const isNews = watchForNews();
      const answer = await api.selectDriverSalary();
      // An outdated answer is returned to the caller but not written, so it cannot overwrite newer
      // rows.
      if (!isNews(answer) || !isCurrent()) return answer;
      // An unanswered request marks the list as lost. An answered failure does not, and in both
      // cases the former rows stay.
      update({ isListLost: !isAnswered(answer) });
      if (isSuccess(answer)) update({ listData: answer.data ?? [] });
      return answer;
    }),
  }),
});

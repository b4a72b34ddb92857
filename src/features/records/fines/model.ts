/*
 * Holds the loaded fines and totals of both kinds, plus the road section and open flag of the
 * drawer. Each kind has its own effect, which fetches a page, joins it to the rows already held
 * and returns the answer to the list that asked.
 */
import type { PageQuery } from '@/components/paging/types';
import { latestOnly } from '@/core/async/latestOnly';
import { isSuccess } from '@/core/http/envelope';
import { users } from '@/core/models/users';
import { defineModel } from '@/core/store/defineModel';
import { joinPage } from '../joinPage';
import { fineKinds } from './fineKinds';
import type { Fine, FineKindName, ShipmentMonitor } from './types';

export const penalty = defineModel('penalty', {
  state: {
    hourlyFineList: [] as Fine[],
    hourlyFineTotal: 0,
    behaviorFineList: [] as Fine[],
    behaviorFineTotal: 0,
    shipmentMonitorRecord: {} as ShipmentMonitor,
    drawVisible: false,
  },
  effects: ({ update, getState }) => {
    // Each call makes a separate `latestOnly` wrapper, so loading one kind does not outdate a load
    // of the other.
    const loadPageOf = (kind: FineKindName) =>
      latestOnly(async ({ page, pageSize, isRefresh }: PageQuery, isCurrent) => {
        const answer = await fineKinds[kind].selectPage({ page, pageSize }, users.getState().userData?.loginName);
        // A failed or outdated answer goes back to the caller without touching the state, so the
        // rows on display stay.
        if (!isSuccess(answer) || !isCurrent()) return answer;
        // The rows are read after the await, so the page joins the list as it is now, not as it
        // was when the request began.
        const { rows, total } = joinPage(getState()[`${kind}List`], answer.data, isRefresh);
        update({ [`${kind}List`]: rows, [`${kind}Total`]: total });
        return answer;
      });

    return {
      hourlyFine: loadPageOf('hourlyFine'),
      behaviorFine: loadPageOf('behaviorFine'),
    };
  },
});

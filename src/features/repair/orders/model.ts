import { DEFAULT_PAGE_SIZE, type PageQuery } from '@/components/paging/types';
import { latestOnly } from '@/core/async/latestOnly';
import { watchForNews } from '@/core/async/quietly';
import { byBody, singleFlight } from '@/core/async/singleFlight';
import type { Endpoint } from '@/core/http/endpoints';
import { isAnswered, isSuccess, tulvFetch } from '@/core/http/envelope';
import { pageLoader } from '@/core/paging/pageLoader';
import { withData } from '@/core/paging/readPage';
import { defineModel } from '@/core/store/defineModel';
import * as api from './api';
import type { OrderKey, RepairLedger, RepairOrder } from './types';

export type DrawerType = 'quota' | 'report' | 'return';

export const FIRST_PAGE = { page: 1, pageSize: DEFAULT_PAGE_SIZE, queryData: {} };

const initialState = {
  quotationVisible: false,
  drawerType: '' as DrawerType | '',
  servicerRepairInfo: null as RepairOrder | null,
  reportRepairInfo: null as RepairLedger | null,
  /** The order for which `reportRepairInfo` was asked. */
  ledgerRepairId: '',
  dirverDatas: [] as RepairOrder[],
  dirverTotal: 0,
  /** How often the driver's list has been replaced: its `restartKey`. */
  driverReloads: 0,
  driverCarInfo: null as RepairOrder | null,
  reportVisible: false,
  fleetDrawerVisible: false,
  fleetCarInfo: null as RepairOrder | null,
  isInsertSuccess: false,
  /** The last read of the open order got no answer. */
  isOrderLost: false,
};

/** The field that holds each role's open order, with the flag of that role's drawer. */
export const DRAWER_OF = {
  servicerRepairInfo: 'quotationVisible',
  driverCarInfo: 'reportVisible',
  fleetCarInfo: 'fleetDrawerVisible',
} as const;

export type OrderField = keyof typeof DRAWER_OF;

/** The request wrapper has already told the user of the failure. */
export const ignoreRefusal = () => undefined;

/** The pages of the two self-managed lists reject unless the code is 1. */
export const repairTask = defineModel('repairTask', {
  state: initialState,
  effects: ({ update, getState, resetState }) => {
    const loadOrder = (field: OrderField, endpoint: Endpoint<OrderKey, RepairOrder>) =>
      latestOnly(async ({ repairId }: OrderKey, isCurrent) => {
        if (getState()[field]?.repairId !== repairId) resetState(field, DRAWER_OF[field]);
        update({ isOrderLost: false });
        const isNews = watchForNews();
        const answer = await endpoint({ repairId });
        if (!isNews(answer) || !isCurrent()) return answer;
        update({ isOrderLost: !isAnswered(answer) });
        if (isSuccess(answer)) {
          const order = answer.data ?? null;
          // A drawer serves the status in which it was opened.
          if (getState()[field]?.repairStatus?.name !== order?.repairStatus?.name) resetState(DRAWER_OF[field]);
          update({ [field]: order });
        }
        return answer;
      });

    const readers: Record<OrderField, ReturnType<typeof loadOrder>> = {
      servicerRepairInfo: loadOrder('servicerRepairInfo', api.servicerSelectId),
      driverCarInfo: loadOrder('driverCarInfo', api.driverSelectId),
      fleetCarInfo: loadOrder('fleetCarInfo', api.fleetSelectId),
    };

    const loadDriverPage = pageLoader<RepairOrder>({
      read: () => ({ rows: getState().dirverDatas, reloads: getState().driverReloads }),
      write: ({ rows, total, reloads }) => update({ dirverDatas: rows, dirverTotal: total, driverReloads: reloads }),
    });

    return {
      servicerSelectPage: (query: Partial<PageQuery>) => tulvFetch(api.servicerSelectPage, { ...FIRST_PAGE, ...query }),
      servicerSelectId: readers.servicerRepairInfo,

      /** Whoever asks for a ledger that is on its way waits for that answer. */
      selectRepairInfo: singleFlight(async ({ repairId }: OrderKey) => {
        if (getState().ledgerRepairId !== repairId) update({ reportRepairInfo: null, ledgerRepairId: repairId });
        const answer = await api.selectRepairInfo({ repairId });
        if (isSuccess(answer) && getState().ledgerRepairId === repairId) {
          update({ reportRepairInfo: answer.data ?? null });
        }
        return answer;
      }, byBody),

      driverRepairSelectPage: ({ page = 1 }: Partial<PageQuery>) =>
        loadDriverPage(() => api.driverSelectPage({ ...FIRST_PAGE, page }).then(withData), page === 1),
      driverSelectId: readers.driverCarInfo,

      fleetSelectPage: ({ page, pageSize }: PageQuery) =>
        tulvFetch(api.fleetSelectPage, { page, pageSize, queryData: {} }),
      fleetSelectId: readers.fleetCarInfo,

      /** After a change, and so without the mask of a first reading. Another order may have been opened since. */
      rereadOrder: async (field: OrderField, { repairId }: OrderKey) =>
        getState()[field]?.repairId === repairId ? readers[field]({ repairId }) : undefined,
    };
  },
});

import { DEFAULT_PAGE_SIZE, type PageQuery } from '@/components/paging/types';
import { latestOnly } from '@/core/async/latestOnly';
import { byBody, singleFlight } from '@/core/async/singleFlight';
import type { Endpoint } from '@/core/http/endpoints';
import { isAnswered, isSuccess, tulvFetch } from '@/core/http/envelope';
import { byScreen, screenCloser } from '@/core/navigation/sendingScreen';
import { pageLoader } from '@/core/paging/pageLoader';
import { withData } from '@/core/paging/readPage';
import { defineModel } from '@/core/store/defineModel';
import { toast } from '@/platform/toast';
import * as api from './api';
import type { OrderKey, RepairLedger, RepairOrder, SentLedger, VehicleRecord } from './types';

export type DrawerType = 'quota' | 'report' | 'return';

const initialState = {
  quotationVisible: false,
  drawerType: '' as DrawerType | '',
  servicerRepairInfo: null as RepairOrder | null,
  reportRepairInfo: null as RepairLedger | null,
  /** The order for which `reportRepairInfo` was asked. */
  ledgerRepairId: '',
  carInfo: null as VehicleRecord | null,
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

type Outcome = OrderKey & { message?: string };

/** The request wrapper has already told the user of the failure. */
export const ignoreRefusal = () => undefined;

/** Each role's order is read without rejecting. The service provider's other effects and the two self-managed lists' reject unless the code is 1. */
export const repairTask = defineModel('repairTask', {
  state: initialState,
  effects: ({ update, getState, resetState }) => {
    const isOpen = (field: OrderField, repairId: string) => getState()[field]?.repairId === repairId;

    const loadOrder = (field: OrderField, endpoint: Endpoint<OrderKey, RepairOrder>) =>
      latestOnly(async ({ repairId }: OrderKey, isCurrent) => {
        if (!isOpen(field, repairId)) resetState(field, DRAWER_OF[field]);
        update({ isOrderLost: false });
        const answer = await endpoint({ repairId });
        if (!isCurrent()) return;
        update({ isOrderLost: !isAnswered(answer) });
        if (isSuccess(answer)) update({ [field]: answer.data ?? null });
      });

    /** Tells of an accepted action. True when its order is still on screen, and so must be read again. */
    function conclude(field: OrderField, { message = '', repairId }: Outcome) {
      toast.success(message);
      if (isOpen(field, repairId)) resetState(DRAWER_OF[field]);
      return isOpen(field, repairId);
    }

    const providerAction = <Body extends OrderKey>(endpoint: Endpoint<Body>) =>
      singleFlight(async (body: Body): Promise<void> => {
        const { message } = await tulvFetch(endpoint, body);
        await repairTask.quoteSuccess({ message, repairId: body.repairId });
      }, byBody);

    const orderAction = <Body extends OrderKey>(
      endpoint: Endpoint<Body>,
      field: OrderField,
      reload: (key: OrderKey) => unknown,
    ) =>
      singleFlight(async (body: Body): Promise<void> => {
        const { repairId } = body;
        const answer = await endpoint(body);
        if (isSuccess(answer) && conclude(field, { message: answer.message, repairId })) reload({ repairId });
      }, byBody);

    const application = <Body>(endpoint: Endpoint<Body>, afterwards: () => void) =>
      singleFlight(async (body: Body): Promise<void> => {
        const closeScreen = screenCloser();
        const answer = await endpoint(body);
        if (!isSuccess(answer)) return;
        toast.success(answer.message ?? '');
        closeScreen();
        afterwards();
      }, byScreen);

    const loadDriverPage = pageLoader<RepairOrder>({
      read: () => ({ rows: getState().dirverDatas, reloads: getState().driverReloads }),
      write: ({ rows, total, reloads }) => update({ dirverDatas: rows, dirverTotal: total, driverReloads: reloads }),
    });

    const reloadForFleet = (key: OrderKey): unknown => repairTask.fleetSelectId(key);

    return {
      servicerSelectPage: (query: Partial<PageQuery>) =>
        tulvFetch(api.servicerSelectPage, { pageSize: DEFAULT_PAGE_SIZE, page: 1, queryData: {}, ...query }),
      servicerSelectId: loadOrder('servicerRepairInfo', api.servicerSelectId),

      async quoteSuccess(outcome: Outcome): Promise<void> {
        if (conclude('servicerRepairInfo', outcome)) void repairTask.servicerSelectId(outcome);
      },
      async saveSuccess(outcome: Outcome): Promise<void> {
        await repairTask.quoteSuccess(outcome);
        if (isOpen('servicerRepairInfo', outcome.repairId)) repairTask.selectRepairInfo(outcome).catch(ignoreRefusal);
      },
      updateQuote: providerAction(api.updateQuote),
      updateBackQuote: providerAction(api.updateBackQuote),

      selectSerCarInfo: latestOnly(async (query: { carTrailerId: string }, isCurrent) => {
        if (getState().carInfo?.id !== query.carTrailerId) resetState('carInfo');
        const { data = null } = await tulvFetch(api.selectSerCarInfo, query);
        if (isCurrent()) update({ carInfo: data });
      }),

      saveAccount: singleFlight(
        async (ledger: SentLedger): Promise<void> => {
          const repairId = ledger.targetId ?? getState().ledgerRepairId;
          const { message } = await tulvFetch(api.saveAccount, ledger);
          await repairTask.saveSuccess({ message, repairId });
        },
        (ledger) => [getState().ledgerRepairId, ledger],
      ),
      selectRepairInfo: latestOnly(async ({ repairId }: OrderKey, isCurrent) => {
        if (getState().ledgerRepairId !== repairId) update({ reportRepairInfo: null, ledgerRepairId: repairId });
        const { data = null } = await tulvFetch(api.selectRepairInfo, { repairId });
        if (isCurrent()) update({ reportRepairInfo: data });
      }),

      driverRepairSelectPage: ({ page = 1 }: Partial<PageQuery>) =>
        loadDriverPage(
          () => api.driverSelectPage({ page, pageSize: DEFAULT_PAGE_SIZE, queryData: {} }).then(withData),
          page === 1,
        ),
      insertRepair: application(api.insertRepair, (): void => {
        void repairTask.driverRepairSelectPage({ page: 1 });
      }),
      reportRepair: orderAction(api.updateReport, 'driverCarInfo', (key): unknown => repairTask.driverSelectId(key)),
      driverSelectId: loadOrder('driverCarInfo', api.driverSelectId),

      fleetSelectPage: ({ page, pageSize }: PageQuery) =>
        tulvFetch(api.fleetSelectPage, { page, pageSize, queryData: {} }),
      fleetSelectId: loadOrder('fleetCarInfo', api.fleetSelectId),
      fleetInsertRepair: application(api.fleetInsertRepair, () => update({ isInsertSuccess: true })),
      updateAuditQuoted: orderAction(api.updateAuditQuoted, 'fleetCarInfo', reloadForFleet),
      updateDealRepair: orderAction(api.updateDealRepair, 'fleetCarInfo', reloadForFleet),
    };
  },
});

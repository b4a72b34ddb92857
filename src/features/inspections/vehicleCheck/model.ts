import { type LogEntry, updateLog } from '@/core/api/diagnosticLog';
import { latestOnly } from '@/core/async/latestOnly';
import { dataOf, isSuccess, tulvFetch } from '@/core/http/envelope';
import { parseJson } from '@/core/json';
import { defineModel } from '@/core/store/defineModel';
import { useModel } from '@/core/store/hooks';
import { maintenanceTask } from '@/features/maintenance/tasks/model';
import { mineTask } from '@/features/tasks/model';
import { storage } from '@/platform/storage';
import { isCanCheck } from '../shared/checkGate';
import * as api from './api';
import type { CarCheckExistenceQuery, CarCheckItemGroup, CarCheckItemsQuery, CarCheckRecord } from './types';

/** The orders whose prompt has been raised on this phone. */
const PROMPTED_ORDERS = 'orderIds';

const ORDER_CHECKS = ['DISPATCH_CAR_CHECK', 'RECEIVE_CAR_CHECK'] as const;

interface DoneChecks {
  isDispatchCarCheck: boolean;
  isReceiveCarCheck: boolean;
}

interface OrderChecks extends DoneChecks {
  /** The dispatch check was made in order to start the transport, which may now go on unasked. */
  canStart: boolean;
  /** Likewise the receive check and the end of the transport. */
  canEnd: boolean;
}

/** With "reportRefused" the check is stored, but the maintenance report that waited for it is not. */
type CheckOutcome = 'accepted' | 'refused' | 'reportRefused';

const NONE_DONE: DoneChecks = { isDispatchCarCheck: false, isReceiveCarCheck: false };
const UNCHECKED: OrderChecks = { ...NONE_DONE, canStart: false, canEnd: false };

const openOrder = () => mineTask.getState().costInfo;

function isAnyWindowOpen({ orderType, time, planArriveTime }: ReturnType<typeof openOrder>) {
  if (orderType?.name === 'MOVE_BUSINESS') return false;
  const isInternalBusiness = orderType?.name === 'IN_BUSINESS';
  return ORDER_CHECKS.some((checkType) =>
    isCanCheck({ checkType, time, planArriveTime, isInternalBusiness, showMessage: false }),
  );
}

export const carCheck = defineModel('carCheck', {
  state: {
    checkItems: [] as CarCheckItemGroup[],
    checkModalVisible: false,
    /** By order id, so that one order's checks never count for another. Screens read `useOrderChecks`. */
    orderChecks: {} as Partial<Record<string, OrderChecks>>,
    /** The open maintenance task needs no check, or has had it. */
    isServiceCheck: false,
    /** The safety section applies to the order's car. */
    isCanSafeCheck: false,
  },
  reducers: {
    setOrderChecks(state, { orderId, ...flags }: Partial<OrderChecks> & { orderId?: string }) {
      if (orderId) state.orderChecks[orderId] = { ...UNCHECKED, ...state.orderChecks[orderId], ...flags };
    },
  },
  effects: ({ update, resetState, setOrderChecks }) => {
    /** Raises the prompt once for each order that still lacks a check. */
    async function changeCheckModalVisible({ orderId, ...done }: DoneChecks & { orderId?: string }) {
      const prompted = parseJson((await storage.get(PROMPTED_ORDERS)) ?? '[]');
      if (!Array.isArray(prompted)) return;
      const isDue = !(done.isDispatchCarCheck && done.isReceiveCarCheck) && !prompted.includes(orderId);
      update({ checkModalVisible: isDue });
      if (isDue) await storage.set(PROMPTED_ORDERS, JSON.stringify([...prompted, orderId]));
    }

    return {
      changeCheckModalVisible,

      /** Reads which checks the open order has had. */
      selectByOrderAndCheckType: latestOnly(async (_: void, isCurrent) => {
        const order = openOrder();
        const orderId = order.id;
        setOrderChecks({ orderId, ...NONE_DONE });
        const answer = await api.selectByOrderAndCheckType(
          ORDER_CHECKS.map((checkTypeEnum) => ({ checkTypeEnum, orderId })),
        );
        if (!isCurrent()) return;
        const done = { ...NONE_DONE };
        for (const { checkTypeEnum, exist } of dataOf(answer) ?? []) {
          done[checkTypeEnum?.name === 'DISPATCH_CAR_CHECK' ? 'isDispatchCarCheck' : 'isReceiveCarCheck'] = !!exist;
        }
        setOrderChecks({ orderId, ...done });
        if (isAnyWindowOpen(order)) await changeCheckModalVisible({ orderId, ...done });
      }),

      _selectByOrderAndCheckType: (checks: CarCheckExistenceQuery[]) =>
        tulvFetch(api.selectByOrderAndCheckType, checks),

      serveceSelectByOrderAndCheckType: latestOnly(async (_: void, isCurrent) => {
        resetState('isServiceCheck');
        const carId = maintenanceTask.getState().serviceTaskInfo.carId ?? undefined;
        const answer = await api.getCarCheckItems({ carId, checkType: 'SERVICE_PROVIDER_CHECK' });
        if (isCurrent()) update({ isServiceCheck: dataOf(answer)?.length === 0 });
      }),

      getCarCheckItems: latestOnly(async (query: CarCheckItemsQuery, isCurrent) => {
        resetState('checkItems');
        const answer = await api.getCarCheckItems(query);
        if (!isSuccess(answer)) {
          void updateLog({ url: 'api/carCheckConfig/getCarCheckItems', request: query, response: answer });
        } else if (isCurrent()) update({ checkItems: answer.data ?? [] });
      }),

      shouldCheckSafe: latestOnly(async (_: void, isCurrent) => {
        resetState('isCanSafeCheck');
        const request = { carId: openOrder().carId };
        const answer = await api.shouldCheckSafe(request);
        if (!isSuccess(answer)) void updateLog({ url: 'api/carCheck/shouldCheckSafe', request, response: answer });
        else if (isCurrent()) update({ isCanSafeCheck: Boolean(answer.data) });
      }),

      /** Posts one section. The check counts as done with its last section only. */
      async insertCarCheck({
        isService = false,
        normalProcess = false,
        ...record
      }: CarCheckRecord & { isService?: boolean; normalProcess?: boolean }): Promise<CheckOutcome> {
        const orderId = record.orderId ?? openOrder().id;
        if (!isSuccess(await api.insertCarCheck(record))) return 'refused';
        if (record.checkPeriod !== 'OTHER_CHECK') return 'accepted';

        if (isService) {
          const isReported = await maintenanceTask.updateEndPresent();
          update({ isServiceCheck: true });
          if (!isReported) return 'reportRefused';
        } else if (record.checkType === 'DISPATCH_CAR_CHECK') {
          setOrderChecks({ orderId, isDispatchCarCheck: true, canStart: normalProcess });
        } else if (record.checkType === 'RECEIVE_CAR_CHECK') {
          setOrderChecks({ orderId, isReceiveCarCheck: true, canEnd: normalProcess });
        }
        return 'accepted';
      },

      updateLog: (entry: LogEntry) => updateLog(entry),
    };
  },
});

/** The checks of the open order; all false for one that has been neither read nor checked. */
export function useOrderChecks(): OrderChecks {
  const orderId = useModel(mineTask, (state) => state.costInfo.id);
  return useModel(carCheck, (state) => state.orderChecks[orderId ?? ''] ?? UNCHECKED);
}

import { type LogEntry, updateLog } from '@/core/api/diagnosticLog';
import { latestOnly } from '@/core/async/latestOnly';
import type { Awaiting } from '@/core/hooks/useLookUp';
import type { Endpoint } from '@/core/http/endpoints';
import { type Answer, dataOf, isAnswered, isSuccess, tulvFetch } from '@/core/http/envelope';
import { parseJson } from '@/core/json';
import { defineModel } from '@/core/store/defineModel';
import { useLoading, useModel } from '@/core/store/hooks';
import { maintenanceTask } from '@/features/maintenance/tasks/model';
import { mineTask } from '@/features/tasks/model';
import { storage } from '@/platform/storage';
import { isCanCheck } from '../shared/checkGate';
import * as api from './api';
import type { CarCheckExistenceQuery, CarCheckRecord } from './types';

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

interface OrderCheck extends Pick<CarCheckRecord, 'checkType'> {
  orderId?: string;
  /** The check was a step of starting or ending the transport. */
  normalProcess: boolean;
}

type CarCheckPost = CarCheckRecord & { isService?: boolean; normalProcess?: boolean };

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

/** A look-up whose failure goes into the dispatchers' log. */
const logged =
  <Query extends object, Data>(url: string, endpoint: Endpoint<Query, Data>) =>
  async (request: Query) => {
    const response = await endpoint(request);
    if (!isSuccess(response)) void updateLog({ url, request, response });
    return response;
  };

export const carCheck = defineModel('carCheck', {
  state: {
    checkModalVisible: false,
    /** By order id, so that one order's checks never count for another. Screens read `useOrderChecks`. */
    orderChecks: {} as Partial<Record<string, OrderChecks>>,
    /** The order whose checks were last asked for. */
    askedOrderId: undefined as string | undefined,
    /** The open maintenance task needs no check, or has had it. */
    isServiceCheck: false,
  },
  reducers: {
    setOrderChecks(state, { orderId, ...flags }: Partial<OrderChecks> & { orderId?: string }) {
      if (orderId) state.orderChecks[orderId] = { ...UNCHECKED, ...state.orderChecks[orderId], ...flags };
    },
    /** Leaves them to be read before the order is asked for another check. */
    forgetOrderChecks(state, orderId: string) {
      delete state.orderChecks[orderId];
      state.askedOrderId = orderId;
    },
  },
  effects: ({ update, getState, resetState, setOrderChecks }) => {
    const checksOf = (orderId = '') => getState().orderChecks[orderId];

    function countCheck({ checkType, orderId = '', normalProcess }: OrderCheck) {
      if (checkType === 'DISPATCH_CAR_CHECK')
        setOrderChecks({ orderId, isDispatchCarCheck: true, canStart: normalProcess });
      if (checkType === 'RECEIVE_CAR_CHECK')
        setOrderChecks({ orderId, isReceiveCarCheck: true, canEnd: normalProcess });
    }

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
        update({ askedOrderId: orderId });
        const answer = await api.selectByOrderAndCheckType(
          ORDER_CHECKS.map((checkTypeEnum) => ({ checkTypeEnum, orderId })),
        );
        // A check that is known to be done stays so, and the one prompt is not spent on a guess.
        if (!isAnswered(answer) || !isCurrent()) return;
        const { isDispatchCarCheck, isReceiveCarCheck } = (!isSuccess(answer) && checksOf(orderId)) || NONE_DONE;
        const done = { isDispatchCarCheck, isReceiveCarCheck };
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

      getCarCheckItems: logged('api/carCheckConfig/getCarCheckItems', api.getCarCheckItems),
      shouldCheckSafe: logged('api/carCheck/shouldCheckSafe', api.shouldCheckSafe),

      /** Posts one section. The check counts as done with its last section only. */
      async insertCarCheck({ isService = false, normalProcess = false, ...record }: CarCheckPost): Promise<Answer> {
        const orderId = record.orderId ?? openOrder().id;
        // By the time of the answer another maintenance task may be open, and its report be waiting.
        const { presentInfo, serviceTaskInfo: checked } = maintenanceTask.getState();
        const answer = await api.insertCarCheck(record);
        if (!isSuccess(answer) || record.checkPeriod !== 'OTHER_CHECK') return answer;
        if (!isService) countCheck({ ...record, orderId, normalProcess });

        const isReported = !isService || (await maintenanceTask.updateEndPresent(presentInfo));
        const open = maintenanceTask.getState().serviceTaskInfo;
        if (isService && open.carMaintainId === checked.carMaintainId) update({ isServiceCheck: true });
        // A report that is refused has said so.
        return { ...answer, message: isReported ? '提交成功!' : '' };
      },

      updateLog: (entry: LogEntry) => updateLog(entry),
    };
  },
});

/** Where the read of the order's checks stands. Without its answer, one that is done would be asked for a second time. */
export function useChecksRead(orderId = ''): Awaiting {
  const isOpen = useModel(carCheck, (state) => state.askedOrderId === orderId && !state.orderChecks[orderId]);
  const unknown = useLoading(carCheck, 'selectByOrderAndCheckType') ? 'pending' : 'lost';
  return { status: isOpen ? unknown : 'answered', reload: () => carCheck.selectByOrderAndCheckType() };
}

/** The checks of the open order; all false for one that has been neither read nor checked. */
export function useOrderChecks(): OrderChecks {
  const orderId = useModel(mineTask, (state) => state.costInfo.id);
  return useModel(carCheck, (state) => state.orderChecks[orderId ?? ''] ?? UNCHECKED);
}

import { showAlert } from '@/core/alerts';
import * as orderModify from '@/core/api/orderModify';
import { latestOnly } from '@/core/async/latestOnly';
import { isStartedQuietly, quietly, watchForNews } from '@/core/async/quietly';
import { type Answer, dataOf, hasData, isAnswered, isSuccess, tulvFetch } from '@/core/http/envelope';
import type { Id } from '@/core/id';
import { isSameData } from '@/core/isSameData';
import { readPage } from '@/core/paging/readPage';
import { createSelectPage, initialPaging, type PagingFields } from '@/core/paging/selectPage';
import { defineModel, type ModelContext } from '@/core/store/defineModel';
import type { OrderPageQuery, OrderRef } from './api';
import * as api from './api';
import { waitingChanges } from './changes/rules';
import { awaitsConfirmation, isSameOrder, NO_ORDER, withDetailFacts, withoutImpossibleTrailers } from './rules';
import { stationEntries } from './stationEntries';
import type { LoadSegment, Order, OrderListRow, PdaBinding, StationEntry, VehicleInventoryState } from './types';

export const ORDER_PAGE_SIZE = 20;
const FIRST_PAGE = { page: 1, pageSize: ORDER_PAGE_SIZE };

/** The open order, and all that is held about it and goes with it. */
const NO_OPEN_ORDER = {
  /** Written only by `beginOrderReading`, `holdOrder` and `closeOrder`, which check whose turn it is. */
  costInfo: {} as Order,
  /** Known also while `costInfo` is still empty. */
  openOrderId: undefined as string | undefined,
  /** Unless "loaded", `costInfo` is empty or lacks the driver's latest change. */
  orderStatus: 'loaded' as 'loading' | 'failed' | 'loaded',
  /** The changes that await their audit. */
  modifyDriverInfo: {} as Partial<Record<'modifyDriverFirst' | 'modifyDriverSecond' | 'modifyTrailer', string | null>>,
  PDABindInfo: [] as PdaBinding[],
  checkList: [] as (VehicleInventoryState | null)[],
  needCheckList: [] as VehicleInventoryState[],
  isShowCheckBtn: false,
};

/** Readings are numbered as they begin. Once the open order has had one, those that began before it are outdated. */
const readings = { begun: 0, newest: 0 };

export function openOrderId(): string | undefined {
  const state = mineTask.getState();
  return state.costInfo.id ?? state.openOrderId;
}

export const isOpenOrder = (orderId: Id | null | undefined) => isSameOrder(orderId, openOrderId());

/** Lets go of the open order. What is still on its way for it is dropped. */
export function closeOrder() {
  readings.newest = 0;
  mineTask.update(NO_OPEN_ORDER);
}

/** Only the driver's own step turns to another order. An answer never does: it goes through `reloadOrder`. */
function turnTo(orderId: string | undefined) {
  if (!isOpenOrder(orderId)) closeOrder();
  mineTask.update({ openOrderId: orderId });
}

/** The record to hold after a reading: the same one when it reads the same, since a changed one starts its screens' evidence anew. */
function afterReading(held: Order, record: Order): Order {
  const costInfo = { ...record, stopDetailVos: stationEntries(record) };
  // The trailers bound at the dock come with the task detail only. After any other reading they are to be asked for.
  if (held.dockBindings !== undefined && !('dockBindings' in record)) costInfo.dockBindings = null;
  return isSameData(held, costInfo) ? held : costInfo;
}

/**
 * Whoever reads an order begins here, so that the side tasks get the newest reading. Gives the function that takes the
 * record, or the lack of one.
 */
export function beginOrderReading(orderId: string | undefined) {
  const number = ++readings.begun;
  return (record: Order | null): void => {
    if (number < readings.newest || !isOpenOrder(orderId)) return;
    readings.newest = number;
    const held = mineTask.getState().costInfo;
    mineTask.update(
      record ? { costInfo: afterReading(held, record), orderStatus: 'loaded' } : { orderStatus: 'failed' },
    );
  };
}

/** Opens an order, and begins the reading that it waits for. For one that the app makes by itself nothing waits. */
export function beginOrderLoad(orderId: string | undefined) {
  turnTo(orderId);
  const finish = beginOrderReading(orderId);
  if (!isStartedQuietly()) readings.newest = readings.begun;
  return finish;
}

/** Opens an order whose record is at hand, for the side tasks. What is held for it has had every reading since. */
export function holdOrder(order: Order) {
  if (!order.id) return;
  turnTo(order.id);
  const { costInfo, orderStatus } = mineTask.getState();
  if (!costInfo.id || orderStatus !== 'loaded') mineTask.update({ costInfo: order, orderStatus: 'loaded' });
}

async function loadOrder(order: OrderRef): Promise<Answer<Order>> {
  const isNews = watchForNews();
  const finish = beginOrderLoad(order.orderId);
  if (!isStartedQuietly()) mineTask.update({ orderStatus: 'loading', modifyDriverInfo: {} });
  const answer = await api.selectOrderOne(order);
  if (isNews(answer)) finish(dataOf(answer));
  return answer;
}

/** Reads an order again after a change, unless the driver has left it. Its record is held meanwhile. */
export async function reloadOrder({ orderId }: { orderId?: Id | null }): Promise<Answer<Order>> {
  return isOpenOrder(orderId) ? loadOrder({ orderId: openOrderId() }) : undefined;
}

function heldOrder(orderId: Id | null | undefined) {
  const { costInfo } = mineTask.getState();
  return isSameOrder(costInfo.id, orderId) ? costInfo : NO_ORDER;
}

let refreshing: Promise<Order> | undefined;

/**
 * Reads the order again of which the record is held, since dispatch and the co-driver can change it at any time. The driver
 * notices neither the reading nor its failure. Gives the order as it is then known.
 */
export function refreshOrder(orderId: Id | null | undefined): Promise<Order> {
  refreshing = readAgain(orderId);
  return refreshing;
}

/** What an action is to go by: if the order is just being read again, what that brings. */
export async function orderNow(order: Order): Promise<Order> {
  await refreshing;
  const held = heldOrder(order.id);
  return held.id ? held : order;
}

async function readAgain(orderId: Id | null | undefined): Promise<Order> {
  const { id } = heldOrder(orderId);
  if (!id) return NO_ORDER;
  const finish = beginOrderReading(id);
  const record = dataOf(await quietly(() => api.selectOrderOne({ orderId: id })));
  const held = heldOrder(id);
  if (!record) return held;
  // Where nothing has changed, what the task detail has added still holds.
  const isSame = afterReading(held, withDetailFacts(record, held)) === held;
  finish(isSame ? held : withoutImpossibleTrailers(record));
  return heldOrder(id);
}

type OrderList = PagingFields & { listData: OrderListRow[] };
const emptyList: OrderList = { ...initialPaging, listData: [] };

const orderPager = ({ getState, update }: Pick<ModelContext<OrderList>, 'getState' | 'update'>) =>
  createSelectPage<OrderListRow>({
    getRows: () => getState().listData,
    write: (fields, listData) => update(listData ? { ...fields, listData } : fields),
  });

export const finishTask = defineModel('finishTask', {
  state: emptyList,
  effects: (model) => {
    const { selectPage, resetPaging } = orderPager(model);
    return {
      /** "unFinishPending" marks the look for a last order when the driver has no ongoing one. */
      async selectCarryOutOrder({ type, ...query }: OrderPageQuery & { type?: 'unFinishPending' }) {
        const answer = await selectPage(query, api.selectCarryOutOrder);
        if (type === 'unFinishPending' && query.page === 1 && readPage(answer)?.rows.length === 0) {
          showAlert('当前未有待执行运输任务，请联系调度指派');
        }
        return answer;
      },
      resetPaging: async () => resetPaging(),
    };
  },
});

export const mineTask = defineModel('mineTask', {
  state: {
    ...emptyList,
    ...NO_OPEN_ORDER,
    onWayOrderData: [] as OrderListRow[],
    isOnWayLost: false,
    dropByDriverQuantityCount: 0,
    confirmModalVisible: false,
    hangingDrawerVisible: false,
    orderLineLoadInfo: [] as LoadSegment[],
    palnAddress: '',
    isRoutePlanOpen: false,
    fleetInfo: {} as object,
    curItem: {} as StationEntry,
    qrCodeModalVisible: false,
  },
  reducers: {
    changeConfirmVisible(state) {
      state.confirmModalVisible = awaitsConfirmation(state.costInfo);
    },
  },
  effects: ({ getState, update }) => {
    const { selectPage } = orderPager({ getState, update });

    return {
      async getList(query: OrderPageQuery) {
        // A further page may be asked for when an order is open above the list.
        if (query.page === 1) closeOrder();
        const answer = await selectPage({ ...query, trailerNoFillInFlag: true }, api.getList);
        if (dataOf(answer)?.total === 0)
          await finishTask.selectCarryOutOrder({ page: 1, pageSize: 1, type: 'unFinishPending' });
      },

      selectOnWayOrder: latestOnly(async (_: void, isCurrent) => {
        const answer = await api.getList(FIRST_PAGE);
        const page = readPage(answer);
        if (isCurrent()) update({ isOnWayLost: !isAnswered(answer), ...(page && { onWayOrderData: page.rows }) });
      }),

      async selectOrderArriveClockDropByDriverQuantity() {
        const answer = await api.selectOrderArriveClockDropByDriverQuantity();
        if (isSuccess(answer)) update({ dropByDriverQuantityCount: answer.data ?? 0 });
      },

      /** Opens an order afresh. */
      async selectOrderOne(order: OrderRef) {
        if (!isStartedQuietly()) closeOrder();
        await loadOrder(order);
      },

      async selectModifyList(order: OrderRef) {
        const answer = await orderModify.selectModifyList(order);
        if (!hasData(answer) || !isOpenOrder(order.orderId)) return;
        const { ORDER_FIRST_DIRVER, ORDER_SECOND_DIRVER, ORDER_TRAILER } = waitingChanges(answer.data);
        update({
          modifyDriverInfo: {
            modifyDriverFirst: ORDER_FIRST_DIRVER,
            modifyDriverSecond: ORDER_SECOND_DIRVER,
            modifyTrailer: ORDER_TRAILER,
          },
        });
      },

      /** Resolves with whether the store now holds this order's segments. */
      selectOrderLineLoadInfo: latestOnly(async (order: { id?: string }, isCurrent) => {
        update({ orderLineLoadInfo: [] });
        const { data } = await tulvFetch(api.selectOrderLineLoadInfo, order);
        if (!data || !isCurrent()) return false;
        update({ orderLineLoadInfo: data });
        return true;
      }),

      selectByOrderId: latestOnly(async (order: { id?: string }, isCurrent) => {
        const answer = await api.selectByOrderId(order);
        if (isSuccess(answer) && isCurrent() && isOpenOrder(order.id)) update({ PDABindInfo: answer.data ?? [] });
        return answer;
      }),

      async selectDriverToFleet() {
        const { data } = await tulvFetch(api.selectDriverToFleet);
        update({ fleetInfo: data ?? {} });
      },

      selectOrderByDriverAndOrder: (order: { id?: string }) => tulvFetch(api.selectOrderByDriverAndOrder, order),
      getByAddressLocation: api.getByAddressLocation,
    };
  },
});

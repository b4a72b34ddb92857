import { showAlert } from '@/core/alerts';
import * as orderModify from '@/core/api/orderModify';
import { createLatest, type IsCurrent, latestOnly } from '@/core/async/latestOnly';
import { type Answer, dataOf, hasData, isSuccess, tulvFetch } from '@/core/http/envelope';
import { navigationHolder } from '@/core/navigation/root';
import { readPage } from '@/core/paging/readPage';
import { createSelectPage, initialPaging, type PagingFields } from '@/core/paging/selectPage';
import { defineModel, type ModelContext } from '@/core/store/defineModel';
import { toast } from '@/platform/toast';
import type { OrderPageQuery, OrderRef } from './api';
import * as api from './api';
import { stationEntries } from './stationEntries';
import type {
  CostInfo,
  LoadEntry,
  LoadSegment,
  ModifyOrderInfoItem,
  NewTaskClaim,
  OcrChange,
  OrderChanges,
  OrderListRow,
  PdaBinding,
  StationEntry,
  VehicleInventoryState,
} from './types';

export const ORDER_PAGE_SIZE = 20;
const FIRST_PAGE = { page: 1, pageSize: ORDER_PAGE_SIZE };

const nextOrderLoad = createLatest();

/** Whoever loads an order into `costInfo` takes a ticket here, so that only the last one opened is stored. */
export function beginOrderLoad(orderId: string | undefined): IsCurrent {
  mineTask.update({ lastOpenedId: orderId });
  return nextOrderLoad();
}

type OrderList = PagingFields & { listData: OrderListRow[] };
const emptyList: OrderList = { ...initialPaging, listData: [] };

const orderPager = ({ getState, update }: Pick<ModelContext<OrderList>, 'getState' | 'update'>) =>
  createSelectPage<OrderListRow>({
    getRows: () => getState().listData,
    write: (fields, listData) => update(listData ? { ...fields, listData } : fields),
  });

/** True for a success, whose message it shows. */
function acknowledged(answer: Answer) {
  if (isSuccess(answer) && answer.message) toast.success(answer.message);
  return isSuccess(answer);
}

/** Gives the way back from the screen now in view, which does nothing once the driver has left that screen. */
function wayBack() {
  const { navigation } = navigationHolder;
  return () => {
    if (navigation?.isFocused()) navigation.goBack();
  };
}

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
    /** The order that the driver has open. */
    costInfo: {} as CostInfo,
    /** The order last asked for, also while `costInfo` is still empty. */
    lastOpenedId: undefined as string | undefined,
    onWayOrderData: [] as OrderListRow[],
    dropByDriverQuantityCount: 0,
    confirmModalVisible: false,
    hangingDrawerVisible: false,
    /** The changes that await their audit. */
    modifyDriverInfo: {} as Partial<
      Record<'modifyDriverFirst' | 'modifyDriverSecond' | 'modifyTrailer', string | null>
    >,
    PDABindInfo: [] as PdaBinding[],
    checkList: [] as VehicleInventoryState[],
    needCheckList: [] as VehicleInventoryState[],
    isShowCheckBtn: false,
    orderLineLoadInfo: [] as LoadSegment[],
    palnAddress: '',
    isRoutePlanOpen: false,
    fleetInfo: {} as object,
    curItem: {} as StationEntry,
    qrCodeModalVisible: false,
  },
  reducers: {
    changeConfirmVisible(state) {
      state.confirmModalVisible = state.costInfo.driverConfirmStatus?.name === 'AUDIT_RESULT_PASS';
    },
  },
  effects: ({ getState, update }) => {
    const { selectPage } = orderPager({ getState, update });

    /** A slow answer can find the driver on another order, which must stay the open one. */
    async function reloadOrder(order: OrderRef): Promise<void> {
      // Through the model, so that the loading flag is raised.
      if (order.orderId === getState().lastOpenedId) await mineTask.selectOrderOne(order);
    }

    const changeTransport = (endpoint: typeof api.updateStartShipping) => async (order: OrderRef) => {
      if (acknowledged(await endpoint(order))) await reloadOrder(order);
    };

    async function sendChange(request: Promise<Answer>) {
      const accepted = acknowledged(await request);
      if (accepted) update({ hangingDrawerVisible: false });
      return accepted;
    }

    return {
      async getList(query: OrderPageQuery) {
        if (getState().costInfo.id) update({ costInfo: {} });
        const answer = await selectPage({ ...query, trailerNoFillInFlag: true }, api.getList);
        if (dataOf(answer)?.total === 0)
          await finishTask.selectCarryOutOrder({ page: 1, pageSize: 1, type: 'unFinishPending' });
      },

      selectOnWayOrder: latestOnly(async (_: void, isCurrent) => {
        const page = readPage(await api.getList(FIRST_PAGE));
        if (page && isCurrent()) update({ onWayOrderData: page.rows });
      }),

      async selectOrderArriveClockDropByDriverQuantity() {
        const answer = await api.selectOrderArriveClockDropByDriverQuantity();
        if (isSuccess(answer)) update({ dropByDriverQuantityCount: answer.data ?? 0 });
      },

      async selectOrderOne(order: OrderRef) {
        const isCurrent = beginOrderLoad(order.orderId);
        update({ costInfo: {}, modifyDriverInfo: {} });
        const record = dataOf(await api.selectOrderOne(order));
        if (record && isCurrent()) update({ costInfo: { ...record, stopDetailVos: stationEntries(record) } });
      },

      async updateDriverConfirmStatus(order: OrderRef) {
        if (acknowledged(await api.updateDriverConfirmStatus(order))) update({ confirmModalVisible: false });
      },

      updateStartShipping: changeTransport(api.updateStartShipping),
      updateAuditStatus: changeTransport(api.updateAuditStatus),

      insertAndUpdateOrderCarOcr: (change: OcrChange) => sendChange(api.insertAndUpdateOrderCarOcr(change)),

      async insertAndUpdateOrderChangeByQrCode(change: orderModify.OrderChange) {
        const leave = wayBack();
        if (await sendChange(orderModify.insertAndUpdateOrderChangeByQrCode(change))) leave();
      },

      async insertOrderModify(changes: orderModify.OrderModification[]) {
        const orderId = getState().costInfo.id;
        const leave = wayBack();
        if (!(await sendChange(orderModify.insertOrderModify(changes)))) return;
        void reloadOrder({ orderId });
        leave();
      },

      /** Sends them side by side; true when all were accepted. Until then the open order stays as it is. */
      async submitOrderChanges({ byQr, byOcr, byHand }: OrderChanges) {
        const orderId = getState().costInfo.id;
        const requests = [
          ...byOcr.map((change) => api.insertAndUpdateOrderCarOcr(change)),
          ...byQr.map((change) => orderModify.insertAndUpdateOrderChangeByQrCode(change)),
          ...(byHand.length > 0 ? [orderModify.insertOrderModify(byHand)] : []),
        ];
        const answers = await Promise.all(requests);
        // A success toast would cover the refusal's.
        if (!answers.every(isSuccess)) return false;
        acknowledged(answers.at(-1));
        update({ hangingDrawerVisible: false });
        if (byHand.length > 0) void reloadOrder({ orderId });
        return true;
      },

      async selectModifyList(order: OrderRef) {
        const answer = await orderModify.selectModifyList(order);
        if (!hasData(answer)) return;
        const waiting = (request?: orderModify.ChangeRequest | null) =>
          request?.auditStatus?.name === 'EXT_ORDER_WAIT' ? request : undefined;
        const { firstVo, secondVo, trailerVo } = answer.data;
        update({
          modifyDriverInfo: {
            modifyDriverFirst: waiting(firstVo)?.afterDriverName,
            modifyDriverSecond: waiting(secondVo)?.afterDriverName,
            modifyTrailer: waiting(trailerVo)?.modifyAfter,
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

      async insertLoadCar({
        pushPageNameSource,
        ...load
      }: OrderRef & { orderLoadInfoList: LoadEntry[]; pushPageNameSource?: string }) {
        const orderId = getState().costInfo.id;
        const leave = wayBack();
        if (!acknowledged(await api.updateOrderLoadAnnex(load))) return;
        leave();
        await (pushPageNameSource === 'FinishTask'
          ? finishTask.selectCarryOutOrder(FIRST_PAGE)
          : reloadOrder({ orderId }));
      },

      selectByOrderId: latestOnly(async (order: { id?: string }, isCurrent) => {
        const { data } = await tulvFetch(api.selectByOrderId, order);
        if (isCurrent()) update({ PDABindInfo: data ?? [] });
      }),

      async selectDriverToFleet() {
        const { data } = await tulvFetch(api.selectDriverToFleet);
        update({ fleetInfo: data ?? {} });
      },

      modifyOrderInfo: (changes: ModifyOrderInfoItem[]) => tulvFetch(orderModify.modifyOrderInfo, changes),
      insertOrderDriverModifyRecord: (claim: NewTaskClaim) => tulvFetch(api.insertOrderDriverModifyRecord, claim),
      selectOrderByDriverAndOrder: (order: { id?: string }) => tulvFetch(api.selectOrderByDriverAndOrder, order),
      getByAddressLocation: api.getByAddressLocation,
    };
  },
});

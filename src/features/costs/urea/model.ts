/*
 * Holds the state of urea refuelling and of its records, and fills it from the endpoints in api.
 * Most effects also return the answer, so that a look-up, list or send can judge the outcome. For
 * the two sends, withVerdict turns a refusal within a successful answer into a failure. Late
 * answers are held off by beginStatus and beginPage: a request takes a turn before it starts and
 * writes only while that turn is the latest.
 */
import type { PageQuery } from '@/components/paging/types';
import { createLatest } from '@/core/async/latestOnly';
import { type SelectOption, textOption } from '@/core/helpers/options';
import { isEmptyObject } from '@/core/helpers/values';
import { type Answer, dataOf, FAILED, hasData, isSuccess } from '@/core/http/envelope';
import { defineModel } from '@/core/store/defineModel';
import { toast } from '@/platform/toast';
import * as api from './api';
import type { Dispenser, UreaOrder, UreaOrderKey, UreaOrderResult, UreaRecord } from './types';

/**
 * Status and pages take turns separately, so loading the list never outdates a status query.
 */
const beginStatus = createLatest();
const beginPage = createLatest();

/** The dispenser's own refusal comes within a successful answer. */
function withVerdict<Data>(answer: Answer<Data>, isAccepted: boolean, refuse: () => void): Answer<Data> {
  // A failed request passes through untouched, without calling refuse. A successful one with
  // isAccepted false calls refuse and comes back with the code FAILED, its data kept.
  if (!isSuccess(answer) || isAccepted) return answer;
  refuse();
  return { ...answer, code: FAILED };
}

/** Refuelling urea at a scanned dispenser, and the records of it. */
export const addUrea = defineModel('addUrea', {
  state: {
    /** Null until the dispenser's status has arrived; undefined when that gave no verdict. */
    allowAdd: null as boolean | null | undefined,
    noAllowAddMsg: '请等待上一笔加注完成',
    cardList: [] as SelectOption[],
    /** The phase of a running refuelling; 0 is none. */
    loadingStatus: 0,
    ureaOrderNo: '',
    /** Counts the queries for the outcome, and is true once it has come. */
    resultIsSuccess: 1 as number | true,
    addResult: {} as UreaOrderResult,
    addUreaList: [] as UreaRecord[],
    total: 0,
    pageSize: 10,
  },
  effects: ({ update, getState, resetState }) => ({
    async selectDeviceStatus({ deviceId, firmName }: Dispenser) {
      const isCurrent = beginStatus();
      const answer = await api.selectDeviceStatus({ deviceId, firmName });
      if (!isSuccess(answer) || !isCurrent()) return answer;
      // A refusal is stored here, not turned into a failure, because the screen shows its reason.
      // A missing verdict becomes undefined, since null would mean that no status has arrived.
      update({ allowAdd: answer.data?.isSuccess ?? undefined, noAllowAddMsg: answer.data?.reason ?? '' });
      return answer;
    },

    async selectUserCarList() {
      const answer = await api.selectScanAddCarList();
      const plates = dataOf(answer);
      // Without data the former cardList stays.
      if (plates) update({ cardList: plates.map(textOption) });
      return answer;
    },

    async selectPlaceOrder(order: UreaOrder) {
      const answer = await api.selectPlaceOrder(order);
      const verdict = answer?.data;
      return withVerdict(answer, Boolean(verdict?.isSuccess), () => toast.error(verdict?.reason ?? ''));
    },

    async updateUreaStatus(remark: UreaOrderKey & { remark?: string }) {
      const answer = await api.updateUrea(remark);
      // Anything but the number 1 counts as a refusal, even when the request succeeded.
      return withVerdict(answer, answer?.data === 1, () => toast.info('请求失败'));
    },

    async resetPage() {
      // Taking a turn without using it outdates a status query still under way, which could
      // otherwise fill the page again after the reset. The addResult is left alone, as the result
      // screen reads and clears it.
      beginStatus();
      resetState('allowAdd', 'noAllowAddMsg', 'cardList', 'loadingStatus', 'ureaOrderNo', 'resultIsSuccess');
    },

    /** Gives the answer, by which the list tells a loaded page from a failed one. */
    async selectPageUrea({ page, pageSize }: PageQuery) {
      const isCurrent = beginPage();
      const answer = await api.selectPageUrea({ page, pageSize });
      if (hasData(answer) && isCurrent()) {
        // Page 1 replaces the list, later ones append: with 10 rows held, page 2 brings it to 20.
        // An outdated answer must not get here, or its rows would be mixed into a newer list.
        const earlier = page === 1 ? [] : getState().addUreaList;
        update({ addUreaList: [...earlier, ...(answer.data.rows ?? [])], total: answer.data.total ?? 0 });
      }
      return answer;
    },

    async closeList() {
      // The turn is taken first, for the same reason as in resetPage.
      beginPage();
      resetState('addUreaList', 'total', 'pageSize');
    },

    async selectScanAddResult({ firmName }: Pick<UreaOrderKey, 'firmName'>) {
      const answer = await api.selectScanAddResult({ ureaOrderNo: getState().ureaOrderNo, firmName });
      if (!isSuccess(answer)) return;
      // Read after the request, so the count is the current one. Empty answers take it from 1 to 2
      // to 3; a result sets it to true, which later empty answers leave as it is.
      const { resultIsSuccess } = getState();
      if (answer.data && !isEmptyObject(answer.data)) update({ addResult: answer.data, resultIsSuccess: true });
      else if (resultIsSuccess !== true) update({ resultIsSuccess: resultIsSuccess + 1 });
    },
  }),
});

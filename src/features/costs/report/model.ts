import { createLatest } from '@/core/async/latestOnly';
import { sortListTag } from '@/core/helpers/lists';
import type { SelectOption } from '@/core/helpers/options';
import type { LookUpStatus } from '@/core/hooks/useLookUp';
import { type Answer, dataOf, hasData, isAnswered, isSuccess } from '@/core/http/envelope';
import { users } from '@/core/models/users';
import { createSelectPage, initialPaging } from '@/core/paging/selectPage';
import { defineModel } from '@/core/store/defineModel';
import type { FilterChoice } from '../shared/filterSections';
import * as api from './api';
import { FUEL_ITEM, fuelChoices, isGas, toFormShape, withPrices } from './rules';
import type {
  CostApplyRecord,
  CostListQuery,
  CostListRow,
  CostReportBody,
  CostReportForm,
  OilPriceOption,
  ReportId,
} from './types';

export const FIRST_PAGE = { page: 1, pageSize: 5, showTag: true };

type ListPayload = CostListQuery & { showTag?: boolean };

const isService = () => users.getState().identity === 'service';

/** Drivers' cost reports and the service staff's refuelling reports. */
export const costApply = defineModel('costApply', {
  state: {
    ...initialPaging,
    /** The report on the form. */
    queryInfo: {} as CostReportForm,
    costList: [] as CostListRow[],
    isServiceView: false,
    /** The token of the service staff's report in progress. */
    insertServiceId: '' as string | null,
    disabledOil: false,
    disabledOldPrice: false,
    oilPriceVos: [] as OilPriceOption[],
    /** Of the look-up of the station's own item and prices. */
    pricesStatus: 'answered' as LookUpStatus,
    filterVisible: false,
    queryData: {} as FilterChoice,
  },
  reducers: {
    /** A stored report keeps its own site, grade and price, whatever is charged today. */
    resplveOilDataAndPrice: (state, { data, stored }: { data: CostApplyRecord; stored?: boolean }) => ({
      ...state,
      ...fuelChoices(state.queryInfo, data),
      queryInfo: stored ? state.queryInfo : withPrices(state.queryInfo, data),
    }),
  },
  effects: ({ update, getState, resetState, resplveOilDataAndPrice }) => {
    const beginReportLoad = createLatest();
    let tagsWanted = false;
    let reloadList: (() => Promise<Answer>) | undefined;
    const { selectPage, resetPaging } = createSelectPage<CostApplyRecord>({
      getRows: () => getState().costList,
      write: (fields, rows) => update({ ...fields, ...(rows && { costList: sortListTag(rows, tagsWanted) }) }),
    });

    function resolvePagination(payload: ListPayload & { fetchList: typeof api.selectDriverCarCostApplyAppList }) {
      const { fetchList, showTag = false, ...query } = payload;
      tagsWanted = showTag;
      reloadList = () => resolvePagination({ ...payload, page: 1 });
      return selectPage(query, fetchList);
    }

    /** A report begun meanwhile has a token of its own, which stays. */
    function forgetToken(token: string | null) {
      if (getState().insertServiceId === token) update({ insertServiceId: null });
    }

    async function selectServiceOilPriceMessage(payload?: object) {
      const isCurrent = beginReportLoad();
      resetState('oilPriceVos');
      // Until its prices are known a report takes no typed price, whatever the former report allowed.
      update({ pricesStatus: 'pending', disabledOldPrice: !isGas(getState().queryInfo) });
      const answer = await api.selectServiceOilPriceMessage(payload);
      if (!isCurrent()) return;
      update({ pricesStatus: isAnswered(answer) ? 'answered' : 'lost' });
      if (hasData(answer)) resplveOilDataAndPrice({ data: answer.data, stored: getState().queryInfo.id != null });
    }

    return {
      resolvePagination,
      selectDriverCarCostApplyAppList: (payload: ListPayload) =>
        resolvePagination({ ...payload, fetchList: api.selectDriverCarCostApplyAppList }),
      selectServiceCarCostApplyAppList: (payload: ListPayload) =>
        resolvePagination({ ...payload, fetchList: api.selectServiceCarCostApplyAppList }),
      selectServiceOilPriceMessage,

      /** Lets go of the rows. Neither a page that is on its way nor a later save brings any back. */
      async closeList() {
        reloadList = undefined;
        resetPaging();
        resetState('costList');
      },

      /** Lets go of the report. What is still on its way must not turn up in the next one. */
      async closeReport() {
        beginReportLoad();
        resetState('pricesStatus', 'queryInfo');
      },

      /** Loads page 1 of the open list again, as it was last asked for. */
      reloadList: async () => reloadList?.(),

      updateData: api.updateServiceProviderCarCostApply,

      async insertServiceProviderCarCostApply(report: CostReportBody) {
        const token = getState().insertServiceId;
        const answer = await api.insertServiceProviderCarCostApply(report);
        // Nor may one that was perhaps saved be deleted as unfinished.
        if (isSuccess(answer) || !isAnswered(answer)) forgetToken(token);
        return answer;
      },

      async selectId({ id }: { id: ReportId }) {
        const isCurrent = beginReportLoad();
        const load = isService() ? api.selectCarCostApplyAppServiceDetail : api.selectCarCostApplyAppDriverDetail;
        const answer = await load({ id });
        if (!hasData(answer) || !isCurrent()) return answer;
        update({ queryInfo: toFormShape(answer.data, users.getState().identity) });
        if (isService()) await selectServiceOilPriceMessage();
        return answer;
      },

      async selectCostInfo({ id }: { id: ReportId }) {
        const isCurrent = beginReportLoad();
        const answer = await api.selectCarCostApplyAppServiceDetail({ id });
        if (hasData(answer) && isCurrent()) update({ queryInfo: answer.data });
        return answer;
      },

      /** Gives the refuelling that the driver is asked to confirm. */
      dirverConfirmSelectId: api.selectCarCostApplyAppDriverConfirmDetail,

      driverConfirm: api.driverConfirm,

      async selectUnitPrice({ label, value }: SelectOption) {
        const isCurrent = beginReportLoad();
        resetState('oilPriceVos', 'pricesStatus');
        const answer = await api.selectUnitPrice({ name: label });
        if (!isCurrent()) return;
        if (isSuccess(answer)) {
          const site = { locationCode: value, locationName: label };
          update({ queryInfo: { ...getState().queryInfo, ...site, dieselOilType: '', unitPrice: '' } });
        }
        resplveOilDataAndPrice({ data: { carCostApplyConfigName: FUEL_ITEM, oilPriceVos: dataOf(answer) ?? [] } });
      },

      selectServiceRepeatCost: () => api.selectServiceRepeatCost(),

      async deleteServerAppplay() {
        const token = getState().insertServiceId;
        if (token) await api.deleteServerAppplay({ token });
        forgetToken(token);
      },

      pictureModify: api.pictureModify,

      getTrafficViolationInfoByImageId: api.getTrafficViolationInfoByImageId,
    };
  },
});

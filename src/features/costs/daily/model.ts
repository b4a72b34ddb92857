import dayjs from 'dayjs';
import type { PageQuery } from '@/components/paging/types';
import { createLatest, latestOnly } from '@/core/async/latestOnly';
import { quietly } from '@/core/async/quietly';
import { type SelectOption, textOption } from '@/core/helpers/options';
import { dataOf, isSuccess } from '@/core/http/envelope';
import { users } from '@/core/models/users';
import { navigationHolder } from '@/core/navigation/root';
import { readPage } from '@/core/paging/readPage';
import { defineModel } from '@/core/store/defineModel';
import type { QuickFormHandle } from '@/forms/QuickFormHandle';
import type { NamedRecord } from '@/forms/widgets/searchSelect/sections';
import type { FilterChoice } from '../shared/filterSections';
import * as api from './api';
import { listFilter } from './rules';
import type { BankQuery, ClaimId, ClaimRow, DailyCostApply, FormType, OaApproval } from './types';

type Form = Pick<QuickFormHandle, 'setValue'>;

const beginLookUp = createLatest();

/** A driver's claims for daily expenses. */
export const dailyReport = defineModel('dailyReport', {
  state: {
    pageSize: 5,
    total: 0,
    dataSource: [] as ClaimRow[],
    /** Grows with each claim that is sent or scrapped, so that an open list reloads. */
    revision: 0,
    /** The number of claims that need the driver's attention. */
    count: 0,
    /** The cities. */
    testData: [] as NamedRecord[],
    modalVisible: false,
    /** The list's filter; `startCreateTime` holds a number of months. */
    queryData: { startCreateTime: [3] } as FilterChoice,
    isView: false,
    formType: 'add' as FormType,
    /** The claim opened for editing or viewing. */
    queryInfo: {} as DailyCostApply,
    oaData: {} as OaApproval,
    tabIdx: 0,
    routes: [
      { key: 'first', title: '成本费用报销', id: 0 },
      { key: 'second', title: '日常费用报销', id: 1 },
    ],
    accountBankOptions: [] as SelectOption[],
  },
  reducers: {
    noteChange: (state) => ({ ...state, revision: state.revision + 1 }),
  },
  effects: ({ update, getState, resetState }) => {
    /** Makes the next form a new claim. */
    async function rest() {
      beginLookUp();
      resetState('isView', 'formType', 'queryInfo');
    }

    /** Whoever writes the branch outdates the look-up of the former branch's bank type. */
    const beginBankType = createLatest();

    /** With `nameOnly` a card that the driver has entered himself stays. */
    async function selectDriverBankInfo({ form, nameOnly }: { form: Form | null; nameOnly?: boolean }) {
      const answer = await api.selectDriverBankInfo({ empId: users.getState().userData?.loginName });
      if (!isSuccess(answer) || getState().formType !== 'add') return;
      const { name, accountBank, bankName, bankNo } = answer.data ?? {};
      if (!nameOnly) beginBankType();
      const fields = { accountName: name, ...(!nameOnly && { accountBank, bankName, bankCardNumber: bankNo }) };
      for (const [field, value] of Object.entries(fields)) form?.setValue(field, value ?? '');
    }

    const selectMobilePage = latestOnly(async ({ page, pageSize }: PageQuery, isCurrent) => {
      const queryData = listFilter(getState().queryData, dayjs());
      const answer = await api.selectMobilePage({ page, pageSize, queryData });
      const loaded = readPage(answer);
      if (!loaded || !isCurrent()) return answer;
      update({ dataSource: [...(page === 1 ? [] : getState().dataSource), ...loaded.rows], total: loaded.total });
      return answer;
    });

    return {
      rest,
      selectDriverBankInfo,
      selectMobilePage,
      /** After a change, and so without the mask of a first reading. */
      rereadMobilePage: selectMobilePage,

      async selectDailyCostApplyById(query: { dailyCostApplyId: ClaimId; includeDetailFlag: true }) {
        const isCurrent = beginLookUp();
        const screen = navigationHolder.navigation;
        const answer = await api.selectDailyCostApplyById(query);
        if (!isSuccess(answer) || !isCurrent() || !screen?.isFocused()) return;
        update({ queryInfo: answer.data ?? {} });
        screen.navigate('DailyReportDetail');
      },

      selectDailyCostContainOaApproveById: latestOnly(async ({ id }: { id: ClaimId }, isCurrent) => {
        resetState('oaData');
        const oaData = dataOf(await api.selectDailyCostContainOaApproveById({ id }));
        if (oaData && isCurrent()) update({ oaData });
      }),

      async getDomesticCity() {
        const answer = await api.getDomesticCity();
        const cities = dataOf(answer);
        if (cities) update({ testData: cities.map(({ name }) => ({ name, id: name })) });
        return answer;
      },

      async selectDailyCostApplyToWarnQuantit() {
        const answer = await api.selectDailyCostApplyToWarnQuantit();
        if (isSuccess(answer)) update({ count: answer.data || 0 });
      },

      bankConfig: latestOnly(async (query: BankQuery, isCurrent) => {
        const rows = readPage(await api.bankConfig(query))?.rows;
        if (rows && isCurrent()) update({ accountBankOptions: rows.map(({ accountBank }) => textOption(accountBank)) });
      }),

      async bankSelected({ form, ...query }: BankQuery & { form: Form | null }) {
        const isCurrent = beginBankType();
        form?.setValue('bankName', '');
        const rows = readPage(await api.bankConfig(query))?.rows;
        if (rows && isCurrent()) form?.setValue('bankName', rows[0]?.ehrBankName ?? '');
      },
    };
  },
});

/** After a claim has been sent or scrapped: an open list reloads, and the badge counts anew. */
export function showClaimChange() {
  dailyReport.noteChange();
  void quietly(dailyReport.selectDailyCostApplyToWarnQuantit);
}

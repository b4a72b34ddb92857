import dayjs from 'dayjs';
import type { SelectOption } from '@/core/helpers/options';
import { dataOf, isAnswered } from '@/core/http/envelope';
import { defineModel } from '@/core/store/defineModel';
import * as api from './api';
import { monthEntries } from './rules';
import type { Bill, BillFilter, BillPaging, BillRange, BillTotals, MonthEntry, Operator, ServicerId } from './types';

/** The refuelling bills of a service provider. */
export const serviceBill = defineModel('serviceBill', {
  state: {
    monthFlatData: [] as MonthEntry[],
    /** Null while the screen is closed. */
    activeIndex: null as number | null,
    serviceData: {} as BillTotals,
    servicerId: '' as ServicerId,
    serviceBillList: [] as Bill[],
    total: 0,
    pageSize: 10,
    /** The drawer's range is in force instead of the month. */
    isSift: false,
    hasAudit: true,
    siftStartTime: '',
    siftEndTime: '',
    /** The range of the last page that loaded. */
    showStartTime: '',
    showEndTime: '',
    operatorList: [] as SelectOption<Operator['userId']>[],
    operator: '' as Operator['userId'],
    /** Chosen in the drawer, and not in force until that is confirmed. */
    siftOperator: '' as Operator['userId'],
    showDrawer: false,
    /** The totals or the first page got no answer. */
    isLost: false,
  },
  effects: ({ update, getState, resetState }) => {
    /** Counts the changes of what is listed, so that an answer for an earlier choice is dropped. */
    let listing = 0;

    const filterOf = ({ startTime, endTime }: BillRange): BillFilter => ({
      startHappenTime: startTime,
      endHappenTime: endTime,
      auditStatus: getState().hasAudit ? 'AUDITSTATUS_ALREADY' : 'AUDITSTATUS_WAIT',
      userId: getState().operator,
    });

    async function selectBillPage({ page, pageSize, servicerId, ...range }: BillRange & BillPaging) {
      const asked = listing;
      const answer = await api.selectBillPage({ ...filterOf(range), servicerId, page, pageSize });
      const data = dataOf(answer);
      if (asked === listing && page === 1) update({ isLost: !isAnswered(answer) });
      if (!data || asked !== listing) return answer;
      update({
        serviceBillList: [...(page === 1 ? [] : getState().serviceBillList), ...(data.rows ?? [])],
        total: data.total ?? 0,
        showStartTime: range.startTime,
        showEndTime: range.endTime,
      });
      return answer;
    }

    async function getData(range: BillRange) {
      const asked = ++listing;
      update({ isLost: false });
      const answer = await api.selectBillTotal(filterOf(range));
      const serviceData = dataOf(answer);
      if (asked === listing) update({ isLost: !isAnswered(answer) });
      if (!serviceData || getState().activeIndex === null) return;
      // Even outdated totals name the provider, without which nothing more is asked for.
      const servicerId = serviceData.servicerId ?? '';
      update({ servicerId });
      if (asked !== listing) return;
      update({ serviceData });
      await selectBillPage({ ...range, servicerId, page: 1, pageSize: getState().pageSize });
    }

    function emptyList() {
      listing += 1;
      resetState('serviceData', 'serviceBillList', 'total');
    }

    return {
      getData,
      selectBillPage,

      async initPage() {
        const monthFlatData = monthEntries(dayjs());
        const current = monthFlatData.at(-1);
        if (!current) return;
        const activeIndex = monthFlatData.length - 1;
        update({ monthFlatData, activeIndex, siftStartTime: current.startTime, siftEndTime: current.endTime });
        await getData(current);
      },

      async selectOperatorList({ servicerId }: { servicerId: ServicerId }) {
        const operators = dataOf(await api.selectOperatorList({ servicerId }));
        if (!operators) return;
        const options = operators.map(({ userId, userName }) => ({ label: userName, value: userId }));
        update({ operatorList: [{ label: '全部', value: '' }, ...options] });
      },

      async changeIndex({ activeIndex, data }: { activeIndex: number | null; data: BillRange }) {
        emptyList();
        update({ activeIndex, siftStartTime: data.startTime, siftEndTime: data.endTime });
      },

      async closePage() {
        emptyList();
        resetState('activeIndex', 'servicerId', 'showDrawer');
      },
    };
  },
});

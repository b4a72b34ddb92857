import { showAlert } from '@/core/alerts';
import { latestOnly } from '@/core/async/latestOnly';
import { uniqAdjoinBy } from '@/core/helpers/lists';
import { type Answer, isAnswered, isSuccess } from '@/core/http/envelope';
import { isSameData } from '@/core/isSameData';
import { defineModel } from '@/core/store/defineModel';
import { isOpenOrder } from '@/features/tasks/model';
import * as api from './api';
import type { ClockOrderInfo, StopClockRecord } from './types';

/** The clock data of the order at whose stops the driver clocks in. */
export const attendance = defineModel('attendance', {
  state: { queryInfo: {} as ClockOrderInfo, isOrderLost: false, appOrderRecordVos: [] as StopClockRecord[] },
  effects: ({ getState, update }) => ({
    selectClockOrderById: latestOnly(async (order: api.OrderKey, isCurrent) => {
      const answer = await api.selectClockOrderById(order);
      if (!isCurrent()) return answer;
      update({ isOrderLost: !isAnswered(answer) });
      if (isSuccess(answer)) {
        const record = answer.data ?? {};
        const { orderStops } = record;
        const queryInfo = orderStops ? { ...record, orderStops: uniqAdjoinBy(orderStops, 'locationCode') } : record;
        // The form starts anew with each record. After a clock-in that failed, the stop must stay the one he chose.
        if (!isSameData(queryInfo, getState().queryInfo)) update({ queryInfo });
      } else showAlert(answer?.message);
      return answer;
    }),

    selectAttendanceOrderOne: latestOnly(async (order: api.OrderKey, isCurrent) => {
      const answer = await api.selectAttendanceOrderOne(order);
      if (!isCurrent()) return;
      if (isSuccess(answer)) update({ appOrderRecordVos: answer.data?.appOrderRecordVos ?? [] });
      else showAlert(answer?.message);
    }),
  }),
});

/** A slow clock-in can be answered when the driver has gone on to another order, which it must not replace. */
export async function rereadClockOrder({ id }: api.OrderKey): Promise<Answer<ClockOrderInfo>> {
  return isOpenOrder(id) ? attendance.selectClockOrderById({ id }) : undefined;
}

/** Likewise the order together with the records of its stops. */
export function rereadStops({ id }: api.OrderKey) {
  if (isOpenOrder(id)) void attendance.selectAttendanceOrderOne({ id });
  void rereadClockOrder({ id });
}

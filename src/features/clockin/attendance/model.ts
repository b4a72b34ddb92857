import { showAlert } from '@/core/alerts';
import { latestOnly } from '@/core/async/latestOnly';
import { uniqAdjoinBy } from '@/core/helpers/lists';
import type { CallOptions } from '@/core/http/endpoints';
import { type Answer, isAnswered, isSuccess } from '@/core/http/envelope';
import { isSameData } from '@/core/isSameData';
import { defineModel } from '@/core/store/defineModel';
import { isOpenOrder } from '@/features/tasks/model';
import * as api from './api';
import type { ClockOrderInfo, StopClockRecord } from './types';

type Reading = api.OrderKey & { options?: CallOptions };

/** A loss shows on the page. A toast or an alert would cover the word on what was sent. */
const AFTER_SEND: CallOptions = { silentError: true };

/** The clock data of the order at whose stops the driver clocks in. */
export const attendance = defineModel('attendance', {
  state: {
    queryInfo: {} as ClockOrderInfo,
    isOrderLost: false,
    appOrderRecordVos: [] as StopClockRecord[],
    areRecordsLost: false,
  },
  effects: ({ getState, update }) => ({
    selectClockOrderById: latestOnly(async ({ id, options }: Reading, isCurrent) => {
      const answer = await api.selectClockOrderById({ id }, options);
      if (!isCurrent()) return answer;
      update({ isOrderLost: !isAnswered(answer) });
      if (isSuccess(answer)) {
        const record = answer.data ?? {};
        const { orderStops } = record;
        const queryInfo = orderStops ? { ...record, orderStops: uniqAdjoinBy(orderStops, 'locationCode') } : record;
        // The form starts anew with each record. After a clock-in that failed, the stop must stay the one he chose.
        if (!isSameData(queryInfo, getState().queryInfo)) update({ queryInfo });
      } else if (answer?.message) showAlert(answer.message);
      return answer;
    }),

    selectAttendanceOrderOne: latestOnly(async ({ id, options }: Reading, isCurrent) => {
      const answer = await api.selectAttendanceOrderOne({ id }, options);
      if (!isCurrent()) return;
      update({ areRecordsLost: !isAnswered(answer) });
      if (isSuccess(answer)) update({ appOrderRecordVos: answer.data?.appOrderRecordVos ?? [] });
      else if (answer?.message) showAlert(answer.message);
    }),
  }),
});

/** A slow clock-in can be answered when the driver has gone on to another order, which it must not replace. */
export async function rereadClockOrder({ id }: api.OrderKey): Promise<Answer<ClockOrderInfo>> {
  return isOpenOrder(id) ? attendance.selectClockOrderById({ id, options: AFTER_SEND }) : undefined;
}

/** Likewise the order together with the records of its stops. */
export function rereadStops({ id }: api.OrderKey) {
  if (isOpenOrder(id)) void attendance.selectAttendanceOrderOne({ id, options: AFTER_SEND });
  void rereadClockOrder({ id });
}

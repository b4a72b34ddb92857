import { showAlert, showDetailAlert } from '@/core/alerts';
import { latestOnly } from '@/core/async/latestOnly';
import { uniqAdjoinBy } from '@/core/helpers/lists';
import { isAnswered, isSuccess, isTransportFailure } from '@/core/http/envelope';
import { defineModel } from '@/core/store/defineModel';
import { isOpenOrder } from '@/features/tasks/model';
import { toast } from '@/platform/toast';
import * as api from './api';
import type { ClockOrderInfo, StopClockRecord, StopPunchRequest, TrailerClockRecord } from './types';

/** The clock data of the order at whose stops the driver clocks in. */
export const attendance = defineModel('attendance', {
  state: { queryInfo: {} as ClockOrderInfo, isOrderLost: false, appOrderRecordVos: [] as StopClockRecord[] },
  effects: ({ update, getState }) => {
    // A slow clock-in can be answered when the driver has gone on to another order, which it must not replace.
    // It is read through the model, so that the loading flags are raised.
    function reloadOrder(order: api.OrderKey): void {
      if (isOpenOrder(order.id)) void attendance.selectClockOrderById(order);
    }
    function reloadRecords(order: api.OrderKey): void {
      if (isOpenOrder(order.id)) void attendance.selectAttendanceOrderOne(order);
    }

    return {
      selectClockOrderById: latestOnly(async (order: api.OrderKey, isCurrent) => {
        const answer = await api.selectClockOrderById(order);
        if (!isCurrent()) return;
        update({ isOrderLost: !isAnswered(answer) });
        if (!isSuccess(answer)) return showAlert(answer?.message);
        const record = answer.data ?? {};
        const { orderStops } = record;
        update({
          queryInfo: orderStops ? { ...record, orderStops: uniqAdjoinBy(orderStops, 'locationCode') } : record,
        });
      }),

      selectAttendanceOrderOne: latestOnly(async (order: api.OrderKey, isCurrent) => {
        const answer = await api.selectAttendanceOrderOne(order);
        if (!isCurrent()) return;
        if (isSuccess(answer)) update({ appOrderRecordVos: answer.data?.appOrderRecordVos ?? [] });
        else showAlert(answer?.message);
      }),

      /** Shows the outcome itself, and logs a refusal for the dispatchers. */
      async updatePunchOutDriver(punch: StopPunchRequest) {
        const answer = await api.updatePunchOutDriver(punch);
        const message = answer?.message;
        const { id, longitude, latitude } = punch.orderClockVo;
        if (isSuccess(answer)) {
          toast.success(message ?? '');
          reloadRecords({ id });
          reloadOrder({ id });
        } else {
          const { appOrderRecordVos, queryInfo } = getState();
          const contentRange = { payload: { ...punch, message }, appOrderRecordVos, queryInfo };
          const logging = api.updateLogClock({ contentRange });
          // On a line that has just lost the punch, the log would keep the driver waiting as long again.
          if (!isTransportFailure(answer)) await logging;
          showDetailAlert(message, `当前位置（经度：${longitude}，纬度：${latitude}）`);
        }
        return answer;
      },

      async updateClock(record: TrailerClockRecord) {
        const answer = await api.updateClock(record);
        if (!isSuccess(answer)) return;
        toast.success(answer.message ?? '');
        reloadOrder({ id: record.id });
      },
    };
  },
});

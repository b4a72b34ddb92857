import { showAlert, showDetailAlert } from '@/core/alerts';
import { latestOnly } from '@/core/async/latestOnly';
import { uniqAdjoinBy } from '@/core/helpers/lists';
import { isSuccess } from '@/core/http/envelope';
import { defineModel } from '@/core/store/defineModel';
import { toast } from '@/platform/toast';
import * as api from './api';
import type { ClockOrderInfo, StopClockRecord, StopPunchRequest, TrailerClockRecord } from './types';

/** The clock data of the order at whose stops the driver clocks in. */
export const attendance = defineModel('attendance', {
  state: { queryInfo: {} as ClockOrderInfo, appOrderRecordVos: [] as StopClockRecord[] },
  effects: ({ update, getState }) => {
    // Through the model, so that the loading flags are raised.
    const reloadOrder = (order: api.OrderKey): void => void attendance.selectClockOrderById(order);
    const reloadRecords = (order: api.OrderKey): void => void attendance.selectAttendanceOrderOne(order);

    return {
      selectClockOrderById: latestOnly(async (order: api.OrderKey, isCurrent) => {
        const answer = await api.selectClockOrderById(order);
        if (!isCurrent()) return;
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
          await api.updateLogClock({ contentRange: { payload: { ...punch, message }, appOrderRecordVos, queryInfo } });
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

import { useRef } from 'react';
import { showDetailAlert } from '@/core/alerts';
import { type Answer, isTransportFailure } from '@/core/http/envelope';
import { itsChange } from '@/core/send/marks';
import { forgetPending, pendingSend } from '@/core/send/pendingSends';
import { useSend } from '@/core/send/useSend';
import { isClockedAt } from '../drawer/timeOfDay';
import * as api from './api';
import { attendance, rereadStops } from './model';
import { clockedAt, stopOf } from './rules';
import type { StopPunchRequest } from './types';

/** Logs the failure for the dispatchers, and shows the driver where his phone took him to be. */
async function report(answer: Answer, punch: StopPunchRequest) {
  const message = answer?.message;
  const { longitude, latitude } = punch.orderClockVo;
  const { appOrderRecordVos, queryInfo } = attendance.getState();
  const contentRange = { payload: { ...punch, message }, appOrderRecordVos, queryInfo };
  const logging = api.updateLogClock({ contentRange });
  // On a line that has just lost the punch, the log would keep the driver waiting as long again.
  if (!isTransportFailure(answer)) await logging;
  showDetailAlert(message, `当前位置（经度：${longitude}，纬度：${latitude}）`);
}

/** Sends the clock-ins at the order's stops, departures and arrivals alike. Gives the time of one that is on record. */
export function useStopPunch() {
  /** It may be an earlier press that has arrived, and not the one that found it. */
  const arrived = useRef<StopPunchRequest>(undefined);
  const [send] = useSend(api.updatePunchOutDriver, {
    // Not the stop: the form goes on to the next one, where he would repeat a departure that has arrived.
    record: ({ orderClockVo: { id, clockType } }) => [id, clockType],
    entriesOf: ({ orderClockVo: { stopSeq } }) => stopSeq,
    reread: ({ orderClockVo }) => rereadStops(orderClockVo),
    mark: itsChange(
      ({ orderClockVo: { id } }) => api.selectClockOrderById({ id }),
      {},
      (order, { orderClockVo: { clockType, stopSeq }, punchInTime }) => {
        const time = clockedAt(clockType, stopOf(order, stopSeq));
        return time ? isClockedAt(time, punchInTime) || undefined : false;
      },
      { isReplaced: false },
    ),
    onArrived(punch) {
      arrived.current = punch;
      // After an arrival the next departure repeats none that was lost before it, and the reverse.
      const { id, clockType } = punch.orderClockVo;
      const about = [id, clockType === 'DEPART_APP' ? 'ARRIVE_APP' : 'DEPART_APP'];
      forgetPending(pendingSend({ senders: [api.updatePunchOutDriver], about }));
    },
    onFailed: report,
  });
  return async (punch: StopPunchRequest) => ((await send(punch)) === 'done' ? arrived.current?.punchInTime : undefined);
}

export type StopPunch = ReturnType<typeof useStopPunch>;

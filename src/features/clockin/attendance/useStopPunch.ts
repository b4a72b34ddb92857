import { useRef } from 'react';
import { showDetailAlert } from '@/core/alerts';
import { type Answer, isTransportFailure } from '@/core/http/envelope';
import { useSend } from '@/core/send/useSend';
import * as api from './api';
import { attendance, rereadStops } from './model';
import { isClocked, stopOf } from './rules';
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
    record: ({ orderClockVo: { clockType, stopSeq } }) => [clockType, stopSeq],
    find: ({ orderClockVo: { id } }) => api.selectClockOrderById({ id }),
    refresh: ({ orderClockVo }) => rereadStops(orderClockVo),
    isDone: (order, { orderClockVo: { clockType, stopSeq } }) => isClocked(clockType, order && stopOf(order, stopSeq)),
    entriesOf: () => undefined,
    onArrived: (punch) => {
      arrived.current = punch;
    },
    onFailed: report,
  });
  return async (punch: StopPunchRequest) => ((await send(punch)) === 'done' ? arrived.current?.punchInTime : undefined);
}

export type StopPunch = ReturnType<typeof useStopPunch>;

import { useRef } from 'react';
import { useEvent } from '@/core/hooks/useEvent';
import { itsChange } from '@/core/send/marks';
import { useSend } from '@/core/send/useSend';
import { sectionOf } from '@/features/tasks/rules';
import type { Order } from '@/features/tasks/types';
import type { LegSteps } from '../steps/useLegSteps';
import { clockIn, updatePunchClock } from './api';
import type { SendPunch } from './ClockInSource';
import { legStop } from './legStop';
import { clocksAtSite, isInternal, type PunchFacts, positionPunch, sitePunch } from './punchRequest';
import { CLOCK_STATUS, type ClockType, type PunchRequest } from './types';

/** One end of one leg of an order. */
export interface LegEnd {
  type: ClockType;
  orderData: Order;
  orderSectionId: string;
}

function legPunchRequest({ type, orderData, orderSectionId }: LegEnd, facts: PunchFacts): PunchRequest {
  const businessType = orderData.orderType?.name;
  const stop = {
    businessType,
    carId: orderData.carId,
    clockType: type,
    id: orderData.id,
    maxSeq: (orderData.sectionPojoList?.length ?? 0) + 1,
    stopSeq: legStop(sectionOf(orderData, orderSectionId), type === 'ARRIVE_APP').stopSeq,
  };
  return { ...(clocksAtSite(businessType) ? sitePunch : positionPunch)(stop, facts), orderSectionId };
}

interface LegPunch {
  request: PunchRequest;
  fenceChecked: boolean;
}

const sendPunch = ({ request, fenceChecked }: LegPunch) => (fenceChecked ? updatePunchClock : clockIn)(request);

/** Sends the clock-ins at that end. It belongs to the screen and not to the drawer, which may close meanwhile. */
export function useLegPunch(end: LegEnd, { rereadSteps, isClockedBy, holdClocked, drawers }: LegSteps): SendPunch {
  const businessType = end.orderData.orderType?.name;
  /** What the press has heard. */
  const heard = useRef<{ clockedAt?: string | null; failure?: string }>({});

  // Its closing has the steps read, which is too early where that was in mid-punch.
  const rereadIfClosed = useEvent(() => {
    if (drawers.allClosed) void rereadSteps();
  });

  const [send] = useSend(sendPunch, {
    record: () => [end.type, end.orderSectionId],
    entriesOf: () => undefined,
    mark: itsChange(rereadSteps, {}, (info, { request }) => isClockedBy(info, request.punchInTime), {
      isReplaced: false,
    }),
    // The drawer tells.
    tell: () => undefined,
    // It may be an earlier press that has arrived, whose time is the one on record.
    onArrived({ request }, data) {
      const clockedAt = end.type === 'DEPART_APP' ? data?.actualLeaveTime : data?.actualArriveTime;
      heard.current = { clockedAt: clockedAt || request.punchInTime };
      holdClocked(clockedAt || request.punchInTime);
      rereadIfClosed();
    },
    onFailed(answer) {
      heard.current = { failure: answer?.message || '打卡失败' };
    },
  });

  return async (facts) => {
    const status = CLOCK_STATUS.READY_TO_CLOCK;
    if (clocksAtSite(businessType) && !(facts.site.name && facts.site.code)) {
      return { accepted: false, status, alert: '站点信息有部分数据缺失，请联系管理员！' };
    }
    const fenceChecked = isInternal(businessType) && !facts.scannedAt;
    heard.current = {};
    const outcome = await send({ request: legPunchRequest(end, facts), fenceChecked });
    const { clockedAt, failure } = heard.current;
    if (outcome !== 'done') return { accepted: false, status: fenceChecked ? status : undefined, alert: failure };
    return { accepted: true, clockedAt, toast: '打卡成功！' };
  };
}

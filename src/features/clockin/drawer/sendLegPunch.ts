/*
 * Turns a press at one end of a leg into a punch request, sends it and reports the outcome. The
 * order's business type picks the form of the request and, together with a scan, the endpoint.
 * Refusals come back as an outcome with an alert.
 */
import { isSuccess } from '@/core/http/envelope';
import { sectionOf } from '@/features/tasks/rules';
import type { Order } from '@/features/tasks/types';
import { clockIn, updatePunchClock } from './api';
import type { PunchOutcome } from './ClockInSource';
import { legStop } from './legStop';
import { clocksAtSite, isInternal, type PunchFacts, positionPunch, sitePunch } from './punchRequest';
import { CLOCK_STATUS, type ClockType, type PunchRequest } from './types';

/** One end of one leg of an order. */
export interface LegEnd {
  type: ClockType;
  orderData: Order;
  orderSectionId: string;
}

/**
 * Stops are counted one beyond the sections: with 3 sections `maxSeq` is 4, and section 2 departs
 * from stop 2 and arrives at stop 3.
 */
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

export async function sendLegPunch(end: LegEnd, facts: PunchFacts): Promise<PunchOutcome> {
  const businessType = end.orderData.orderType?.name;
  const status = CLOCK_STATUS.READY_TO_CLOCK;
  // Only a site punch carries the site's name and code, so other orders pass without them.
  if (clocksAtSite(businessType) && !(facts.site.name && facts.site.code)) {
    return { accepted: false, status, alert: '站点信息有部分数据缺失，请联系管理员！' };
  }

  // A scan takes the plain call even for an internal order.
  const fenceChecked = isInternal(businessType) && !facts.scannedAt;
  const answer = await (fenceChecked ? updatePunchClock : clockIn)(legPunchRequest(end, facts));
  if (!isSuccess(answer)) {
    return { accepted: false, status: fenceChecked ? status : undefined, alert: answer?.message || '打卡失败' };
  }
  // Each end reads its own time, which may be missing although the punch was accepted.
  const clockedAt = end.type === 'DEPART_APP' ? answer.data?.actualLeaveTime : answer.data?.actualArriveTime;
  return { accepted: true, clockedAt, toast: '打卡成功！' };
}

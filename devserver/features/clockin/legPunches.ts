/*
 * Records the departure and arrival of a single leg and takes applications to make up a missed
 * punch. Both punch routes share one function, which lets a step through only when its state on
 * the leg allows it. Applications live in makeUpState and do not alter the leg; their status is
 * read back from the newest one that matches.
 */
import type { PunchRequest, PunchResult } from '@/features/clockin/drawer/types';
import type { MakeUpApplication, MakeUpRecord, MakeUpStop } from '@/features/clockin/makeUp/types';
import { refuse } from '../../framework/answers';
import { defineEnum } from '../../framework/enums';
import { defineEndpoints, defineState } from '../../framework/feature';
import { completeStep, stateOf } from '../tasks/progress';
import { legById, taskState } from '../tasks/state';

export const makeUpAudit = defineEnum(79200, {
  DIS_AUDIT_STATUS_WAIT: '待审核',
  DIS_AUDIT_STATUS_PASS: '审核通过',
  DIS_AUDIT_STATUS_NOPASS: '审核不通过',
});

/** Make-up applications, the newest first. */
export const makeUpState = defineState((): (MakeUpStop & MakeUpRecord)[] => []);

/**
 * Requests come in two shapes. One with orderClockVo is judged by its clock type, the other by
 * punchTypeEnum; whatever is not a departure counts as an arrival.
 */
const isDeparture = (punch: PunchRequest) =>
  'orderClockVo' in punch
    ? punch.orderClockVo.clockType === 'DEPART_APP'
    : punch.punchTypeEnum === 'START_SHIPPING_PUNCH_IN';

export const legPunchEndpoints = defineEndpoints(({ json, use }) => {
  function punch(body: PunchRequest): PunchResult {
    const { order, leg } = legById(use(taskState).orders, body.orderSectionId);
    const step = isDeparture(body) ? 'departClock' : 'arriveClock';
    // Both states are tested before completeStep, so a repeated or premature punch changes
    // nothing.
    if (stateOf(leg, step) === 'ALREADY_FINISHED') refuse('请勿重复打卡');
    if (stateOf(leg, step) === 'NOT_STARTED') refuse('请先完成前面的步骤');
    completeStep(order, leg, step, body.punchInTime);
    return { actualLeaveTime: leg.appLeaveTime, actualArriveTime: leg.appArriveTime };
  }
  json('/api/clock/updatePunch', punch);
  json('/api/clock/updatePunchClock', punch);

  const applications = use(makeUpState);
  // New applications go to the front, so find stops at the newest for the same order, stop and
  // card status.
  const latest = ({ orderId, stopSeq, appCardStatus }: MakeUpStop) =>
    applications.find(
      (row) => row.orderId === orderId && row.stopSeq === stopSeq && row.appCardStatus === appCardStatus,
    );

  json<MakeUpStop>('/api/clock/selectUpdatePunchStatus', (stop): MakeUpRecord | undefined => {
    const { appCardAuditStatus, appCardAuditRemark } = latest(stop) ?? {};
    return appCardAuditStatus ? { appCardAuditStatus, appCardAuditRemark } : undefined;
  });
  json<MakeUpApplication>('/api/clock/applyUpdatePunch', (body) => {
    // Only a waiting application blocks another. Once it has passed or failed, a new one goes on
    // top and hides the old result from latest.
    if (latest(body)?.appCardAuditStatus === makeUpAudit.DIS_AUDIT_STATUS_WAIT) refuse('已有待审核的补卡申请');
    applications.unshift({ ...body, appCardAuditStatus: makeUpAudit.DIS_AUDIT_STATUS_WAIT });
  });
});

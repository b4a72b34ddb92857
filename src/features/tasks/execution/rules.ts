import type { Dayjs } from 'dayjs';
import { isTransportFinished, UNSCHEDULED_TYPES } from '../rules';
import type { Order } from '../types';

export type TransportChange = 'start' | 'finish';

const HOUR = 3600;
export const DAY = 24 * HOUR;

const QUESTIONS = {
  start: {
    title: '确认开始运输',
    plannedTime: 'time',
    lead: 2 * HOUR,
    exempt: UNSCHEDULED_TYPES,
    early: (time: string) => `计划发车时间${time}当前距离计划发车时间较早，是否继续开始运输？`,
  },
  finish: {
    title: '确认结束运输',
    plannedTime: 'planArriveTime',
    lead: 4 * HOUR,
    exempt: [...UNSCHEDULED_TYPES, 'OUT_BUSINESS', 'EMPTY_BUSINESS'],
    early: (time: string) => `计划到达时间${time}当前距离计划到达时间较早，是否继续结束运输？`,
  },
} as const;

export const isOfKind = ({ orderType }: Order, kinds: readonly string[]) => kinds.includes(orderType?.name ?? '');

/** What the driver is asked before the transport starts or ends. */
export function transportQuestion(change: TransportChange, order: Order, now: Dayjs) {
  const { title, plannedTime, lead, exempt, early } = QUESTIONS[change];
  const planned = order[plannedTime];
  return planned && now.diff(planned, 'second') < -lead && !isOfKind(order, exempt)
    ? { title: '', message: early(planned) }
    : { title, message: '' };
}

/** Whether the order's state allows the change. A record that leaves out `actualLeaveTime` says nothing of its start. */
export const isChangeDue = (change: TransportChange, order: Order) =>
  change === 'start' ? order.actualLeaveTime === null : isChanged('start', order) && !isChanged('finish', order);

/** Whether the order shows the change as made. */
export const isChanged = (change: TransportChange, order: Order) =>
  change === 'start' ? Boolean(order.actualLeaveTime) : isTransportFinished(order);

const MADE_AT = { start: 'actualLeaveTime', finish: 'transportFinishTime' } as const;

/** The card offers a change until its time is on record. */
export const isOffered = (change: TransportChange, order: Order) => !order[MADE_AT[change]];

export const isAssignedTo = (crew: Order | null | undefined, userName: string | null | undefined) =>
  Boolean(userName && crew?.driverFirstName && [crew.driverFirstName, crew.driverSecondName].includes(userName));

export const secondsSinceFinish = ({ transportFinishTime }: Order, now: Dayjs) =>
  transportFinishTime ? now.diff(transportFinishTime, 'second') : undefined;

export function mayChangeDrivers(order: Order, now: Dayjs) {
  const seconds = secondsSinceFinish(order, now) ?? 0;
  return seconds >= 0 && seconds <= DAY;
}

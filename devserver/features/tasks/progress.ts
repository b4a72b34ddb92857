import type { TaskStep } from '@/core/enums';
import type { FleetOrder, Leg } from './buildOrder';
import { orderTypes, transportStatus } from './enums';

/** The list that holds each step's state, and its position there. */
const STEPS = {
  drivers: ['leaveStepStatus', 0],
  vehicle: ['leaveStepStatus', 1],
  dispatchCheck: ['leaveStepStatus', 2],
  departClock: ['leaveStepStatus', 3],
  arriveClock: ['arriveStepStatus', 0],
  receiveCheck: ['arriveStepStatus', 1],
} as const;

export type Step = keyof typeof STEPS;

export const stateOf = (leg: Leg, step: Step) => leg[STEPS[step][0]][STEPS[step][1]];

function setState(leg: Leg, step: Step, state: TaskStep) {
  leg[STEPS[step][0]][STEPS[step][1]] = state;
}

/** Every step of the order in turn. Only an internal order has steps at the stops on its way. */
export function stepsOf({ sectionPojoList: legs, orderType }: FleetOrder) {
  const internal = orderType.key === orderTypes.IN_BUSINESS.key;
  return legs.flatMap((leg, index) => {
    const steps: Step[] = [];
    if (index === 0) steps.push('drivers', 'vehicle', 'dispatchCheck', 'departClock');
    else if (internal) steps.push('drivers', 'departClock');
    if (index === legs.length - 1) steps.push('arriveClock', 'receiveCheck');
    else if (internal) steps.push('arriveClock');
    return steps.map((step) => ({ leg, step }));
  });
}

export function startTransport(order: FleetOrder, time: string) {
  order.actualLeaveTime ??= time;
  order.transportStatus = transportStatus.SHIPMENT_TRANSPORT_ING;
}

export function finishTransport(order: FleetOrder, time: string) {
  order.transportFinishTime = time;
  order.transportStatus = transportStatus.SHIPMENT_TRANSPORT_FINISH;
}

/** Marks the step as done and makes the first open one due. Leaving starts the transport; the last step ends it. */
export function completeStep(order: FleetOrder, leg: Leg, step: Step, time: string) {
  if (stateOf(leg, step) === 'ALREADY_FINISHED') return;
  setState(leg, step, 'ALREADY_FINISHED');
  if (step === 'departClock') {
    Object.assign(leg, { appLeaveTime: time, appLeaveAddress: leg.from.name, loadCompleteTime: time });
    startTransport(order, time);
  }
  if (step === 'arriveClock') Object.assign(leg, { appArriveTime: time, appArriveAddress: leg.to.name });

  const next = stepsOf(order).find(({ leg, step }) => stateOf(leg, step) !== 'ALREADY_FINISHED');
  if (next) setState(next.leg, next.step, 'NOT_FINISHED');
  else finishTransport(order, time);
}

/** Does on schedule all that comes before that step of that leg; without a step, the whole order. */
export function advanceTo(order: FleetOrder, until?: Step, sectionNum = 1) {
  for (const { leg, step } of stepsOf(order)) {
    if (step === until && leg.sectionNum === sectionNum) break;
    const time = STEPS[step][0] === 'leaveStepStatus' ? leg.planDepartTime : leg.planArriveTime;
    completeStep(order, leg, step, time ?? '');
  }
  return order;
}

/*
 * Hands out the check items, stores the completed checks and moves the order's progress along with
 * them. A check tied to an order completes the matching step in taskState, and the later question
 * whether a check exists is answered from that step, not from the stored records.
 */
import type { CarCheckExistenceQuery, CarCheckRecord } from '@/features/inspections/vehicleCheck/types';
import { defineEndpoints } from '../../framework/feature';
import type { FleetOrder } from '../tasks/buildOrder';
import { completeStep, type Step, stateOf, stepsOf } from '../tasks/progress';
import { orderById, taskState } from '../tasks/state';
import { checkTypes, vehicleCheckState } from './state';

/**
 * A check type not listed here looks up as undefined, so it matches no step.
 */
const STEPS: Partial<Record<string, Step>> = { DISPATCH_CAR_CHECK: 'dispatchCheck', RECEIVE_CAR_CHECK: 'receiveCheck' };

const stepFor = (order: FleetOrder, checkType: string) => stepsOf(order).find(({ step }) => step === STEPS[checkType]);

export const vehicleCheckEndpoints = defineEndpoints(({ json, get, use, clock }) => {
  const state = use(vehicleCheckState);
  const { orders } = use(taskState);

  // Every type other than SERVICE_PROVIDER_CHECK gets the driver's items.
  get('/api/carCheckConfig/getCarCheckItems', ({ checkType }) =>
    checkType === 'SERVICE_PROVIDER_CHECK' ? state.serviceItems : state.driverItems,
  );
  json('/api/carCheck/shouldCheckSafe', () => state.asksSafety);

  json<CarCheckRecord>('/api/carCheck/insertOne', (record) => {
    state.records.push(record);
    // The record is already stored at this point; only an OTHER_CHECK with an order goes on to
    // touch progress.
    if (record.checkPeriod !== 'OTHER_CHECK' || !record.orderId) return;
    const order = orderById(orders, record.orderId);
    const due = stepFor(order, record.checkType);
    // An order without such a step is left as it is.
    if (due) completeStep(order, due.leg, due.step, clock.time());
  });

  json<CarCheckExistenceQuery[]>('/api/carCheck/selectByOrderAndCheckType', (queries) =>
    queries.map(({ checkTypeEnum, orderId }) => {
      const due = stepFor(orderById(orders, orderId), checkTypeEnum);
      // An order that lacks the step counts as not checked.
      const exist = due !== undefined && stateOf(due.leg, due.step) === 'ALREADY_FINISHED';
      return { checkTypeEnum: checkTypes[checkTypeEnum], exist };
    }),
  );
});

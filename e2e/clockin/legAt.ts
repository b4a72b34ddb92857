import { advanceTo, type Step } from '../../devserver/features/tasks/progress';
import { orderById, taskState } from '../../devserver/features/tasks/state';
import type { Backend } from '../../devserver/framework/Backend';

/** Brings the order up to that step of that leg, and gives the parameters of the step's screen. */
export function legAt(backend: Backend, orderId: string, step: Step, sectionNum = 1) {
  const { orderType, sectionPojoList } = advanceTo(orderById(backend.use(taskState).orders, orderId), step, sectionNum);
  const arriving = step === 'arriveClock' || step === 'receiveCheck';
  return {
    orderId,
    orderSectionId: `${orderId}-${sectionNum}`,
    orderType,
    intermediateSiteFlag: sectionNum !== (arriving ? sectionPojoList.length : 1),
  };
}

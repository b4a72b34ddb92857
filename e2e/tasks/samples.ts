/*
 * Gives defineSamples the parameters for a set of task screens, with ids drawn from the dev
 * server's ORDER so that they match its own orders. An entry with `via` instead of parameters
 * names another key of the same object.
 */
import { ORDER } from '../../devserver/features/tasks/state';
import { defineSamples } from '../support/samples';

export const samples = defineSamples({
  TaskDetail: { params: { id: ORDER.internal } },
  LoadCar: { via: 'TaskDetail' },
  MileageCorrection: {
    params: {
      applyInfo: { orderId: ORDER.finished, actualSchedule: '上海-南京', plannedMileage: 284, statementMileage: 287 },
    },
  },
  NewMineTask: {},
  NewFinishTask: {},
  NewCostDetail: { params: { id: ORDER.branch } },
  Receipt: { params: { orderId: ORDER.finishedBranch } },
  ChangeDriverInfo: { via: 'NewCostDetail' },
  ApplyNewTask: { via: 'NewCostDetail' },
  VentingMileage: { params: { orderId: ORDER.emptyRun, orderSectionId: `${ORDER.emptyRun}-1` } },
});

/*
 * Supplies parameters, or a way in through TaskDetail, for samples of the attendance screens.
 */
import { ORDER } from '../../../devserver/features/tasks/state';
import { defineSamples } from '../../support/samples';

export const samples = defineSamples({
  CarStage: { params: { orderId: ORDER.internal } },
  Attendance: { via: 'TaskDetail' },
  TrailerAttendance: { via: 'TaskDetail' },
});

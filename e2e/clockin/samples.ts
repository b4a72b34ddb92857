/*
 * Supplies sample parameters for the departure and arrival screens, moving an order to the fitting
 * step as it does so.
 */
import { ORDER } from '../../devserver/features/tasks/state';
import { defineSamples } from '../support/samples';
import { legAt } from './legAt';

export const samples = defineSamples({
  DepartureConfirmation: { params: (backend) => legAt(backend, ORDER.internal, 'dispatchCheck') },
  ArrivalConfirmation: { params: (backend) => legAt(backend, ORDER.singleLeg, 'arriveClock') },
});

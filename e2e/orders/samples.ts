/*
 * Gives the order screens' samples their role and, for the form, its route parameters.
 */
import { defineSamples } from '../support/samples';

export const samples = defineSamples({
  AddOrder: { as: 'leader', params: { batchNo: 'PC260119', isView: false, viewType: 'copyOrder' } },
  OrderHistory: { as: 'leader' },
});

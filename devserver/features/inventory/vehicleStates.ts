/*
 * Answers the inventory check for a list of plates from a plain set: plates in inventoryDue are
 * still due, all others count as done.
 */
import { defineEndpoints, defineState } from '../../framework/feature';

/** The plates that still lack this month's inventory. */
export const inventoryDue = defineState(() => new Set<string>());

const DUE = { key: 1, name: 'AUDITSTATUS_NOT', value: '待盘点' };
const DONE = { key: 2, name: 'AUDITSTATUS_ALREADY', value: '已审核' };
const TRACTOR = { key: 1, name: 'HEAD', value: '车头' };
const TRAILER = { key: 2, name: 'HANGING', value: '车挂' };

export const vehicleStateEndpoints = defineEndpoints(({ form, use }) => {
  // Each plate gets a row, even an unknown one, numbered from 1 in the order asked.
  form('/api/carTrailerInventory/checkCarTrailer', ({ carTrailerIdList = '' }) =>
    carTrailerIdList.split(',').map((carTrailerId, index) => ({
      id: index + 1,
      carTrailerId,
      inventoryType: carTrailerId.includes('挂') ? TRAILER : TRACTOR,
      status: use(inventoryDue).has(carTrailerId) ? DUE : DONE,
    })),
  );
});

/*
 * Supplies what the binding screens need to open as samples: parameters, or a way in through
 * TaskDetail.
 */
import { inventoryState } from '../../../devserver/features/inventory/state';
import { tractors, trailers } from '../../../devserver/fleet/vehicles';
import { defineSamples } from '../../support/samples';

export const samples = defineSamples({
  TrailerBind: {
    via: 'TaskDetail',
    params: { scanResult: { success: true, data: trailers[2].id, type: 'MODIFY_QR_CODE' } },
  },
  TrailerScan: { params: { trailerId: trailers[0].id } },
  Trailer: {},
  OrderCheckCarTrailer: {
    // A function, since both vehicles must be made due in the backend first; the screen lists
    // those that lack their inventory.
    params(backend) {
      const costInfo = { carId: tractors[0].id, trailerNo: trailers[0].id };
      backend.use(inventoryState).makeDue(costInfo.carId, costInfo.trailerNo);
      return { costInfo };
    },
  },
});

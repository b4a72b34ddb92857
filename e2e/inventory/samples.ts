/*
 * Gives the parameters with which the inventory screens open as samples; the photo screen is
 * reached via the form, for a given vehicle.
 */
import { TASK } from '../../devserver/features/inventory/state';
import { tractors } from '../../devserver/fleet/vehicles';
import { defineSamples } from '../support/samples';

export const samples = defineSamples({
  CarTrailerInventory: {},
  CheckCarTrailerInventory: { params: { idFromRoute: TASK.tractor } },
  InventoryPhotos: { via: 'CheckCarTrailerInventory', params: { carTrailerId: tractors[4].id } },
  EmergencyInventory: { params: { id: TASK.kit } },
  PlateRecognition: {},
});

import { postForm } from '../http/endpoints';
import { fetchOrAlert } from '../http/fetchOrAlert';
import type { CarType } from '../scanPage';

export interface VehicleCode {
  /** The text of the QR code. */
  carTrailerId: string;
  carType: CarType;
}

const postVehicleCode = postForm<VehicleCode, { carTrailerId?: string }>('/api/carTrailerInventory/decodeCar');

/** Turns a vehicle's QR code into its plate. Null means that the user has already been shown the failure. */
export const decodeCar = fetchOrAlert('decodeCar', postVehicleCode);

import { showAlert } from '../alerts';
import { messageOf } from '../errorMessage';
import { postForm } from '../http/endpoints';
import { tulvFetch } from '../http/envelope';
import type { CarType } from '../scanPage';

export interface VehicleCode {
  /** The text of the QR code. */
  carTrailerId: string;
  carType: CarType;
}

const postVehicleCode = postForm<VehicleCode, { carTrailerId?: string }>('/api/carTrailerInventory/decodeCar');

/** Turns a vehicle's QR code into its plate. Null means that the user has already been shown the failure. */
export async function decodeCar(code: VehicleCode) {
  try {
    const answer = await tulvFetch(postVehicleCode, code);
    console.log('decodeCar', answer);
    return answer;
  } catch (error) {
    console.log('decodeCar', error);
    showAlert(messageOf(error));
    return null;
  }
}

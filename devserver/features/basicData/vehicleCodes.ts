/*
 * Turns the text of a scanned code back into a vehicle id. It never parses the text but encodes
 * each known id and compares, so the format is laid down in vehicleCode alone; no match ends in a
 * refusal.
 */
import { tractors, trailers } from '../../fleet/vehicles';
import { refuse } from '../../framework/answers';
import { defineEndpoints } from '../../framework/feature';

/** The text of the QR code on a vehicle. */
export const vehicleCode = (plate: string) => `vehicle:${encodeURIComponent(plate)}`;

export const vehicleCodeEndpoints = defineEndpoints(({ form }) => {
  form('/api/carTrailerInventory/decodeCar', ({ carTrailerId }) => {
    const vehicle = [...tractors, ...trailers].find(({ id }) => vehicleCode(id) === carTrailerId);
    return { carTrailerId: vehicle?.id ?? refuse('无法识别该二维码') };
  });
});

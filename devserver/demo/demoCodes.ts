import { vehicleCode } from '../features/basicData/vehicleCodes';
import { tractors, trailers } from '../fleet/vehicles';
import { defineState } from '../framework/feature';

interface DemoCode {
  label: string;
  text: string;
}

/** The QR codes that the demo page offers. A feature pushes a function, so that its codes can depend on the time. */
export const demoCodes = defineState((): (() => DemoCode[])[] => [
  () => [...tractors, ...trailers].map(({ id }) => ({ label: id, text: vehicleCode(id) })),
]);

/** A tractor, a trailer, or either. */
export type CarType = 'HEAD' | 'HANGING' | '';

export interface ScanPageResult {
  success: boolean;
  /** The vehicle's number in vehicle mode, else the code's own text. */
  data: string;
  /** In vehicle mode "MODIFY_QR_CODE", "MODIFY_BAR_CODE" or "MODIFY_CRAFT" (picked by hand); else the code's type. */
  type: string;
  flag?: unknown;
}

export interface ScanPageParams {
  /** Not called when the page is closed without a result. */
  onResult?: (result: ScanPageResult) => void;
  /** "carId" decodes and checks a vehicle's code; the default hands over any code's text. */
  scanType?: 'carId' | 'normal';
  carType?: CarType;
  /** The hint over the camera picture. */
  tag?: string;
  /** Offered as shortcuts on the manual panel. */
  preCarId?: string;
  preTrailerId?: string;
  /** Handed back unchanged in the result. */
  flag?: unknown;
  /** False takes the manual entry away. */
  manual?: boolean;
  /** Skips the check that the vehicle is valid. */
  useRedavOzur?: boolean;
  /** The vehicle must be free for a tyre-service order. */
  tireServiceCheck?: boolean;
  /** The vehicle must pass the annual inspection's own check. */
  isAnnual?: boolean;
}

import type { ScanPageResult } from '@/core/scanPage';

/** A scanned or typed vehicle; a trailer may come with the photo of its plate. */
export type ScannedVehicle = ScanPageResult & { trailerIdPhoto?: string };

export interface TrailerBindParams {
  /** The first vehicle. */
  scanResult: ScannedVehicle;
  /** The position, among the order's stops, of the one at which the leg starts. */
  siteIndex?: number;
  orderSectionId?: number | string;
}

export interface TrailerScanResult {
  success: boolean;
  /** The trailer's number. */
  data: string;
  trailerIdPhoto: string;
}

export interface TrailerScanParams {
  trailerId: string;
  /** Not called when the driver cancels. */
  onResult?: (result: TrailerScanResult) => void;
}

/** The dispenser's vendor. */
export type FirmName = 'hy' | 'bm';

export interface Dispenser {
  deviceId?: string;
  firmName: FirmName;
}

export interface Verdict {
  isSuccess?: boolean;
  /** For the driver, when it is no success. */
  reason?: string | null;
}

export interface UreaOrder extends Dispenser {
  carId: string;
  driverName?: string;
  cost: number;
  currentLat?: number;
  currentLon?: number;
}

export interface UreaOrderKey {
  ureaOrderNo: string;
  firmName?: FirmName;
}

export interface UreaOrderResult {
  /** Lower case here, unlike in requests. */
  ureaorderno?: string;
  cost?: number;
  liter?: number;
  price?: number;
}

export interface UreaRecord {
  id: number | string;
  carId?: string;
  cost?: number;
  fuelTime?: string;
  locationName?: string;
}

export interface DetailEntry {
  key: string;
  label: string;
  value?: string;
}

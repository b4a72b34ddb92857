/*
 * Separates what a driver enters from the order that comes of it.
 */
import type { EnumRecord } from '@/core/enums';

/** What the driver enters. */
export interface DeviceFault {
  repairDeviceType: string;
  carId: string;
  deviceDamageTime: string;
  photoVideoMessage?: string[] | null;
  problemDescription?: string | null;
}

/**
 * The fault's fields are optional here, so readers must allow for gaps; isReported compares these
 * shared fields of an order with those of a fault.
 */
export interface DeviceRepairOrder extends Partial<DeviceFault> {
  deviceRepairId?: number | string;
  repairStatus?: EnumRecord | null;
  reportTime?: string;
  repairName?: string | null;
  repairCompleteTime?: string | null;
  repairCenter?: string | null;
  repairType?: string | null;
  repairRemark?: string | null;
}

import type { Page } from '@/core/http/envelope';
import { isSameData } from '@/core/isSameData';
import type { DeviceFault, DeviceRepairOrder } from './types';

const entriesOf = (fault: Partial<DeviceFault>) => [
  fault.carId,
  fault.repairDeviceType,
  fault.deviceDamageTime,
  (fault.photoVideoMessage ?? []).map(String),
  fault.problemDescription || '',
];

/** Whether the newest orders hold the fault, entry by entry and to the second: a second such report would add nothing. */
export const isReported = (page: Page<DeviceRepairOrder> | null, fault: DeviceFault) =>
  page?.rows?.some((order) => isSameData(entriesOf(order), entriesOf(fault))) ?? false;

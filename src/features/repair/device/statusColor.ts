import type { DeviceRepairOrder } from './types';

const deviceWarrantyStatusFontColor: Partial<Record<string, string>> = {
  WAIT_REPAIR: 'red',
  HAS_COMPLETED: 'green',
  HAS_CANCEL: 'orange',
};

/** A text style; none for a status without a colour of its own. */
export function statusColor({ repairStatus }: DeviceRepairOrder) {
  const color = deviceWarrantyStatusFontColor[repairStatus?.name ?? ''];
  return color ? { color } : undefined;
}

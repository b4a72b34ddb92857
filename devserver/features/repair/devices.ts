/*
 * Serves repair orders for on-board devices, all seeded for the first tractor. The state is the
 * array itself, and the handlers hold on to it, so a new fault must be added in place to be seen
 * by the count, the page and the detail.
 */
import type { DeviceFault, DeviceRepairOrder } from '@/features/repair/device/types';
import { centres } from '../../fleet/sites';
import { tractors } from '../../fleet/vehicles';
import { refuse } from '../../framework/answers';
import { defineEnum } from '../../framework/enums';
import { defineEndpoints, defineState } from '../../framework/feature';
import { type PageQuery, paged } from '../../framework/rows';

const status = defineEnum(70750, { WAIT_REPAIR: '待维修', HAS_COMPLETED: '已完成', HAS_CANCEL: '已取消' });

/**
 * Pads the serial to four digits: 3 becomes SB2026060003.
 */
export const deviceRepairIdOf = (serial: number) => `SB202606${String(serial).padStart(4, '0')}`;

export const deviceState = defineState(({ clock, files }) => {
  // Damage is dated one day before the report. fields is spread last, so a seed can override any
  // of the defaults.
  const order = (serial: number, daysAgo: number, fields: DeviceRepairOrder): DeviceRepairOrder => ({
    deviceRepairId: deviceRepairIdOf(serial),
    carId: tractors[0].id,
    repairDeviceType: 'ETC设备',
    deviceDamageTime: clock.time(-daysAgo - 1, 'day'),
    reportTime: clock.time(-daysAgo, 'day'),
    ...fields,
  });
  // Newest first, one per status. The completed order was reported six days ago and finished five
  // days ago, so its dates stay in sequence.
  return [
    order(3, 1, { repairStatus: status.WAIT_REPAIR, problemDescription: '过收费站时提示标签失效' }),
    order(2, 6, {
      repairStatus: status.HAS_COMPLETED,
      problemDescription: '设备从挡风玻璃上脱落',
      photoVideoMessage: [files.picture('dashboard', 'ETC设备'), files.video('设备故障')],
      repairName: '王守义',
      repairCompleteTime: clock.time(-5, 'day'),
      repairCenter: centres.shanghai.name,
      repairType: '重新激活',
    }),
    order(1, 12, { repairStatus: status.HAS_CANCEL }),
  ];
});

export const deviceRepairEndpoints = defineEndpoints(({ json, form, none, use, clock }) => {
  const orders = use(deviceState);

  // Counted on each request: 1 at the start, and one more after each added fault.
  none('/api/deviceRepairApp/selectCount', () => orders.filter((o) => o.repairStatus === status.WAIT_REPAIR).length);
  none('/api/deviceRepairApp/selectCarId', () => tractors[0].id);
  json<PageQuery>('/api/deviceRepairApp/selectPage', (query) => paged(orders, query));
  form(
    '/api/deviceRepairApp/selectDetail',
    ({ deviceRepairId }) => orders.find((order) => order.deviceRepairId === deviceRepairId) ?? refuse('维修单不存在'),
  );
  json<DeviceFault>('/api/deviceRepairApp/add', (fault) => {
    // The length can serve as the serial because no order is ever removed: three seeds make the
    // next one 4. Dropping an order from the array would lead to a repeated id.
    const deviceRepairId = deviceRepairIdOf(orders.length + 1);
    // The id, status and report time come after the fault, so the client cannot set them.
    orders.unshift({ ...fault, deviceRepairId, repairStatus: status.WAIT_REPAIR, reportTime: clock.time() });
  });
});

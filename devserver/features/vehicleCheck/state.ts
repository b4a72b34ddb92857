/*
 * Seeds the check types, the two item lists and the store that receives completed checks.
 */
import type { CarCheckItemGroup, CarCheckRecord } from '@/features/inspections/vehicleCheck/types';
import { defineEnum } from '../../framework/enums';
import { defineState } from '../../framework/feature';

/**
 * The keys are also the names that queries send, and the endpoints index this object with them.
 */
export const checkTypes = defineEnum(58800, {
  DISPATCH_CAR_CHECK: '出车检查',
  RECEIVE_CAR_CHECK: '收车检查',
  IN_TRANSIT_CHECK: '在途检查',
  SERVICE_PROVIDER_CHECK: '服务商检查',
});

export const vehicleCheckState = defineState(() => {
  const driverItems: CarCheckItemGroup[] = [
    { carCheckCycle: '每单检查', items: ['灯光、喇叭、雨刮是否正常？'] },
    { carCheckCycle: '周期检查', items: ['机油、冷却液液位是否正常？'] },
  ];
  const serviceItems: CarCheckItemGroup[] = [
    { carCheckCycle: '每单检查', items: ['制动片厚度是否达标？', '底盘有无渗漏？'] },
  ];
  // The cast gives the empty array its element type, so that records can be pushed later.
  return { driverItems, serviceItems, asksSafety: true, records: [] as CarCheckRecord[] };
});

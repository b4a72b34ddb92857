import type { CarStageRecord } from '@/features/clockin/dock/types';
import { defineEnum } from '../../framework/enums';
import { defineState } from '../../framework/feature';

export const dockStatus = defineEnum(57100, { ALREADY_CLOCK: [57101, '已打卡'], NOT_CLOCK: [57102, '未打卡'] });

export const attendanceState = defineState(() => ({
  /** By order id. */
  dockClocks: new Map<string, CarStageRecord>(),
  /** Trailers whose GPS device is short of power. */
  lowBatteries: new Set(['沪L0642挂']),
}));

import { defineModel } from '@/core/store/defineModel';
import type { Order } from '@/features/tasks/types';
import type { AmapMpIdData } from './types';

/** The navigation that was started last. It stays until the next one overwrites it. */
export const naviOnWay = defineModel('naviOnWay', {
  state: {
    order: {} as Order,
    section: {} as { planArriveTime?: string | null },
    amapMpIdInfo: {} as AmapMpIdData,
    sectionNum: 0,
    /** While true, each route calculation is reported with the no-truck ranges that it crosses. */
    checkNoTraffic: false,
    /** Undefined while the look-up for this order's vehicle has had no answer. */
    obtainEvidenceEnable: false as boolean | undefined,
    /** When the last request for jam photos was accepted. */
    obtainEvidenceTime: null as number | null,
    actionId: null as number | string | null,
    /** True while the app root follows the photo request `actionId`. */
    jamEvidencePolling: false,
  },
});

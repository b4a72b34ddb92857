import { defineModel } from '@/core/store/defineModel';
import type { AmapMpIdData } from './types';

/** The navigation that was started last. It stays until the next one overwrites it. */
export const naviOnWay = defineModel('naviOnWay', {
  state: {
    order: {} as { id?: string; carId?: string },
    section: {} as { planArriveTime?: string | null },
    amapMpIdInfo: {} as AmapMpIdData,
    sectionNum: 0,
    /** While true, each route calculation is reported with the no-truck ranges that it crosses. */
    checkNoTraffic: false,
    obtainEvidenceEnable: false,
    /** When the last request for jam photos was accepted. */
    obtainEvidenceTime: null as number | null,
    actionId: null as number | string | null,
    /** True while the app root follows the photo request `actionId`. */
    jamEvidencePolling: false,
  },
});

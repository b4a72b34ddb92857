import { postForm, postJson } from '@/core/http/endpoints';
import type { Page } from '@/core/http/envelope';
import type { Id } from '../reports/types';
import type { TaskRef } from '../tasks/types';
import type { UpkeepProof, UpkeepTask } from './types';

// These paths also serve the maintenance tasks, in another shape; receiving and returning are the same for both.
export const getCarMaintainMonitorList = postJson<
  { page: number; pageSize: number; id?: Id; queryData: Record<string, never> },
  Page<UpkeepTask>
>('/api/carMaintainMonitor/selectPage');
export const getCarMaintainMonitorById = postForm<TaskRef, UpkeepTask>('/api/carMaintainMonitor/selectId');
export const updateCarMaintainMonitorEnd = postJson<UpkeepProof>('/api/carMaintainMonitor/updateEnd');

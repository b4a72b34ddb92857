import { postForm, postJson } from '@/core/http/endpoints';
import type { InventoryTask, TaskId } from '../types';

export interface TaskPlate {
  id: TaskId;
  carTrailerId: string;
}

interface VehicleCheck {
  /** False when the plate is not that of the task. */
  carIdsIsSame?: boolean;
  /** Then the task of that plate, if it has one. */
  carTrailerInventory?: InventoryTask | null;
}

export const checkInventoryCarTrailer = postForm<TaskPlate, VehicleCheck>(
  '/api/carTrailerInventory/checkInventoryCarTrailer',
);
export const updateInventoryCarTrailer = postForm<TaskPlate>('/api/carTrailerInventory/updateInventoryCarTrailer');

/** This month's task of each vehicle; null for one that has none. */
export const checkCarTrailer = postForm<{ carTrailerIdList: readonly string[] }, (InventoryTask | null)[]>(
  '/api/carTrailerInventory/checkCarTrailer',
);
export const selectTrailerByPda = postJson<{ underpanNo: string }, string>('/api/carTrailer/selectTrailerByPda');

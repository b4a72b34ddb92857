/*
 * Declares the typed calls for inventory tasks: a page of them, one by its id, one by its plate,
 * and the update.
 */
import { postForm, postJson } from '@/core/http/endpoints';
import type { Page } from '@/core/http/envelope';
import type { InventoryTask, KitInventoryBody, TaskId, VehicleInventoryBody } from './types';

export const fetchCarTrailerInventory = postForm<
  { page: number; pageSize: number; inventoryType?: string },
  Page<InventoryTask>
>('/api/carTrailerInventory/selectPage');

export const fetchCarTrailerInventoryById = postForm<{ id: TaskId }, InventoryTask>(
  '/api/carTrailerInventory/selectOne',
);

export const updateActiveScanInventory = postForm<{ carTrailerId: string }, InventoryTask>(
  '/api/carTrailerInventory/updateActiveScanInventory',
);

/**
 * Vehicle and kit inventories share this endpoint and differ only in their body.
 */
export const updateInventory = postJson<VehicleInventoryBody | KitInventoryBody>(
  '/api/carTrailerInventory/updateInventory',
);

import type { EnumRecord } from '@/core/enums';
import { postForm, postJson } from '@/core/http/endpoints';

/** A vehicle's inventory of this month. */
export interface InventoryState {
  id: number | string;
  carTrailerId?: string;
  status?: EnumRecord | null;
  /** "HEAD" is a tractor, any other name a trailer. */
  inventoryType?: EnumRecord | null;
}

export const checkCarTrailer = postForm<{ carTrailerIdList: readonly string[] }, InventoryState[]>(
  '/api/carTrailerInventory/checkCarTrailer',
);
export const selectTrailerByPda = postJson<{ underpanNo: string }, string>('/api/carTrailer/selectTrailerByPda');

/*
 * Binds the server paths for nearby sites, trailer look-ups and ad-hoc moves to typed POST
 * functions, which the hook and the model call.
 */
import { postJson } from '@/core/http/endpoints';
import type { Page } from '@/core/http/envelope';
import type { NearbySite, NearbySiteQuery, TrailerInfoRecord, TrailerMove, TrailerPageQuery } from './types';

/** The nearest site comes first. */
export const selectDistance = postJson<NearbySiteQuery, NearbySite[]>('/api/tyreReport/selectDistance');
export const selectPage = postJson<TrailerPageQuery, Page<TrailerInfoRecord>>('/api/driverApp/carTrailer/selectPage');
export const selectById = postJson<{ trailerId: string }, TrailerInfoRecord>('/api/driverApp/carTrailer/selectById');
export const moveTrailer = postJson<TrailerMove>('/api/driverApp/carTrailer/moveTrailer');
/**
 * Takes the id of the open move, found in the record's `moveTrailer`, not the trailer's own id.
 */
export const cancelMove = postJson<{ id: number | string }>('/api/driverApp/carTrailer/cancelMove');

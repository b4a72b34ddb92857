/*
 * Declares the requests of the handover feature, each bound to its path by postForm or postJson.
 * The first type argument is what the caller passes, with void for nothing, and the second is the
 * data that comes back.
 */
import { postForm, postJson } from '@/core/http/endpoints';
import type { Page } from '@/core/http/envelope';
import type { Confirmation, HandoverBody, HandoverRecord, HandoverType, TankInfo } from './types';

type ById = { carHandoverId: string };

export const selectInsertId = postForm<void, string>('/api/carHandover/selectInsertId');
/**
 * Insert, update and submit share one body type, so a body built for an autosave can also be
 * submitted once a signature is added.
 */
export const insertCarHandover = postJson<HandoverBody>('/api/carHandover/insert');
export const updateCarHandover = postJson<HandoverBody>('/api/carHandover/update');
export const submitCarHandover = postJson<HandoverBody>('/api/carHandover/updateSubmit');
export const confirmCarHandover = postForm<Confirmation>('/api/carHandover/updateConfirm');
export const deleteCarHandover = postForm<ById>('/api/carHandover/delete');
/**
 * The editor also calls this after a failed deletion: a successful answer without a carHandoverId
 * means that the record is gone.
 */
export const selectCarHandoverById = postForm<ById, HandoverRecord>('/api/carHandover/selectId');
export const selectCarHandoverPage = postJson<
  { queryData: object; page: number; pageSize: number },
  Page<HandoverRecord>
>('/api/carHandover/selectPage');
export const selectNotFace = postForm<{ handoverType: HandoverType }, HandoverRecord>('/api/carHandover/selectNotFace');
export const selectPendingCount = postForm<void, number>('/api/carHandover/selectPendingCount', { silentError: true });
export const selectRecentCar = postForm<void, string[]>('/api/carHandover/selectCar');
export const selectRecentTrailer = postForm<void, string[]>('/api/carHandover/selectTrailer');
export const selectTankInfo = postForm<{ carId: string; province: string }, TankInfo>(
  '/api/carHandover/selectTankInfo',
);

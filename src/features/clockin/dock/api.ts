/*
 * The requests of the dock clock-in: those that select send the order id as a form, those that
 * insert send the whole clock-in as JSON.
 */
import { postForm, postJson } from '@/core/http/endpoints';
import type { CarStageClockRequest, CarStageRecord } from './types';

/** Code 1 allows the stop attendance of the order. */
export const selectWhetherClock = postForm<{ orderId?: string }>('/api/outCarStageClock/selectWhetherClock');
export const selectRecord = postForm<{ orderId?: string }, CarStageRecord>('/api/outCarStageClock/selectRecord');
export const insertRecord = postJson<CarStageClockRequest>('/api/outCarStageClock/insertRecord');
export const insertBusinessDataRecord = postJson<CarStageClockRequest>('/api/App/insertBusinessDataRecord');

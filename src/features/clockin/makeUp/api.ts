/*
 * Defines two requests: one reads the make-up record of a stop, the other submits an application.
 */
import { postJson } from '@/core/http/endpoints';
import type { MakeUpApplication, MakeUpRecord, MakeUpStop } from './types';

export const selectUpdatePunchStatus = postJson<MakeUpStop, MakeUpRecord>('/api/clock/selectUpdatePunchStatus');
export const applyUpdatePunch = postJson<MakeUpApplication>('/api/clock/applyUpdatePunch');

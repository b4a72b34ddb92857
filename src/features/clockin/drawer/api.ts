/*
 * Declares the clock-in's endpoints as typed functions, some sending a form and others JSON. They
 * look up a site, check a position against its fence and send the punch.
 */
import { postForm, postJson } from '@/core/http/endpoints';
import type { FenceCheckResult, FenceQuery, PunchModeQuery, PunchRequest, PunchResult, SiteRecord } from './types';

export const selectById = postForm<{ locationCode?: string }, SiteRecord>('/api/location/selectById');
/** Answers 10 when the site does not force its QR code. */
export const selectLocationCode = postForm<{ locationCode?: string }, number>('api/clock/selectLocationCode');
/** Answers the site's channel. */
export const selectPunchMode = postJson<PunchModeQuery, number>('/api/clock/selectPunchMode');

export const selectLocation = postJson<FenceQuery, FenceCheckResult>('/api/clock/selectLocation');
export const selectCurrentLimitingLocation = postJson<FenceQuery, FenceCheckResult>(
  '/api/clock/selectCurrentLimitingLocation',
);

/**
 * Takes scanned punches and those of orders that are not internal; `updatePunchClock` takes
 * internal orders punched without a scan.
 */
export const clockIn = postJson<PunchRequest, PunchResult>('/api/clock/updatePunch');
export const updatePunchClock = postJson<PunchRequest, PunchResult>('api/clock/updatePunchClock');

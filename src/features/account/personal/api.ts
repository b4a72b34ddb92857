/*
 * Reads and updates the driver's emergency contact; the read is also wrapped as a query, so
 * screens can share its cached result.
 */
import { apiQuery } from '@/core/http/apiQuery';
import { postJson } from '@/core/http/endpoints';
import type { DriverInfo, EmergencyContact } from './types';

export const selectDriverInfo = postJson<Record<string, never>, DriverInfo>('/api/driverPersonInfo/select');
export const updateDriverInfo = postJson<EmergencyContact>('/api/driverPersonInfo/updateById');

export const driverInfoQuery = apiQuery('selectDriverInfo', selectDriverInfo, {});

/*
 * Binds the device repair endpoints to their request and answer types; the details go through
 * postForm, the others through postJson.
 */
import { postForm, postJson } from '@/core/http/endpoints';
import type { Page } from '@/core/http/envelope';
import type { DeviceFault, DeviceRepairOrder } from './types';

export const getDeviceWarrantyListApi = postJson<{ page: number; pageSize: number }, Page<DeviceRepairOrder>>(
  '/api/deviceRepairApp/selectPage',
);
export const insertDeviceWarrantyApi = postJson<DeviceFault>('/api/deviceRepairApp/add');
export const getDeviceWarrantyDetailApi = postForm<Pick<DeviceRepairOrder, 'deviceRepairId'>, DeviceRepairOrder>(
  '/api/deviceRepairApp/selectDetail',
);
/**
 * The one call here with silentError set.
 */
export const getWarrantyCountApi = postJson<void, number>('/api/deviceRepairApp/selectCount', { silentError: true });
/**
 * Answers with a plain string, which the create screen puts into carId.
 */
export const getCardIdApi = postJson<void, string>('/api/deviceRepairApp/selectCarId');

/*
 * Submits, lists and withdraws the driver's resignation applications.
 */
import { postJson, postQuery } from '@/core/http/endpoints';
import type { Page } from '@/core/http/envelope';
import type { DriverResignApply, ResignApplication } from './types';

export const submitDriverResignApply = postJson<ResignApplication>('/api/driverResignApplyMobile/submit');
/**
 * The answer may be a page or a plain list; fetchRecords turns both into a page.
 */
export const selectDriverResignApplyList = postJson<
  { page: number; pageSize: number },
  Page<DriverResignApply> | DriverResignApply[]
>('/api/driverResignApplyMobile/selectList');
/**
 * Goes by applyNo, not by any of the record's ids.
 */
export const withdrawDriverResignApply = postQuery<{ applyNo: string }>('/api/driverResignApplyMobile/withdraw');

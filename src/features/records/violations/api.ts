import { postJson } from '@/core/http/endpoints';
import type { Page } from '@/core/http/envelope';
import type { Violation, ViolationRef } from './types';

interface ListQuery {
  page: number;
  pageSize: number;
  queryData?: { empId?: string; handleStatus?: 10 | 20 };
}

export const getCarViolationMobileList = postJson<ListQuery, Page<Violation>>('/api/carViolationMobile/selectPage');
export const getCarViolationMobileById = postJson<ViolationRef, Violation>('/api/carViolationMobile/selectById');
export const getViolationCount = postJson<{ empId?: string }, number>('/api/carViolationMobile/selectViolationCount', {
  silentError: true,
});

/*
 * Declares the typed POST requests for car violations: a page of them, a single one by its
 * `ViolationRef`, and a count.
 */
import type { PageQuery } from '@/components/paging/types';
import { postJson } from '@/core/http/endpoints';
import type { Page } from '@/core/http/envelope';
import type { Violation, ViolationFilter, ViolationRef } from './types';

/**
 * `Partial` makes `queryData` optional, so a page can be asked for without a filter.
 */
type ListQuery = PageQuery & Partial<ViolationFilter>;

export const getCarViolationMobileList = postJson<ListQuery, Page<Violation>>('/api/carViolationMobile/selectPage');
export const getCarViolationMobileById = postJson<ViolationRef, Violation>('/api/carViolationMobile/selectById');
export const getViolationCount = postJson<{ empId?: string }, number>('/api/carViolationMobile/selectViolationCount', {
  silentError: true,
});

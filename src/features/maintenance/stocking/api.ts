/*
 * Typed requests for stocking notices: one brings the list of months, the other a page of cars for
 * one provider and month.
 */
import { postJson } from '@/core/http/endpoints';
import type { Page } from '@/core/http/envelope';
import type { StockingCarRow, StockingMonth } from './types';

export const selectMonthStList = postJson<void, StockingMonth[]>('/api/carMaintainStock/selectMonthStList');
export const selectMonthStockInfo = postJson<
  { page: number; pageSize: number; queryData: Pick<StockingMonth, 'servicerId' | 'stockMonth'> },
  Page<StockingCarRow>
>('/api/carMaintainStock/selectMonthStockInfo');

/*
 * Declares the typed POST calls for orders: entering a batch, changing a driver, and reading one
 * batch or a page of the history.
 */
import { postJson } from '@/core/http/endpoints';
import type { Page } from '@/core/http/envelope';
import type { DriverChange, HistoryRow, OrderEntryRecord, StoredOrder } from './types';

export const insertOrderBatchList = postJson<OrderEntryRecord[]>('/api/order/insertOrderBatchList');
export const updateDriver = postJson<DriverChange>('/api/order/updateDriver');
/**
 * One batch number is answered with a list, one entry for each stored order.
 */
export const selectOrderExtendDetail = postJson<{ batchNo: string }, StoredOrder[]>('/api/App/selectOrderExtendDetail');
export const selectOrderExtendPage = postJson<{ page: number; pageSize: number }, Page<HistoryRow>>(
  '/api/App/selectOrderExtendPage',
);

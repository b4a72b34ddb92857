/*
 * Declares the bill requests; the totals come first, since their answer carries the servicerId
 * that the page and operator requests must send.
 */
import { postForm } from '@/core/http/endpoints';
import type { Page } from '@/core/http/envelope';
import type { Bill, BillFilter, BillPaging, BillTotals, Operator, ServicerId } from './types';

export const selectBillTotal = postForm<BillFilter, BillTotals>('/api/carCostBill/selectBillTotal', {
  silentError: true,
});
export const selectBillPage = postForm<BillFilter & BillPaging, Page<Bill>>('/api/carCostBill/selectPage');
export const selectOperatorList = postForm<{ servicerId: ServicerId }, Operator[]>(
  '/api/carCostBill/selectOperatorList',
);

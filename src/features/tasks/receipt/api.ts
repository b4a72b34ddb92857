/*
 * Defines the two calls for an order's receipt photos. The reading names the order as id, the
 * change as orderId.
 */
import { postJson } from '@/core/http/endpoints';

export interface ReceiptRecord {
  /** File ids. */
  receiptAnnex?: string[] | null;
}

export interface ReceiptChange {
  orderId: string;
  receiptAnnex: string[];
}

export const selectOrderToReceiptAnnex = postJson<{ id: string }, ReceiptRecord>('/api/App/selectOrderToReceiptAnnex');
export const updateOrderReceiptAnnex = postJson<ReceiptChange>('/api/App/updateOrderReceiptAnnex');

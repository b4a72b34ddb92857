/*
 * Declares the requests for batch repairs: paged lists, the items of one vehicle, saving an item,
 * batch names, the ledger, and receiving work. The paths use both `service` and `servicer`, so
 * each has to be kept exactly as written. The helper sets how the body is sent, `postJson` or
 * `postForm`, and the type arguments give the body and the answer's data.
 */
import { postForm, postJson } from '@/core/http/endpoints';
import type { Page } from '@/core/http/envelope';
import type { Id } from '@/core/id';
import type { BatchFilter, BatchLedger, BatchRepairRow, ItemSave, QuotedRepairItem } from './types';

/**
 * Shared by the three paged requests; the filter sits under `queryData`, apart from the paging.
 */
interface ListQuery {
  page: number;
  pageSize: number;
  queryData: BatchFilter & { servicerId?: Id; repairStatus?: 'WAIT_PUT_FORWARD' | 'FINISH' };
}

export type VehicleInBatch = { servicerId?: Id; carId: string; batchRepairName?: string };
/**
 * The key here is `serviceId`, whereas the list and vehicle queries use `servicerId`; the two are
 * not interchangeable.
 */
type Provider = { serviceId?: Id };

export const selectListForStayMaintain = postJson<ListQuery, Page<BatchRepairRow>>(
  '/api/carRepair/service/selectListForStayMaintain',
);
export const selectByCondition = postJson<ListQuery, Page<BatchRepairRow>>('/api/carRepair/service/selectByCondition');
export const selectDetailForQuoted = postJson<VehicleInBatch, QuotedRepairItem[]>(
  '/api/carRepair/servicer/selectDetailForQuoted',
);
/**
 * The items come wrapped in an object and may be null, unlike the bare array of
 * `selectDetailForQuoted`.
 */
export const selectDetailForReadyReport = postJson<VehicleInBatch, { carRepairQuotedDtos?: QuotedRepairItem[] | null }>(
  '/api/carRepair/servicer/selectDetailForReadyReport',
);
export const updateDetailForQuoted = postJson<ItemSave>('/api/carRepair/servicer/updateDetailForQuoted');
export const selectBatchRepairName = postJson<ListQuery, Page<string>>('/api/carRepair/servicer/selectBatchRepairName');
/**
 * Takes only a text and gives a plain list of names, while `selectBatchRepairName` takes the full
 * list query and gives a page.
 */
export const selectBatchRepairNameLike = postJson<{ batchRepairName: string }, string[]>(
  '/api/carRepair/selectBatchRepairName',
);
export const submitAccountMaintain = postJson<BatchLedger>('/api/carRepair/service/submitAccountMaintain');
export const selectServiceSiteName = postForm<Provider, string[]>(
  '/api/basicDataPub/serviceZone/selectServiceSiteName',
);
/**
 * Answers with a number and asks the HTTP layer for silent errors, so a caller that wants a
 * failure noticed has to look at the answer.
 */
export const receiveStayMaintain = postForm<Provider, number>('/api/carRepair/service/receiveStayMaintain', {
  silentError: true,
});
export const updateReceive = postForm<Provider>('/api/carRepair/service/updateReceive');

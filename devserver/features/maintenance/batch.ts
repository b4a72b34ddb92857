/*
 * Serves the batch repairs of a service provider: lists, the count of new ones, the items to quote
 * and their completion. Reads narrow the shared repairs step by step, from matching to unfinished
 * to itemsOf. Writes find their repair by a quoted item through repairWith and change it in place.
 * A repair moves to WAIT_PUT_FORWARD when an item is saved and to FINISH when its ledger is
 * submitted.
 */
import type { BatchFilter, BatchLedger, ItemSave } from '@/features/maintenance/batch/types';
import { refuse } from '../../framework/answers';
import { defineEndpoints } from '../../framework/feature';
import { type PageQuery, paged } from '../../framework/rows';
import { batchNames, batchState, batchStatus } from './batchState';
import { servicer } from './reportState';

type ListQuery = PageQuery & { queryData: BatchFilter & { repairStatus?: string } };

export const batchEndpoints = defineEndpoints(({ json, form, use }) => {
  const { repairs } = use(batchState);

  // A missing field leaves its side open: without an end time, createTime is compared with itself.
  // Both bounds are inclusive.
  const matching = ({ carId, batchRepairName, createStartTime = '', createEndTime }: BatchFilter) =>
    repairs
      .filter((repair) => !carId || repair.carId === carId)
      .filter((repair) => !batchRepairName || repair.batchRepairName === batchRepairName)
      .filter(({ createTime }) => createTime >= createStartTime && createTime <= (createEndTime ?? createTime));

  // Compares by identity, so repairStatus must hold an entry of batchStatus, not a copy.
  const unfinished = (filter: BatchFilter) =>
    matching(filter).filter(({ repairStatus }) => repairStatus !== batchStatus.FINISH);

  // Without a batch name there are no items, rather than those of every batch.
  const itemsOf = (filter: BatchFilter) =>
    filter.batchRepairName ? unfinished(filter).flatMap(({ items }) => items) : [];

  // Ids are compared as text because the ledger sends them inside a string. Items of a finished
  // repair are not found and end in the refusal.
  const repairWith = (quotedId: unknown) =>
    unfinished({}).find(({ items }) => items.some((item) => String(item.quotedId) === String(quotedId))) ??
    refuse('没有可提报的维修内容');

  function list(query: ListQuery) {
    const { repairStatus = 'WAIT_MAINTENANCE' } = query.queryData;
    // Rows show only the detail texts of the items; items and isSeen are kept out of the answer.
    const rows = matching(query.queryData)
      .filter((repair) => repair.repairStatus.name === repairStatus)
      .map(({ items, isSeen: _, ...row }) => ({ ...row, detail: items.map(({ detail }) => detail) }));
    return paged(rows, query);
  }

  json<ListQuery>('/api/carRepair/service/selectListForStayMaintain', list);
  json<ListQuery>('/api/carRepair/service/selectByCondition', list);
  form('/api/carRepair/service/receiveStayMaintain', () => repairs.filter(({ isSeen }) => !isSeen).length);
  // Brings the count of receiveStayMaintain down to 0.
  form('/api/carRepair/service/updateReceive', () => {
    for (const repair of repairs) repair.isSeen = true;
  });

  json<BatchFilter>('/api/carRepair/selectBatchRepairName', ({ batchRepairName = '' }) =>
    batchNames.filter((name) => name.includes(batchRepairName)),
  );
  json<ListQuery>('/api/carRepair/servicer/selectBatchRepairName', (query) =>
    paged(
      unfinished(query.queryData).map(({ batchRepairName }) => batchRepairName),
      query,
    ),
  );
  form('/api/basicDataPub/serviceZone/selectServiceSiteName', () =>
    servicer.servicerZoneList.map((site) => site.servicerSiteName),
  );

  json<BatchFilter>('/api/carRepair/servicer/selectDetailForQuoted', itemsOf);
  json<BatchFilter>('/api/carRepair/servicer/selectDetailForReadyReport', (filter) => ({
    carRepairQuotedDtos: itemsOf(filter),
  }));
  // Lays the saved fields over the matching item and leaves its siblings as they are.
  json<ItemSave>('/api/carRepair/servicer/updateDetailForQuoted', (save) => {
    const repair = repairWith(save.quotedId);
    repair.items = repair.items.map((item) => (item.quotedId === save.quotedId ? { ...item, ...save } : item));
    repair.repairStatus = batchStatus.WAIT_PUT_FORWARD;
  });
  json<BatchLedger>('/api/carRepair/service/submitAccountMaintain', ({ targetId }) => {
    // The first id stands for the whole repair: '11,12' finishes the one that holds item 11.
    repairWith(targetId.split(',')[0]).repairStatus = batchStatus.FINISH;
  });
});

import { type Answer, SUCCESS } from '@/core/http/envelope';
import { findRecord, readPage } from '@/core/paging/readPage';
import { isSameIdList } from '@/media/finishedFileIds';
import * as api from './api';
import { totalOf } from './rules';
import type { ClaimBody, ClaimId } from './types';

/** The claim behind a new one that got no answer. Its photos tell it from one like it, since each was uploaded for it. */
export function findClaim({ attachment, dailyCostApplyDetailList: blocks }: ClaimBody) {
  const total = totalOf(blocks.map(({ cost }) => String(cost)));
  return findRecord(
    api.selectMobilePage({ page: 1, pageSize: 5, queryData: {} }),
    ({ totalCost }) => Number(totalCost) === total,
    ({ dailyCostApplyId }) => api.selectDailyCostApplyById({ dailyCostApplyId, includeDetailFlag: true }),
    (claim) => isSameIdList(claim.attachment ?? [], attachment ?? []),
  );
}

/** Whether a rejected claim no longer waits for the driver: he has corrected or scrapped it. */
export async function isSettled(id: ClaimId | undefined): Promise<Answer<boolean>> {
  const queryData = { auditStatusList: ['AUDITSTATUS_LOSE'] };
  const rejected = readPage(await api.selectMobilePage({ page: 1, pageSize: 100, queryData }));
  if (!rejected || rejected.total > rejected.rows.length) return undefined;
  const isRejected = rejected.rows.some(({ dailyCostApplyId }) => String(dailyCostApplyId) === String(id));
  return { code: SUCCESS, data: !isRejected };
}

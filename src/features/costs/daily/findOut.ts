import { type Answer, dataOf, isAnswered, SUCCESS } from '@/core/http/envelope';
import { isSameData } from '@/core/isSameData';
import { readPage } from '@/core/paging/readPage';
import * as api from './api';
import { totalOf } from './rules';
import type { ClaimBody, ClaimId } from './types';

const found = (data: boolean): Answer<boolean> => ({ code: SUCCESS, data });

/** Whether a new claim has arrived. Its photos tell it from one like it, since each was uploaded for this claim. */
export async function hasArrived({ attachment, dailyCostApplyDetailList: blocks }: ClaimBody) {
  const latest = readPage(await api.selectMobilePage({ page: 1, pageSize: 5, queryData: {} }));
  if (!latest) return undefined;
  const total = totalOf(blocks.map(({ cost }) => String(cost)));
  const alike = latest.rows.filter(({ totalCost }) => Number(totalCost) === total);
  const claims = await Promise.all(
    alike.map(({ dailyCostApplyId }) => api.selectDailyCostApplyById({ dailyCostApplyId, includeDetailFlag: true })),
  );
  if (!claims.every(isAnswered)) return undefined;
  return found(claims.some((claim) => isSameData(dataOf(claim)?.attachment, attachment)));
}

/** Whether a rejected claim no longer waits for the driver: he has corrected or scrapped it. */
export async function isSettled(id: ClaimId | undefined) {
  const queryData = { auditStatusList: ['AUDITSTATUS_LOSE'] };
  const rejected = readPage(await api.selectMobilePage({ page: 1, pageSize: 100, queryData }));
  if (!rejected || rejected.total > rejected.rows.length) return undefined;
  return found(!rejected.rows.some(({ dailyCostApplyId }) => String(dailyCostApplyId) === String(id)));
}

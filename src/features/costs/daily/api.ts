/*
 * Declares the typed requests for daily cost claims and for the bank data their account form
 * needs. Each constant is a function built once at load; the first type parameter is the body it
 * takes, the second the data it answers with. The forms, the list and the look-ups after an
 * unanswered send share these functions.
 */
import { postForm, postJson } from '@/core/http/endpoints';
import type { Page } from '@/core/http/envelope';
import type {
  BankBranch,
  BankQuery,
  ClaimBody,
  ClaimId,
  ClaimQuery,
  ClaimRow,
  DailyCostApply,
  DriverBankCard,
  OaApproval,
} from './types';

export const selectMobilePage = postJson<ClaimQuery, Page<ClaimRow>>('/api/dailyCostApply/selectMobilePage');
export const insert = postJson<ClaimBody>('/api/dailyCostApply/insert');
/**
 * Takes the body of insert plus the claim's id. sendClaim chooses between the two by whether that
 * key is present in the body.
 */
export const updateInfo = postJson<ClaimBody & { dailyCostApplyId?: ClaimId }>('/api/dailyCostApply/update');
export const selectDailyCostApplyById = postForm<
  { dailyCostApplyId: ClaimId; includeDetailFlag: true },
  DailyCostApply
>('api/dailyCostApply/selectDailyCostApplyById');
export const selectDailyCostContainOaApproveById = postJson<{ id: ClaimId }, OaApproval>(
  '/api/dailyCostApply/selectDailyCostContainOaApproveById',
);
export const updateDailyCostApplyToScrap = postJson<{ id?: ClaimId }>(
  '/api/dailyCostApply/updateDailyCostApplyToScrap',
);
export const getDomesticCity = postJson<void, { name: string }[]>('/api/dailyCostApply/getDomesticCity');
export const selectDailyCostApplyToWarnQuantit = postJson<void, number>(
  '/api/dailyCostApply/selectDailyCostApplyToWarnQuantity',
  { silentError: true },
);
export const selectDriverBankInfo = postJson<{ empId?: string }, DriverBankCard>(
  '/api/driverBankInfo/selectDriverBankInfo',
);
export const bankConfig = postJson<BankQuery, Page<BankBranch>>('/api/bankConfig/selectPage');

import { isAlike } from '@/core/isAlike';
import { readRecords } from '@/core/paging/readPage';
import * as api from './api';
import { totalOf } from './rules';
import type { ClaimBody } from './types';

/** The driver's latest claims of the same total, with their photos. */
export const claimsLike = ({ dailyCostApplyDetailList: blocks }: ClaimBody) =>
  readRecords(
    api.selectMobilePage({ page: 1, pageSize: 5, queryData: {} }),
    ({ totalCost }) => isAlike(totalCost, totalOf(blocks.map(({ cost }) => String(cost)))),
    ({ dailyCostApplyId }) => api.selectDailyCostApplyById({ dailyCostApplyId, includeDetailFlag: true }),
  );

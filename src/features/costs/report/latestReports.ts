import { DEFAULT_PAGE_SIZE } from '@/components/paging/types';
import { isAlike } from '@/core/isAlike';
import { readRecords } from '@/core/paging/readPage';
import * as api from './api';
import type { CostListQuery, CostReportBody } from './types';

const reportsLike =
  (
    list: typeof api.selectDriverCarCostApplyAppList,
    detail: typeof api.selectCarCostApplyAppDriverDetail,
    queryFor: (sent: CostReportBody) => Partial<CostListQuery>,
  ) =>
  (sent: CostReportBody) =>
    readRecords(
      list({ page: 1, pageSize: DEFAULT_PAGE_SIZE, ...queryFor(sent) }),
      ({ cost }) => isAlike(cost, sent.cost),
      ({ id = '' }) => detail({ id }),
    );

/** The driver's latest costs of the same amount, with their photos. */
export const costsLike = reportsLike(
  api.selectDriverCarCostApplyAppList,
  api.selectCarCostApplyAppDriverDetail,
  () => ({ sign: 1 }),
);

/** The station's latest refuellings of the same amount, with their photos. */
export const refuellingsLike = reportsLike(
  api.selectServiceCarCostApplyAppList,
  api.selectCarCostApplyAppServiceDetail,
  ({ whetherSupplement }) => ({ whetherSupplement: whetherSupplement ?? undefined }),
);

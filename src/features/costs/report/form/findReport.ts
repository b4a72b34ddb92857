import { DEFAULT_PAGE_SIZE } from '@/components/paging/types';
import { findRecord } from '@/core/paging/readPage';
import { isSameOrder } from '@/features/tasks/rules';
import { selectCarCostApplyAppDriverDetail, selectDriverCarCostApplyAppList } from '../api';
import type { CostReportBody } from '../types';
import { isSameReport } from './rules';

/** The report behind a new one that got no answer. */
export const findReport = (sent: CostReportBody) =>
  findRecord(
    selectDriverCarCostApplyAppList({ page: 1, pageSize: DEFAULT_PAGE_SIZE, sign: 1 }),
    ({ orderId, cost }) => (!orderId || isSameOrder(orderId, sent.orderId)) && Number(cost) === Number(sent.cost),
    ({ id }) => selectCarCostApplyAppDriverDetail({ id: id ?? '' }),
    (held) => isSameReport(held, sent),
  );

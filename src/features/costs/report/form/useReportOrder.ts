import { useModel } from '@/core/store/hooks';
import { finishTask, mineTask } from '@/features/tasks/model';
import { costApply } from '../model';
import type { CostApplyProps } from './types';

/** The id of the order that the report on the form belongs to. */
export function useReportOrder(expenseType: CostApplyProps['expenseType']) {
  const lastFinished = useModel(finishTask, (state) => state.listData[0]?.id);
  const own = useModel(costApply, (state) => state.queryInfo.orderId);
  const current = useModel(mineTask, (state) => state.costInfo.id);
  return expenseType === 'noPendingOrder' ? lastFinished : own || current;
}

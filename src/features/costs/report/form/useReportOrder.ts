import { useModel } from '@/core/store/hooks';
import { finishTask } from '@/features/tasks/model';
import { isSameOrder } from '@/features/tasks/rules';
import { useScreenOrder } from '@/features/tasks/shared/withOrder';
import type { Order } from '@/features/tasks/types';
import { costApply } from '../model';

/** The order that the report on the form belongs to, with its record if that is the open one. */
export function useReportOrder(expenseType: 'noPendingOrder' | undefined, isStored: boolean) {
  const lastFinished = useModel(finishTask, (state) => state.listData[0]?.id);
  const own = useModel(costApply, (state) => state.queryInfo.orderId);
  const open = useScreenOrder();
  const orderId = expenseType === 'noPendingOrder' ? lastFinished : own || (isStored ? undefined : open.id);
  const order: Order = isSameOrder(orderId, open.id) ? open : {};
  return { orderId, order };
}

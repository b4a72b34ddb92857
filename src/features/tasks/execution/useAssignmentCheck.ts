import { useEffect } from 'react';
import { showAlert } from '@/core/alerts';
import { useEvent } from '@/core/hooks/useEvent';
import { useUser } from '@/core/hooks/useUser';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';
import { useModel } from '@/core/store/hooks';
import { isOpenOrder, mineTask, refreshOrder } from '../model';
import { isAssignedTo } from './rules';

export type CheckOrderInfo = (followUp?: () => void) => Promise<void>;

/**
 * The dispatcher can hand an order to another crew at any time. So the server is asked whose it is after every load,
 * and, through the returned function, before every action, for which the order itself is read again too.
 */
export function useAssignmentCheck(orderId: string | undefined): CheckOrderInfo {
  const navigation = useAppNavigation();
  const userName = useUser()?.userName;

  const checkOrderInfo = useEvent(async (followUp?: () => void) => {
    if (!orderId || !isOpenOrder(orderId)) return;
    if (followUp) void refreshOrder(orderId);
    const answer = await mineTask.selectOrderByDriverAndOrder({ id: orderId }).catch(() => null);
    if (!answer || !navigation.isFocused()) return;
    if (isAssignedTo(answer.data, userName)) return followUp?.();
    showAlert(`该任务已被“${answer.data?.driverFirstName ?? ''}”执行，如有疑问请联系调度员！`, () =>
      navigation.goBack(),
    );
  });

  const isLoading = useModel(mineTask, ({ orderStatus }) => orderStatus === 'loading');
  useEffect(() => {
    if (orderId && !isLoading) void checkOrderInfo();
  }, [orderId, isLoading, checkOrderInfo]);

  return checkOrderInfo;
}

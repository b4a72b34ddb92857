import { modifyOrderInfo } from '@/core/api/orderModify';
import { useSend } from '@/core/send/useSend';
import { selectSectionInfo } from '@/features/tasks/api';
import { reloadOrder } from '@/features/tasks/model';
import { type BindLeg, isBound } from './rules';

/** Sends the vehicles of a leg, which names them once they are bound. Without a leg nothing tells a lost bind's fate. */
export function useSendBind({ order, orderSectionId }: BindLeg, onDone: () => unknown) {
  const leg = orderSectionId && {
    orderSectionId: String(orderSectionId),
    checkType: 'DISPATCH_CAR_CHECK' as const,
    businessType: order.orderType?.name,
    intermediateSiteFlag: false,
  };

  const [bind] = useSend(modifyOrderInfo, {
    find: async () => (leg ? selectSectionInfo(leg) : undefined),
    refresh: () => reloadOrder({ orderId: order.id }),
    isDone: isBound,
    tell: '绑定成功',
    onDone,
  });
  return bind;
}

import { type ComponentType, createContext, useContext, useState } from 'react';
import { useMount } from '@/components/hooks/useMount';
import { ScreenRoot, type ScreenRootProps } from '@/components/ScreenRoot';
import { useReadOnReturnToApp } from '@/core/hooks/useReadOnReturnToApp';
import { useModel } from '@/core/store/hooks';
import { mineTask, openOrderId, refreshOrder } from '../model';
import { isSameOrder, NO_ORDER } from '../rules';
import { OrderMissing } from './OrderMissing';

const ScreenOrder = createContext(NO_ORDER);

/** The order of the screen that `withOrder` has made. */
export const useScreenOrder = () => useContext(ScreenOrder);

interface Need extends Pick<ScreenRootProps, 'title' | 'noHeader'> {
  /** By default the order that is open when the screen comes. */
  orderId?: string | null;
  /** The screen also works without an order. */
  optional?: boolean;
}

/**
 * Ties a side task's screen to one order for as long as it lives, whichever is opened meanwhile.
 * It is not drawn without that order, which is loaded if need be, or said to be missing.
 */
export function withOrder<Props extends object>(Screen: ComponentType<Props>, needOf: (props: Props) => Need) {
  return function OrderScreen(props: Props) {
    const [{ orderId: asked, optional, ...frame }] = useState(() => needOf(props));
    const [orderId] = useState(() => asked || openOrderId());
    const { costInfo, orderStatus } = useModel(mineTask, ({ costInfo, orderStatus }) => ({ costInfo, orderStatus }));
    const isOwn = isSameOrder(costInfo.id, orderId);
    const [order, setOrder] = useState(isOwn ? costInfo : NO_ORDER);
    if (isOwn && order !== costInfo) setOrder(costInfo);

    const isMissing = !order.id && !optional;
    const load = orderId ? () => void mineTask.selectOrderOne({ orderId }) : undefined;
    useMount(() => {
      if (isMissing) load?.();
    });
    useReadOnReturnToApp(() => refreshOrder(orderId));

    if (isMissing) {
      const loading = orderStatus === 'loading';
      return (
        <ScreenRoot {...frame} loading={loading}>
          {loading ? null : <OrderMissing onReload={load} />}
        </ScreenRoot>
      );
    }
    return (
      <ScreenOrder value={order}>
        <Screen {...props} />
      </ScreenOrder>
    );
  };
}

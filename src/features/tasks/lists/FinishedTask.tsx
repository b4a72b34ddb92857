/*
 * Shows the finished orders as a tab, with buttons for the details and the receipt. Page one is
 * loaded once the tab is shown and the ongoing list has stopped loading, since both tabs write to
 * the finishTask model.
 */
import { useEffect } from 'react';
import { useIdentity } from '@/components/hooks/useIdentity';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';
import { useReadAgain } from '@/core/send/useReadAgain';
import { useLoading } from '@/core/store/hooks';
import { finishTask, mineTask } from '../model';
import { takesReceipt } from '../rules';
import type { OrderListRow } from '../types';
import { OrderCard } from './OrderCard';
import { FinishedList, loadFinishedPage } from './OrderList';
import { taskScreenFor } from './rules';

export function FinishedTask({ shown }: { shown: boolean }) {
  const navigation = useAppNavigation();
  const { isExternalDriver } = useIdentity();
  // An empty ongoing list goes on to ask for one finished order, which would replace this tab's first page.
  const mayLoad = !useLoading(mineTask, 'getList') && shown;

  const reload = useReadAgain(() => loadFinishedPage(1));
  useEffect(() => {
    if (!mayLoad) return;
    void reload();
    // Runs on unmount and also when mayLoad turns false, as on a change of tab. Coming back
    // therefore starts again at page one.
    return () => void finishTask.resetPaging();
  }, [mayLoad, reload]);

  const buttonsOf = (order: OrderListRow) => [
    {
      label: '查看详情',
      onPress: () =>
        navigation.navigate(taskScreenFor(isExternalDriver), { title: '运输完成', id: order.id, isView: true }),
    },
    {
      label: '回单上传',
      hide: isExternalDriver || !takesReceipt(order),
      // External drivers do not get this button, whatever the order's receipt rule says.
      onPress: () => navigation.navigate('Receipt', { orderId: order.id, type: 'Receipt' }),
    },
  ];

  return <FinishedList renderCard={(order) => <OrderCard finished order={order} btns={buttonsOf(order)} />} />;
}

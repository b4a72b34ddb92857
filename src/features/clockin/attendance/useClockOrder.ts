import { useEffect, useRef } from 'react';
import { useMount } from '@/components/hooks/useMount';
import { lostIf } from '@/core/hooks/useLookUp';
import { useLoading, useModel } from '@/core/store/hooks';
import { useScreenOrder } from '@/features/tasks/shared/withOrder';
import type { QuickFormHandle } from '@/forms/QuickForm';
import { attendance } from './model';

/** Loads the open order's clock record for as long as the screen lives, and refills the form from each new one. */
export function useClockOrder() {
  const { id } = useScreenOrder();
  const order = useModel(attendance, (state) => state.queryInfo);
  const isLost = useModel(attendance, (state) => state.isOrderLost);
  const orderLoad = lostIf(isLost, () => attendance.selectClockOrderById({ id }));
  const form = useRef<QuickFormHandle>(null);

  useMount(() => {
    attendance.resetState();
    void attendance.selectClockOrderById({ id });
    return () => attendance.resetState('queryInfo');
  });

  // biome-ignore lint/correctness/useExhaustiveDependencies: the rows' initial values are made from the order
  useEffect(() => form.current?.reset(), [order]);

  const loading = useLoading(attendance, 'selectClockOrderById');
  // What is read again after a clock-in is not to be noticed.
  return { order, orderLoad, isLost, form, loading, isOpening: loading && !order.id };
}

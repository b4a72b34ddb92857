import { useEffect } from 'react';
import { useBeforePaint } from '@/components/hooks/useBeforePaint';
import { useReadOnReturnToApp } from '@/core/hooks/useReadOnReturnToApp';
import { BusinessError } from '@/core/http/envelope';
import { useReadAgain } from '@/core/send/useReadAgain';
import { useModel } from '@/core/store/hooks';
import { carCheck } from '@/features/inspections/vehicleCheck/model';
import { checkCarTrailerInventory } from '@/features/inventory/check/model';
import { toast } from '@/platform/toast';
import { closeOrder, isOpenOrder, mineTask, refreshOrder } from '../model';
import { isInventoryDue, isSameOrder, NO_ORDER, vehicleIdsOf } from '../rules';
import type { Order } from '../types';

const isOpen = (order: Order) => mineTask.getState().costInfo === order;

async function readInventoryState(order: Order) {
  const answer = await checkCarTrailerInventory
    .checkCarTrailer({ carTrailerIdList: vehicleIdsOf(order) })
    .catch((error: unknown) => {
      if (error instanceof BusinessError) toast.error(error.message);
    });
  // A failed read keeps what is known of this order's vehicles.
  if (!answer) return;
  const checkList = answer.data ?? [];
  if (isOpen(order)) mineTask.update({ checkList, isShowCheckBtn: checkList.some(isInventoryDue) });
}

/** Loads an order into the task store and, when `withChecks`, which checks and inventories its vehicles have had. */
export function useOpenOrder(id: string | undefined, withChecks: boolean) {
  const order = useModel(mineTask, ({ costInfo }) => (isSameOrder(costInfo.id, id) ? costInfo : NO_ORDER));
  const refresh = () => refreshOrder(id);

  const load = useReadAgain(async () => {
    if (!id) return;
    const isHeld = isSameOrder(mineTask.getState().costInfo.id, id);
    const reading = isHeld ? refresh() : mineTask.selectOrderOne({ orderId: id });
    // The request layer reports a failure of the second; the order's own trailer numbers then have to do.
    await Promise.all([reading, mineTask.selectByOrderId({ id })]);
  });
  // The order opened before must never show.
  useBeforePaint(() => {
    if (id) closeOrder();
    void load();
  }, [id]);
  useReadOnReturnToApp(refresh);

  useEffect(() => {
    if (!withChecks || !order.id || !isOpen(order)) return;
    void carCheck.selectByOrderAndCheckType();
    void readInventoryState(order);
  }, [order, withChecks]);

  return { order, load, loadOnReturn: () => (isOpenOrder(id) ? refresh() : load()) };
}

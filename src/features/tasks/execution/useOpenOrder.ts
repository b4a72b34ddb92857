import { useEffect } from 'react';
import { useBeforePaint } from '@/components/hooks/useBeforePaint';
import { BusinessError } from '@/core/http/envelope';
import { useModel } from '@/core/store/hooks';
import { carCheck } from '@/features/inspections/vehicleCheck/model';
import { checkCarTrailerInventory } from '@/features/inventory/check/model';
import { toast } from '@/platform/toast';
import { mineTask } from '../model';
import { isInventoryDue, vehicleIdsOf } from '../rules';
import type { CostInfo } from '../types';

const isOpen = (order: CostInfo) => mineTask.getState().costInfo === order;

async function readInventoryState(order: CostInfo) {
  const answer = await checkCarTrailerInventory
    .checkCarTrailer({ carTrailerIdList: vehicleIdsOf(order) })
    .catch((error: unknown) => {
      if (error instanceof BusinessError) toast.error(error.message);
    });
  const checkList = answer?.data ?? [];
  if (isOpen(order)) mineTask.update({ checkList, isShowCheckBtn: checkList.some(isInventoryDue) });
}

/** Loads an order into the task store and, when `withChecks`, which checks and inventories its vehicles have had. */
export function useOpenOrder(id: string | undefined, withChecks: boolean) {
  const order = useModel(mineTask, (state) => state.costInfo);

  // The order opened before must never show.
  useBeforePaint(() => {
    if (!id) return;
    mineTask.resetState('PDABindInfo');
    void mineTask.selectOrderOne({ orderId: id });
    // The request layer reports a failure; the order's own trailer numbers then have to do.
    mineTask.selectByOrderId({ id }).catch(() => {});
  }, [id]);

  useEffect(() => {
    if (!withChecks || !order.id || !isOpen(order)) return;
    void carCheck.selectByOrderAndCheckType();
    void readInventoryState(order);
  }, [order, withChecks]);

  return order;
}

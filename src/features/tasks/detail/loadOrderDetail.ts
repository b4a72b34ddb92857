import { dataOf } from '@/core/http/envelope';
import { checkCarTrailer } from '@/features/inventory/check/api';
import { selectGaodMpid } from '@/features/navigation/api';
import { toast } from '@/platform/toast';
import { selectByOrderId, selectOrderOne } from '../api';
import { beginOrderLoad } from '../model';
import { isInternalOrder, isInventoryDue, vehicleIdsOf, withBoundTrailers, withoutImpossibleTrailers } from '../rules';
import type { CostInfo, SectionPojo } from '../types';

async function withVehicleFacts(orderId: string, order: CostInfo): Promise<CostInfo> {
  const [inventory, bindings] = await Promise.all([
    checkCarTrailer({ carTrailerIdList: vehicleIdsOf(order) }),
    selectByOrderId({ id: orderId }),
  ]);
  return {
    ...withoutImpossibleTrailers(withBoundTrailers(order, dataOf(bindings))),
    isShowCheckBtn: dataOf(inventory)?.some(isInventoryDue) ?? false,
  };
}

async function withNavigationIds(orderId: string, order: CostInfo): Promise<CostInfo> {
  if (!isInternalOrder(order)) return order;
  const complete = async (section: SectionPojo) => ({
    ...section,
    amapMpIdData: dataOf(await selectGaodMpid({ orderId, orderSectionId: section.orderSectionId })),
  });
  return { ...order, sectionPojoList: await Promise.all((order.sectionPojoList ?? []).map(complete)) };
}

/** The order with all that its detail screen shows. It also becomes the open order, which the side tasks read. */
export async function loadOrderDetail(orderId: string, signal: AbortSignal): Promise<CostInfo> {
  const store = beginOrderLoad(orderId);

  const answer = await selectOrderOne({ orderId });
  const record = dataOf(answer);
  if (signal.aborted) return {};
  if (!record) {
    if (answer?.message) toast.error(answer.message);
    return {};
  }

  const order = await withVehicleFacts(orderId, record);
  if (signal.aborted) return {};
  store(order);
  return withNavigationIds(orderId, order);
}

import { dataOf, isAnswered } from '@/core/http/envelope';
import { checkCarTrailer } from '@/features/inventory/check/api';
import { selectGaodMpid } from '@/features/navigation/api';
import { toast } from '@/platform/toast';
import { selectByOrderId, selectOrderOne } from '../api';
import { beginOrderLoad } from '../model';
import {
  isInternalOrder,
  isInventoryDue,
  sectionOf,
  vehicleIdsOf,
  withBoundTrailers,
  withoutImpossibleTrailers,
} from '../rules';
import type { CostInfo, SectionPojo } from '../types';

async function withVehicleFacts(orderId: string, order: CostInfo, known: CostInfo): Promise<CostInfo> {
  const [inventory, bindings] = await Promise.all([
    checkCarTrailer({ carTrailerIdList: vehicleIdsOf(order) }),
    selectByOrderId({ id: orderId }),
  ]);
  return {
    ...withoutImpossibleTrailers(withBoundTrailers(order, dataOf(bindings))),
    isShowCheckBtn: (isAnswered(inventory) ? dataOf(inventory)?.some(isInventoryDue) : known.isShowCheckBtn) ?? false,
  };
}

async function withNavigationIds(orderId: string, order: CostInfo, known: CostInfo): Promise<CostInfo> {
  if (!isInternalOrder(order)) return order;
  const complete = async (section: SectionPojo) => {
    const { orderSectionId } = section;
    const answer = await selectGaodMpid({ orderId, orderSectionId });
    const amapMpIdData = isAnswered(answer) ? dataOf(answer) : sectionOf(known, orderSectionId)?.amapMpIdData;
    return { ...section, amapMpIdData: amapMpIdData ?? null };
  };
  return { ...order, sectionPojoList: await Promise.all((order.sectionPojoList ?? []).map(complete)) };
}

/**
 * The order with all that its detail screen shows. It also becomes the open order, which the side tasks read.
 * Where a look-up is lost, the tile or button that was `known` from the load before stays.
 */
export async function loadOrderDetail(orderId: string, signal: AbortSignal, known: CostInfo = {}): Promise<CostInfo> {
  const store = beginOrderLoad(orderId);

  const answer = await selectOrderOne({ orderId });
  const record = dataOf(answer);
  if (signal.aborted) return {};
  if (!record) {
    if (answer?.message) toast.error(answer.message);
    return {};
  }

  const order = await withVehicleFacts(orderId, record, known);
  if (signal.aborted) return {};
  store(order);
  return withNavigationIds(orderId, order, known);
}

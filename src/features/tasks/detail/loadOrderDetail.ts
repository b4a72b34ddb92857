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
import type { Order, SectionPojo } from '../types';

async function withVehicleFacts(orderId: string, order: Order, known: Order): Promise<Order> {
  const [inventory, bindings] = await Promise.all([
    checkCarTrailer({ carTrailerIdList: vehicleIdsOf(order) }),
    selectByOrderId({ id: orderId }),
  ]);
  const dockBindings = isAnswered(bindings) ? (dataOf(bindings) ?? []) : (known.dockBindings ?? null);
  return {
    ...withoutImpossibleTrailers(withBoundTrailers(order, dockBindings)),
    dockBindings,
    isShowCheckBtn: (isAnswered(inventory) ? dataOf(inventory)?.some(isInventoryDue) : known.isShowCheckBtn) ?? false,
  };
}

function navigationIdsOf(orderId: string, order: Order, known: Order) {
  const idsOf = async ({ orderSectionId }: SectionPojo) => {
    const answer = await selectGaodMpid({ orderId, orderSectionId });
    return isAnswered(answer) ? dataOf(answer) : sectionOf(known, orderSectionId)?.amapMpIdData;
  };
  return Promise.all((order.sectionPojoList ?? []).map(idsOf));
}

/**
 * The order with all that its detail screen shows. It also becomes the open order, which the side tasks read.
 * Where a look-up is lost, the tile or button that was `known` from the load before stays.
 */
export async function loadOrderDetail(orderId: string, signal: AbortSignal, known: Order = {}): Promise<Order> {
  const store = beginOrderLoad(orderId);

  const answer = await selectOrderOne({ orderId });
  const record = dataOf(answer);
  if (signal.aborted) return {};
  if (!record) {
    if (answer?.message) toast.error(answer.message);
    return {};
  }

  // Side by side, or their time limits would add up under the screen's mask.
  const navigationIds = isInternalOrder(record) ? navigationIdsOf(orderId, record, known) : undefined;
  const order = await withVehicleFacts(orderId, record, known);
  if (signal.aborted) return {};
  store(order);
  const ids = await navigationIds;
  if (!ids) return order;
  const sectionPojoList = (order.sectionPojoList ?? []).map((leg, index) => ({
    ...leg,
    amapMpIdData: ids[index] ?? null,
  }));
  return { ...order, sectionPojoList };
}

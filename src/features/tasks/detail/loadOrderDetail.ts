import { isStartedQuietly, keepQuiet } from '@/core/async/quietly';
import { dataOf, isAnswered, isSuccess } from '@/core/http/envelope';
import { checkCarTrailer } from '@/features/inventory/check/api';
import { selectGaodMpid } from '@/features/navigation/api';
import { toast } from '@/platform/toast';
import { selectByOrderId, selectOrderOne } from '../api';
import { beginOrderLoad } from '../model';
import { isInternalOrder, isInventoryDue, sectionOf, vehicleIdsOf, withDetailFacts } from '../rules';
import type { Order, SectionPojo } from '../types';

async function withVehicleFacts(orderId: string, order: Order, known: Order): Promise<Order> {
  const [inventory, bindings] = await Promise.all([
    checkCarTrailer({ carTrailerIdList: vehicleIdsOf(order) }),
    selectByOrderId({ id: orderId }),
  ]);
  // A refusal names no trailers, but neither does it take back those that are known.
  const knownBindings = known.dockBindings ?? (isAnswered(bindings) ? [] : null);
  return withDetailFacts(order, {
    dockBindings: isSuccess(bindings) ? (bindings.data ?? []) : knownBindings,
    isShowCheckBtn: (isSuccess(inventory) ? inventory.data?.some(isInventoryDue) : known.isShowCheckBtn) ?? false,
  });
}

function navigationIdsOf(orderId: string, order: Order, known: Order) {
  const idsOf = async ({ orderSectionId }: SectionPojo) => {
    const answer = await selectGaodMpid({ orderId, orderSectionId });
    return isSuccess(answer) ? answer.data : sectionOf(known, orderSectionId)?.amapMpIdData;
  };
  return Promise.all((order.sectionPojoList ?? []).map(idsOf));
}

/**
 * The order with all that its detail screen shows. It also becomes the open order, which the side tasks read.
 * What fails leaves the order, the tile or the button that was `known` from the load before.
 */
export async function loadOrderDetail(orderId: string, signal: AbortSignal, known: Order = {}): Promise<Order> {
  const store = beginOrderLoad(orderId);
  const isQuiet = isStartedQuietly();
  const inSameWay = keepQuiet();

  const answer = await selectOrderOne({ orderId });
  const record = dataOf(answer);
  if (signal.aborted) return {};
  if (!record) {
    if (answer?.message && !isQuiet) toast.error(answer.message);
    return known;
  }

  // Side by side, or their time limits would add up under the screen's mask.
  const navigationIds = isInternalOrder(record) ? inSameWay(() => navigationIdsOf(orderId, record, known)) : undefined;
  const order = await inSameWay(() => withVehicleFacts(orderId, record, known));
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

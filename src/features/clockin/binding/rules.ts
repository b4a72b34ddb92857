/*
 * Describes one leg of an order in terms of the vehicles it expects, and decides what the
 * confirmed vehicles amount to. bindLegOf comes first: the BindLeg it builds is read by
 * isMismatched, which judges a single number, and by planBind, which judges the tractor and
 * trailer together. Nothing here keeps state, sends a request or asks the driver. The caller
 * carries out the returned plan, including its question.
 */
import { uniqAdjoinBy } from '@/core/helpers/lists';
import { isTrailerNumber } from '@/features/tasks/rules';
import type { ModifyOrderInfoItem, Order, OrderStopDetail, PdaBinding } from '@/features/tasks/types';
import { expectedTrailer } from '../shared/expectedTrailer';
import type { ScannedVehicle } from './types';

/** A truck of this length pulls no trailer. */
export const RIGID_LENGTH = 9.6;

const TRACTOR_ONLY_FEATURE = 41701;
/** Empty, inspection, upkeep and repair runs. */
const TRACTOR_ONLY_ORDERS = [41902, 41904, 41905, 41906];

const READINGS = ['MODIFY_BAR_CODE', 'MODIFY_QR_CODE', 'MODIFY_CRAFT'] as const;

/** The leg for which vehicles are bound, as the order describes it. */
export interface BindLeg {
  order: Order;
  orderSectionId?: number | string;
  startStop?: OrderStopDetail;
  expectedTrailerNo?: string;
  needsNoTrailer: boolean;
  routeLine: string;
  intervalLine?: string;
}

export function bindLegOf(
  order: Order,
  bound: PdaBinding | undefined,
  { siteIndex = 0, orderSectionId }: { siteIndex?: number; orderSectionId?: number | string },
): BindLeg {
  // siteIndex counts in this list, after uniqAdjoinBy has gone over the stops by locationName, and
  // not in the order's raw list.
  const stops = uniqAdjoinBy(order.appInBusinessOrderStopDetailVos ?? [], 'locationName');
  const startStop = stops[siteIndex];
  const names = [startStop?.locationName, stops[siteIndex + 1]?.locationName];
  // Both ends must have a name, or the lines fall back on actualSchedule. With stops A, B and C,
  // siteIndex 1 gives “B→C” and “B-C”, while siteIndex 2 has no next stop and falls back.
  const isNamed = names.every(Boolean);
  return {
    order,
    orderSectionId,
    startStop,
    expectedTrailerNo: expectedTrailer(startStop, bound, order.trailerNo),
    needsNoTrailer:
      order.carFeature?.key === TRACTOR_ONLY_FEATURE && TRACTOR_ONLY_ORDERS.includes(order.orderType?.key ?? 0),
    routeLine: isNamed ? names.join('→') : (order.actualSchedule?.replaceAll('-', '→') ?? ''),
    intervalLine: isNamed ? names.join('-') : (order.actualSchedule ?? undefined),
  };
}

/** A mismatch needs an evidence photo. Where a photo of the trailer's plate is demanded, that is the evidence. */
export function isMismatched(number: string, leg: BindLeg, isPlatePhotoRequired: boolean | undefined) {
  // An order without a carId makes every tractor a mismatch.
  if (!isTrailerNumber(number)) return number !== leg.order.carId;
  // The comparison with false is strict because undefined means that the demand is still
  // unanswered, which must not count as a mismatch yet.
  return isPlatePhotoRequired === false && leg.expectedTrailerNo !== undefined && number !== leg.expectedTrailerNo;
}

export const rigidTruckQuestion = (tractor: string, trailer: string) =>
  `“${tractor}”为9.6米车型，将无法与“${trailer}”绑定，确认启用？`;

/** A confirmed vehicle, with the evidence photo if it needed one. */
export type VehiclePick = ScannedVehicle & { photo?: string };

export interface Picks {
  tractor?: VehiclePick;
  trailer?: VehiclePick;
}

function changeOf(
  { data, type, photo }: VehiclePick,
  leg: BindLeg,
  column: Pick<ModifyOrderInfoItem, 'changeBefore' | 'modifyColumn'>,
): ModifyOrderInfoItem {
  // A type that is not among READINGS leaves getType undefined.
  return {
    changeAfter: data,
    getType: READINGS.find((reading) => reading === type),
    ...column,
    orderId: leg.order.id,
    voucherPhoto: photo,
    intervalLine: leg.intervalLine,
    orderSectionId: leg.orderSectionId,
  };
}

export type BindPlan =
  | { kind: 'send'; changes: ModifyOrderInfoItem[] /** To be confirmed first. */; question?: string }
  | { kind: 'refuse'; message: string }
  | { kind: 'scanTractor' };

/** What binding these vehicles comes to. An empty list of changes is never sent. */
export function planBind({ tractor, trailer }: Picks, tractorLength: number | undefined, leg: BindLeg): BindPlan {
  if (!tractor) return { kind: 'scanTractor' };
  const { order, startStop } = leg;
  const changes = order.carId
    ? [changeOf(tractor, leg, { changeBefore: order.carId, modifyColumn: 'ORDER_CARD' })]
    : [];

  if (tractorLength && tractorLength !== RIGID_LENGTH && !leg.needsNoTrailer) {
    if (!trailer) return { kind: 'refuse', message: '请先扫描或输入车挂号' };
    // The old value is the first non-empty one of the stop's slot, the order and the expected
    // trailer. The column is the stop's own slot if it has one.
    const trailerChange = changeOf(trailer, leg, {
      changeBefore: startStop?.trailerNoValue || order.trailerNo || leg.expectedTrailerNo,
      modifyColumn: startStop?.trailerNoField?.field ?? 'ORDER_TRAILER',
    });
    // Without a carId the list holds the trailer's change alone.
    return { kind: 'send', changes: [...changes, { ...trailerChange, trailerIdPhoto: trailer.trailerIdPhoto }] };
  }
  if (changes.length === 0) return { kind: 'refuse', message: '订单缺少车牌号，无法绑定' };
  // The trailer is left out of the changes here, so the driver is asked before it is dropped.
  const question = tractorLength && trailer ? rigidTruckQuestion(tractor.data, trailer.data) : undefined;
  return { kind: 'send', changes, question };
}

/*
 * Works out from one set of facts which transport buttons, tiles and trailer chips the order card
 * shows. The functions are pure: the current time comes in with the facts, so the same facts give
 * the same card. Time limits are counted in seconds since the finish, and an order that has not
 * finished is treated separately by each rule.
 */
import type { Dayjs } from 'dayjs';
import { checkHourRange } from '@/features/inspections/shared/checkGate';
import { isInternalOrder, takesReceipt } from '../rules';
import type { Order, StationEntry } from '../types';
import { DAY, isOffered, isOfKind, secondsSinceFinish, type TransportChange } from './rules';

/** All that decides what the order card offers. */
export interface CardFacts {
  order: Order;
  now: Dayjs;
  isView: boolean;
  isExternalDriver: boolean;
  isDispatchCarCheck: boolean;
  isReceiveCarCheck: boolean;
  isShowCheckBtn: boolean;
}

const isMove = (order: Order) => isOfKind(order, ['MOVE_BUSINESS']);

/**
 * Both changes can be offered at once: an order with neither time on record gets start and finish,
 * in that order.
 */
export function transportButtons({ order, isView }: CardFacts): TransportChange[] {
  if (isView || isInternalOrder(order) || isMove(order)) return [];
  return (['start', 'finish'] as const).filter((change) => isOffered(change, order));
}

function tileVisibility({ order, now, isExternalDriver, ...flags }: CardFacts) {
  const isOwnDriver = !isExternalDriver;
  // An order without a finish counts as 0 seconds and may still be clocked. After the finish this
  // holds up to and including 86400 seconds.
  const mayClockIn = (secondsSinceFinish(order, now) ?? 0) <= DAY;
  // Cancellation alone brings up the dispatch check, even on a move order, which `offersCheck`
  // would turn down.
  const isCancelled = order.transportStatus?.name === 'SHIPMENT_TRANSPORT_CANCEL';
  // A check that is done stays on offer whatever the planned time, so that it can be opened again.
  const offersCheck = (isDone: boolean, planned: string | null | undefined) =>
    !isMove(order) && (isDone || checkHourRange(now, planned, 24));

  return {
    dock: mayClockIn && (isExternalDriver || isInternalOrder(order)),
    attendance: mayClockIn && isInternalOrder(order),
    trailerMove: isMove(order),
    fuel: isOwnDriver,
    cost: isOwnDriver,
    event: true,
    load: isOwnDriver,
    urea: isOwnDriver,
    dispatchCheck: isOwnDriver && (isCancelled || offersCheck(flags.isDispatchCarCheck, order.time)),
    receiveCheck: isOwnDriver && offersCheck(flags.isReceiveCarCheck, order.planArriveTime),
    receipt: isOwnDriver && takesReceipt(order),
    inventory: isOwnDriver && flags.isShowCheckBtn,
  };
}

/**
 * Taken from the keys of the result above, whose order is also the order on screen. Moving a key
 * there moves its tile.
 */
export type Tile = keyof ReturnType<typeof tileVisibility>;

/** The tiles under the card, in their order. */
export function shownTiles(facts: CardFacts): Tile[] {
  const seconds = secondsSinceFinish(facts.order, facts.now);
  // A view has tiles only for a finished order, up to three days on: 259200 seconds still show
  // them, 259201 do not.
  if (facts.isView && (seconds === undefined || seconds > 3 * DAY)) return [];
  const visibility = tileVisibility(facts);
  return (Object.keys(visibility) as Tile[]).filter((tile) => visibility[tile]);
}

function pullsOneTrailer(order: Order) {
  // Excludes 9.6 itself, and a missing length, which counts as 0.
  if ((order.carTypeLength ?? 0) <= 9.6) return false;
  const isArticulated = ['HEAD_HANGING', 'HEAD_HANGING_CARRIAGE'].includes(order.carFeature?.name ?? '');
  return (
    isOfKind(order, ['BRANCH_BUSINESS', 'OUT_BUSINESS']) ||
    (isArticulated && isOfKind(order, ['REPAIR_BUSINESS', 'MAINTAIN_BUSINESS', 'EMPTY_BUSINESS']))
  );
}

/** The trailer chip of a station: its own on an internal order, else the order's at the first station. */
export function trailerChip(station: StationEntry, index: number, { order, now, isExternalDriver }: CardFacts) {
  const hasOwn =
    (station.isDropTrailer || station.isFirstStation) && !station.isLastStation && !station.isNineMetersSix;
  // The order's own number serves only at index 0, so a trailer is not repeated along the route.
  if (isExternalDriver || !(hasOwn || (index === 0 && pullsOneTrailer(order)))) return undefined;
  const trailerNo = hasOwn ? station.trailerNoValue : order.trailerNo;
  // Without a number the chip goes two days after the finish: it shows at 172799 seconds and is
  // gone at 172800. With a number it stays, but is disabled once the order has finished.
  if (!trailerNo && (secondsSinceFinish(order, now) ?? 0) >= 2 * DAY) return undefined;
  return { trailerNo, disabled: Boolean(trailerNo && order.transportFinishTime) };
}

import type { EnumRecord } from '@/core/enums';
import { toFixed } from '@/core/money';
import type { Figure } from '../types';
import { addressChainOf, provincesOf } from './addressTexts';
import { calcRoadBridgeCostTotal, calcRoadCost, calcStatementMileage } from './calculations';
import { BranchOrder, type OrderKind, type RouteKey, type Run, runsOf } from './orderKinds';
import type { CopiedFigure, OrderValues, RunValues, Write } from './values';

/** What the server has said of a route as it now stands. */
export interface RouteFacts {
  /** In metres. */
  distance?: number;
  /** Null when the server knows of none. */
  scheduleFeature?: EnumRecord | null;
}

export type FactsByRoute = Partial<Record<RouteKey, RouteFacts>>;

/** Each is undefined until all that it takes is known. */
export function tollOf({ distance, scheduleFeature }: RouteFacts = {}, carLength?: number) {
  const rate = scheduleFeature !== undefined && carLength ? calcRoadCost(scheduleFeature, carLength) : undefined;
  return { rate, total: rate && distance !== undefined ? calcRoadBridgeCostTotal(distance, rate) : undefined };
}

/**
 * Keeps an editable field in step with a calculated figure. What the user typed stays until the figure changes;
 * a figure that no longer holds is taken out.
 */
function fill(
  { path, values }: Run,
  field: Run['mileageField'] | 'roadBridgeCostTotal',
  memo: 'filledMileage' | 'filledToll',
  figure: string | undefined,
): Write[] {
  const isFilledIn = values[field] !== undefined && values[field] === values[memo];
  if (figure === undefined) return isFilledIn ? [[path + field, undefined]] : [];
  if (figure === values[memo] && values[field] !== undefined) return [];
  return [
    [path + field, figure],
    [path + memo, figure],
  ];
}

export const mileageWrites = (kind: OrderKind, values: OrderValues, facts: FactsByRoute) =>
  runsOf(kind, values).flatMap((run) => {
    const distance = facts[run.key]?.distance;
    const mileage = distance === undefined ? undefined : toFixed(calcStatementMileage(distance));
    return fill(run, run.mileageField, 'filledMileage', mileage);
  });

/** Only a branch order shows its toll. */
export function tollWrites(kind: OrderKind, values: OrderValues, facts: FactsByRoute) {
  if (kind !== BranchOrder) return [];
  const [main] = runsOf(kind, values);
  const { total } = tollOf(facts[main.key], values.carIdConfig?.length);
  return fill(main, 'roadBridgeCostTotal', 'filledToll', total ?? undefined);
}

const routeText = (run: RunValues) => JSON.stringify(addressChainOf(run, false));
const tollBasis = (order: OrderValues) => `${routeText(order)} ${order.carIdConfig?.length}`;

export const copiedMileageOf = (run: RunValues, figure: Figure): CopiedFigure => ({ figure, basis: routeText(run) });
export const copiedTollOf = (order: OrderValues): CopiedFigure => ({
  figure: order.roadBridgeCostTotal,
  basis: tollBasis(order),
});

function dropCopied(
  { path, values }: Run,
  field: Run['mileageField'] | 'roadBridgeCostTotal',
  memo: 'copiedMileage' | 'copiedToll',
  basis: string,
): Write[] {
  const copied = values[memo];
  if (!copied || copied.basis === basis) return [];
  const dropped = values[field] === copied.figure ? [field, memo] : [memo];
  return dropped.map((name) => [path + name, undefined]);
}

/** A copy's stored mileage goes when its route changes, and its toll also with the car's length. */
export function outdatedCopyWrites(kind: OrderKind, values: OrderValues) {
  const runs = runsOf(kind, values);
  return [
    ...runs.flatMap((run) => dropCopied(run, run.mileageField, 'copiedMileage', routeText(run.values))),
    ...dropCopied(runs[0], 'roadBridgeCostTotal', 'copiedToll', tollBasis(values)),
  ];
}

/** The hidden fields from which a leg's price and consumption look-ups read its route. */
export function legRouteWrites(kind: OrderKind, values: OrderValues, facts: FactsByRoute) {
  const [, ...legs] = runsOf(kind, values);
  return legs.flatMap(({ key, path, values: leg }) => {
    const route = {
      scheduleFeature: facts[key]?.scheduleFeature?.name,
      sourceProvince: provincesOf(leg).sourceProvince || undefined,
    };
    return (['scheduleFeature', 'sourceProvince'] as const)
      .filter((field) => leg[field] !== route[field])
      .map((field): Write => [path + field, route[field]]);
  });
}

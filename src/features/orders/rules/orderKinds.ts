import type { SelectOption } from '@/core/helpers/options';
import { BRANCH_ORDER_EMPTY_OPTIONS, OUT_ORDER_EMPTY_OPTIONS } from '../options';
import { LEG_PREFIX, legOf, type OrderValues, type RunValues } from './values';

export type RouteKey = 'branch' | 'out' | 'empty' | 'empty_0' | 'empty_1';

/** What sets one business type's form apart from the others. */
export interface OrderKind {
  businessType: 'BRANCH_BUSINESS' | 'OUT_BUSINESS' | 'EMPTY_BUSINESS';
  /** The order's own route, then those of the empty legs that it can have. */
  routeKeys: readonly [RouteKey, ...RouteKey[]];
  /** One leg among the top-level fields, or a list of legs. */
  legShape?: 'object' | 'array';
  emptyOptions: readonly SelectOption[];
  mileageField: 'plannedMileage' | 'gpsMileage';
  /** Milliseconds for which a copy shows its stored mileage after the distance has arrived. */
  copyDelay: number;
}

export const BranchOrder: OrderKind = {
  businessType: 'BRANCH_BUSINESS',
  routeKeys: ['branch', 'empty'],
  legShape: 'object',
  emptyOptions: BRANCH_ORDER_EMPTY_OPTIONS,
  mileageField: 'plannedMileage',
  copyDelay: 1000,
};

export const OutOrder: OrderKind = {
  businessType: 'OUT_BUSINESS',
  routeKeys: ['out', 'empty_0', 'empty_1'],
  legShape: 'array',
  emptyOptions: OUT_ORDER_EMPTY_OPTIONS,
  mileageField: 'gpsMileage',
  copyDelay: 800,
};

export const EmptyOrder: OrderKind = {
  businessType: 'EMPTY_BUSINESS',
  routeKeys: ['empty'],
  emptyOptions: [],
  mileageField: 'gpsMileage',
  copyDelay: 1600,
};

export const orderKindOf = (businessType: string) =>
  [BranchOrder, OutOrder, EmptyOrder].find((kind) => kind.businessType === businessType);

/** One drive of the form: the order's own or an empty leg. */
export interface Run {
  key: RouteKey;
  isLeg: boolean;
  /** What stands before its fields' keys in a data path. */
  path: string;
  mileageField: OrderKind['mileageField'];
  values: RunValues;
}

export const legPath = ({ legShape }: OrderKind, index: number) =>
  legShape === 'array' ? `emptyBusiness[${index}].${LEG_PREFIX}` : LEG_PREFIX;

export const wantsLegs = ({ emptyType }: OrderValues) => Boolean(emptyType) && emptyType !== 'NO';

/** The order's own run, then the legs that the form holds, be they shown or not. */
export function runsOf(kind: OrderKind, values: OrderValues): [Run, ...Run[]] {
  const [mainKey, ...legKeys] = kind.routeKeys;
  const legs = legKeys.flatMap((key, index): Run[] => {
    const leg = kind.legShape === 'array' ? values.emptyBusiness?.[index] : values;
    if (!leg) return [];
    return [{ key, isLeg: true, path: legPath(kind, index), mileageField: 'plannedMileage', values: legOf(leg) }];
  });
  return [{ key: mainKey, isLeg: false, path: '', mileageField: kind.mileageField, values }, ...legs];
}

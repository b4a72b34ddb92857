import { isSameData } from '@/core/isSameData';
import { legPath, type OrderKind } from './orderKinds';
import { pointOf, toLocationOption } from './places';
import {
  type Direction,
  LEG_PREFIX,
  type OrderValues,
  type PlaceValues,
  placeOf,
  type Write,
  withPrefix,
} from './values';

const OPPOSITE = { start: 'end', end: 'start' } as const;

/** By empty type: the end of the main order that the first leg touches. A second leg touches the other. */
const FIRST_LEG_MEETS: Partial<Record<string, Direction>> = {
  BRANCH_BEFORE_EMPTY: 'start',
  OUT_BEFORE_EMPTY: 'start',
  BRANCH_AFTER_EMPTY: 'end',
  OUT_AFTER_EMPTY: 'end',
};

function mirroredPlace(from: Direction, place: PlaceValues): PlaceValues {
  const { locationStatus, locationName_config_3, locationAddress_3 } = place;
  if (locationStatus === '3') {
    return { locationStatus, locationName_config_3, ...(locationAddress_3 ? { locationAddress_3 } : {}) };
  }
  const mirrored: PlaceValues = { locationStatus };
  if (!locationStatus) return mirrored;
  const point = pointOf(from, place);
  mirrored[`locationName_config_${locationStatus}`] = point && toLocationOption(OPPOSITE[from], point);
  mirrored[`locationAddress_${locationStatus}`] = point?.address ?? undefined;
  return mirrored;
}

/** One end of the main order as the opposite end of the leg that touches it. */
const mirror = (values: OrderValues, from: Direction) =>
  withPrefix(`${OPPOSITE[from]}_`, mirroredPlace(from, placeOf(values, from)));

/** A newly chosen empty type joins the first leg to the order. A list of legs starts over with that one. */
function listenerEmptyTypeChange(kind: OrderKind, values: OrderValues, meets: Direction): Write[] {
  const leg = withPrefix(LEG_PREFIX, mirror(values, meets));
  return kind.legShape === 'array' ? [['emptyBusiness', [leg]]] : Object.entries(leg);
}

/** A changed origin or destination carries over to the leg that touches it. */
function listenerLocation(kind: OrderKind, before: OrderValues, values: OrderValues, meets: Direction): Write[] {
  const touchedEnds = values.emptyBusiness?.length === 2 ? [meets, OPPOSITE[meets]] : [meets];
  return touchedEnds.flatMap((end, index) => {
    const place = mirror(values, end);
    return isSameData(place, mirror(before, end)) ? [] : Object.entries(withPrefix(legPath(kind, index), place));
  });
}

function legWrites(kind: OrderKind, before: OrderValues, values: OrderValues) {
  const meets = FIRST_LEG_MEETS[values.emptyType ?? ''];
  if (!meets) return [];
  return values.emptyType === before.emptyType
    ? listenerLocation(kind, before, values, meets)
    : listenerEmptyTypeChange(kind, values, meets);
}

function customerWrites(before: OrderValues, { customerBranchConfig: site }: OrderValues): Write[] {
  if (!site || site === before.customerBranchConfig) return [];
  const { customerName, customerTelephone, businessPerson } = site;
  return Object.entries({ customerName, customerTelephone, businessPerson });
}

/** What an edit of the form brings about in its other fields. */
export const followUpsOf = (kind: OrderKind, before: OrderValues, values: OrderValues): Write[] => [
  ...legWrites(kind, before, values),
  ...customerWrites(before, values),
];

/*
 * Brings origins, destinations and stops to one `Point` shape, so that other rules need not know
 * which field names a role uses. Stored fields pass through `storedPlace` into form values, and
 * form values pass through `pointOf` and `toRecordFields` back into record fields.
 * `locationStatus` steers both ways: '1' and '2' stand for a picked option, '3' for region levels
 * with a typed address. `PLACE_KEYS` is the one table of names for both directions, so a key
 * changed there changes reading and writing together.
 */
import type { Destination, LocationCode, Maybe, OrderStop, Origin, StoredOrder, StoredStop } from '../types';
import { type Direction, type LocationOption, type PlaceValues, type StopRow, withPrefix } from './values';

export type PlaceRole = Direction | 'stop';

/** A place, whichever role it plays and however it was entered. */
export interface Point {
  province?: Maybe<string>;
  city?: Maybe<string>;
  code?: Maybe<LocationCode>;
  name?: Maybe<string>;
  address?: Maybe<string>;
}

/** The names that the parts of a place go by in records; the last three also in picked options. */
export const PLACE_KEYS = {
  start: {
    province: 'sourceProvince',
    city: 'sourceCity',
    code: 'firstLocationCode',
    name: 'firstLocationName',
    address: 'sourceAddress',
  },
  end: {
    province: 'destProvince',
    city: 'destCity',
    code: 'lastLocationCode',
    name: 'lastLocationName',
    address: 'destAddress',
  },
  stop: { province: 'province', city: 'city', code: 'locationCode', name: 'locationName', address: 'address' },
} as const;

/**
 * Joins the fields of all three roles, so that a key from `PLACE_KEYS` fits whichever role it was
 * looked up for.
 */
type PlaceFields = Origin & Destination & OrderStop;

/**
 * An empty point still sets all five keys, each to undefined.
 */
export function toRecordFields(role: PlaceRole, point: Point) {
  const keys = PLACE_KEYS[role];
  const fields: PlaceFields = {};
  fields[keys.province] = point.province;
  fields[keys.city] = point.city;
  fields[keys.code] = point.code;
  fields[keys.name] = point.name;
  fields[keys.address] = point.address;
  return fields;
}

function fromRecordFields(role: PlaceRole, fields: PlaceFields): Point {
  const { province, city, code, name, address } = PLACE_KEYS[role];
  return {
    province: fields[province],
    city: fields[city],
    code: fields[code],
    name: fields[name],
    address: fields[address],
  };
}

/**
 * Province and city keep their plain names in every role, while code, name and address take the
 * role's: for 'start', code 7 lands in both `value` and `firstLocationCode`.
 */
export function toLocationOption(role: PlaceRole, { province, city, code, name, address }: Point) {
  const keys = PLACE_KEYS[role];
  const option: LocationOption = { value: code, label: name, province, city };
  option[keys.code] = code;
  option[keys.name] = name;
  option[keys.address] = address;
  return option;
}

/** The place that the chosen mode describes; nothing while its city, site or centre is not picked. */
export function pointOf(role: PlaceRole, place: PlaceValues): Point | undefined {
  const mode = place.locationStatus;
  if (mode === '3') {
    if (!place.locationName_config_3) return undefined;
    const [first, second] = place.locationName_config_3;
    const province = first?.label ?? '';
    // With a single level the city repeats the province: '上海市' alone gives '上海市' for both. A
    // region has neither code nor name.
    return { province, city: second?.label || province, code: null, name: null, address: place.locationAddress_3 };
  }
  const option = mode && place[`locationName_config_${mode}`];
  // Options hold province and city under plain names, so reading them by the role's keys, such as
  // `sourceProvince`, would find nothing; hence the two overrides.
  return option && { ...fromRecordFields(role, option), province: option.province, city: option.city };
}

/**
 * `seq` is counted anew from 1 by position, whatever the row held before. A row without a picked
 * place keeps its turn, with its place fields undefined.
 */
export const formatOrdersStopList = (rows: readonly StopRow[] = []): OrderStop[] =>
  rows.map((row, index) => ({ ...toRecordFields('stop', pointOf('stop', row) ?? {}), seq: index + 1 }));

/**
 * Records hold the status as a number and the form as text, so 1 becomes '1'.
 */
function storedPlace(role: PlaceRole, status: Maybe<number>, fields: PlaceFields): PlaceValues {
  const point = fromRecordFields(role, fields);
  const { province, city, address } = point;
  const option = toLocationOption(role, point);
  if (status === 1) return { locationStatus: '1', locationName_config_1: option, locationAddress_1: address };
  if (status === 2) return { locationStatus: '2', locationName_config_2: option, locationAddress_2: address };
  // Any other status, a missing one included, leaves the place blank, without a chosen mode.
  if (status !== 3) return {};
  // Two levels are made even if a part is missing; its label is then ''.
  const levels = [province, city].map((label) => ({ label: label ?? '', value: '' }));
  return { locationStatus: '3', locationName_config_3: levels, locationAddress_3: address };
}

/**
 * Null or anything else that is not an array opens as an empty list.
 */
export const getOrdersStopList = (stops: Maybe<readonly StoredStop[]>): StopRow[] =>
  Array.isArray(stops)
    ? stops.map((stop) => ({ ...storedPlace('stop', stop.locationStatus, stop), seq: stop.seq }))
    : [];

/** The form values of a stored order's origin or destination. */
export function getLocation<End extends Direction>(direction: End, record: StoredOrder) {
  // Each end has its own status field in the record, while the prefix keeps the two apart in the
  // form, as in `start_locationStatus`.
  const status = direction === 'start' ? record.firstLocationStatus : record.lastLocationStatus;
  return withPrefix(`${direction}_` as const, storedPlace(direction, status, record));
}

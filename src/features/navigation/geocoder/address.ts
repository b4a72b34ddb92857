/*
 * Turns the loosely typed answer of the geocoding service into a fixed shape and into one line of
 * text. formatResult goes first and replaces missing or oddly typed values by empty ones, so
 * summariseAddress can join the parts without checking most of them again.
 */
import { isObject } from '@/core/json';

/**
 * Drives both the type below and the loop in formatResult, so a field added here is typed and read
 * at once.
 */
const TEXT_FIELDS = ['country', 'province', 'city', 'district', 'township', 'street', 'adcode', 'citycode'] as const;

/**
 * Its members stay unknown because formatResult checks only that it is an object; summariseAddress
 * passes them through text.
 */
type StreetNumber = { street?: unknown; number?: unknown } | '';

export interface AddressComponent extends Record<(typeof TEXT_FIELDS)[number], string> {
  streetNumber: StreetNumber;
  neighborhood: unknown;
  building: unknown;
}

export interface GeocodeResult {
  formattedAddress: string;
  addressComponent?: AddressComponent;
  pois: unknown[];
  roads: unknown[];
  roadinters: unknown[];
  aois: unknown[];
}

// The service writes an empty list where it has no text.
const text = (value: unknown) => (typeof value === 'string' ? value : '');
/**
 * Anything that is not an array becomes an empty one, so readers can loop without a check.
 */
const list = (value: unknown): unknown[] => (Array.isArray(value) ? value : []);

/** Reads one `regeocode` of the service into a fixed shape. */
export function formatResult(regeocode: unknown): GeocodeResult | undefined {
  // A position for which the service gave nothing stays undefined, distinct from a result with
  // empty fields.
  if (!isObject(regeocode)) return undefined;
  const parts = isObject(regeocode.addressComponent) ? regeocode.addressComponent : {};
  // A city given as an empty list becomes an empty string here, and the join below then skips it.
  const texts = Object.fromEntries(TEXT_FIELDS.map((field) => [field, text(parts[field])]));
  return {
    formattedAddress: text(regeocode.formattedAddress) || text(regeocode.formatted_address),
    addressComponent: {
      ...(texts as Record<(typeof TEXT_FIELDS)[number], string>),
      streetNumber: isObject(parts.streetNumber) ? parts.streetNumber : '',
      neighborhood: parts.neighborhood ?? '',
      building: parts.building ?? '',
    },
    pois: list(regeocode.pois),
    roads: list(regeocode.roads),
    roadinters: list(regeocode.roadinters),
    aois: list(regeocode.aois),
  };
}

/** The one-line address of a result: the service's own, or else its parts joined. */
export function summariseAddress(result: GeocodeResult | undefined) {
  if (!result?.addressComponent) return undefined;
  const { province, city, district, township, street, streetNumber } = result.addressComponent;
  // The empty string stands for no street number and adds no parts.
  const house = streetNumber ? [text(streetNumber.street), text(streetNumber.number)] : [];
  // Dropping the empty parts leaves, for example, 上海市, 青浦区, 华徐公路 and 1号, which join to
  // 上海市青浦区华徐公路1号.
  const addressParts = [province, city, district, township, street, ...house].filter(Boolean);
  const combinedAddress = addressParts.join('');
  // The joined parts serve only when the service gave no address of its own.
  const fullAddress = result.formattedAddress || combinedAddress;
  return { province, city, district, township, street, streetNumber, addressParts, combinedAddress, fullAddress };
}

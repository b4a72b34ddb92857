import { settings } from '../settings';
import { withTimeLimit } from '../timeLimit';
import { getDistanceFromLatLonInKM } from './distance';
import type { Place, Position } from './types';

const TIME_LIMIT_MS = 8000;
const SAME_PLACE_KM = 0.05;

/** "refused": the service has answered, but without an address, as it does when it is over quota. */
type PlaceAnswer = Place | 'refused' | 'unreachable';

interface RegeoAnswer {
  regeocode?: {
    formatted_address?: unknown;
    addressComponent?: { province?: unknown; city?: unknown; district?: unknown };
  };
}

// The service writes an empty list where it has no text.
const text = (value: unknown) => (typeof value === 'string' ? value : '');

async function askService({ longitude, latitude }: Position, signal: AbortSignal): Promise<PlaceAnswer> {
  const query = `key=${encodeURIComponent(settings.AMAP_WEB_KEY)}&location=${longitude},${latitude}`;
  const response = await fetch(`${settings.AMAP_WEB_SERVICE}/v3/geocode/regeo?${query}`, { signal });
  const answer: RegeoAnswer | null = await response.json().catch(() => null);
  const { formatted_address, addressComponent } = answer?.regeocode ?? {};
  const address = text(formatted_address);
  if (!address) return 'refused';
  const province = text(addressComponent?.province);
  // There is no city in a municipality such as 上海市, which is given as the province, nor over a county-level city such
  // as 仙桃市 that lies directly under its province, which is given as the district.
  const district = province.endsWith('市') ? '' : text(addressComponent?.district);
  return { address, province, city: text(addressComponent?.city) || district || province };
}

const isSamePlace = (a: Position, b: Position) =>
  getDistanceFromLatLonInKM(a.latitude, a.longitude, b.latitude, b.longitude) <= SAME_PLACE_KM;

/** The look-up that runs, or the last one if it found an address. */
let latest: { position: Position; answer: Promise<PlaceAnswer> } | undefined;

/** Asks the map web service what lies at a position, unless it has just said so for one close by. */
export async function findPlace(position: Position): Promise<PlaceAnswer> {
  if (latest && isSamePlace(latest.position, position)) return latest.answer;
  const answer = withTimeLimit(TIME_LIMIT_MS, (signal) => askService(position, signal)).catch(
    () => 'unreachable' as const,
  );
  latest = { position, answer };
  if (typeof (await answer) === 'string' && latest?.answer === answer) latest = undefined;
  return answer;
}

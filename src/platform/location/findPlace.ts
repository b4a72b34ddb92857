import { settings } from '../settings';
import type { Place, Position } from './types';

interface RegeoAnswer {
  regeocode?: { formatted_address?: unknown; addressComponent?: { province?: unknown; city?: unknown } };
}

// The service writes an empty list where it has no text.
const text = (value: unknown) => (typeof value === 'string' ? value : '');

/** Asks the map web service what lies at a position. */
export async function findPlace({ longitude, latitude }: Position): Promise<Place> {
  const query = `key=${encodeURIComponent(settings.AMAP_WEB_KEY)}&location=${longitude},${latitude}`;
  const response = await fetch(`${settings.AMAP_WEB_SERVICE}/v3/geocode/regeo?${query}`);
  const { regeocode }: RegeoAnswer = await response.json();
  const province = text(regeocode?.addressComponent?.province);
  return {
    address: text(regeocode?.formatted_address),
    province,
    // A municipality such as Shanghai is given as a province without a city.
    city: text(regeocode?.addressComponent?.city) || (province.endsWith('市') ? province : ''),
  };
}

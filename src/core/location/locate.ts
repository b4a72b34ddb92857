import { geolocation } from '@/platform/location/geolocation';
import { startClock } from '@/platform/timeLimit';
import { AMapGeolocation, type LocationError, type LocationFix } from './AMapGeolocation';

/**
 * What the caller does with a fix:
 * - "position": it reads only the coordinates, so the address service is neither asked nor awaited;
 * - "address": it cannot do without the address, province or city;
 * - "addressIfAny": it passes the address on, but the coordinates alone will do.
 */
export type LocationNeed = 'position' | 'address' | 'addressIfAny';

type Outcome = { fix: LocationFix; error?: undefined } | { fix?: undefined; error: LocationError };

/** Without a network the fixes never get an address; the user must not wait for good. */
const ADDRESS_LIMIT_MS = 18_000;
const NO_ADDRESS: Outcome = { error: { code: -1, message: '' } };

/** Nothing when the next fix is worth waiting for. */
async function withAddress(fix: LocationFix, need: LocationNeed): Promise<Outcome | undefined> {
  const place = await geolocation.findPlace?.(fix);
  if (typeof place === 'object') return { fix: { ...fix, ...place } };
  if (need === 'addressIfAny') return { fix };
  return place === 'refused' ? NO_ADDRESS : undefined;
}

let waitingRequests = 0;

/** Starts the module and waits for a good fix or a failure. The last request to end stops it again. */
export function locate(need: LocationNeed): Promise<Outcome> {
  return new Promise((resolve) => {
    let ended = false;
    let lookingUp = false;
    function end(outcome: Outcome) {
      if (ended) return;
      ended = true;
      limit?.stop();
      if (--waitingRequests === 0) AMapGeolocation.stop();
      subscription.remove();
      resolve(outcome);
    }

    AMapGeolocation.start();
    waitingRequests += 1;
    const limit = need === 'address' ? startClock(ADDRESS_LIMIT_MS, () => end(NO_ADDRESS)) : undefined;
    const subscription = AMapGeolocation.addLocationListener(async (fix, error) => {
      if (lookingUp) return;
      if (error?.code) return end({ error });
      if (fix.address || need === 'position') return end({ fix });
      lookingUp = true;
      const outcome = await withAddress(fix, need);
      lookingUp = false;
      if (outcome) end(outcome);
    });
  });
}

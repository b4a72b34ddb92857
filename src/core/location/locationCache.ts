/*
 * Holds the last fix for a limited time and lets callers share a single fetch for the next one.
 * What is held (`cached`) and what is displayed (`shownFix`) are separate: after a failed fetch
 * nothing is displayed, while callers can still get the earlier fix. `flight` marks the fetch
 * under way, from its delay to its end, and no second one starts until it is cleared.
 */
import { createObservable } from '@/platform/observable';
import { steadyNow } from '@/platform/steadyClock';
import type { LocationFix } from './AMapGeolocation';

const REFRESH_DELAY = 1000;
const COMPARED_FIELDS = ['latitude', 'longitude', 'address', 'city', 'province'] as const;

// The user has been told by `useMap` already.
const ignoreFailure = () => undefined;

/** The state behind one `useMapWithCache`. It never runs two fetches at once. */
export function createLocationCache(requestFix: () => Promise<LocationFix | undefined>, lifetime: () => number) {
  const shownFix = createObservable<LocationFix | undefined>(undefined);
  const loading = createObservable(false);
  let cached: { fix: LocationFix; at: number; takenAt: number } | undefined;
  let flight: Promise<void> | undefined;
  let timer: ReturnType<typeof setTimeout> | undefined;

  function show(fix: LocationFix | undefined) {
    // Compares by value, since a new fix is a new object even when nothing in it has changed.
    if (COMPARED_FIELDS.some((field) => shownFix.get()?.[field] !== fix?.[field])) shownFix.set(fix);
  }

  function getCacheStatus(): { isValid: boolean; remainingTime: number; cachedAt?: number } {
    if (!cached) return { isValid: false, remainingTime: 0 };
    // With a lifetime of 300,000 ms a fix is valid at an age of 299,999 ms, with 1 ms remaining,
    // and invalid at 300,000. The steady clock keeps changes of the device's time out of this sum.
    const remainingTime = Math.max(0, lifetime() - (steadyNow() - cached.takenAt));
    return { isValid: remainingTime > 0, remainingTime, cachedAt: cached.at };
  }

  async function runFetch(delay: number) {
    try {
      // Even a delay of 0 yields here, so `flight` is assigned before the `finally` below clears
      // it.
      await new Promise((resolve) => {
        timer = setTimeout(resolve, delay);
      });
      const fix = await requestFix();
      if (!fix) return;
      cached = { fix, at: Date.now(), takenAt: steadyNow() };
      show(fix);
    } catch (error) {
      show(undefined);
      throw error;
    } finally {
      flight = undefined;
      loading.set(false);
    }
  }

  async function fetchFix(delay: number) {
    if (flight) return;
    flight = runFetch(delay);
    await flight;
  }

  return {
    shownFix,
    loading,
    getCacheStatus,

    /** After a failed or cancelled fetch the earlier fix stands, even an expired one. Only its starter sees it fail. */
    async getCurrentLocation(delay = 0): Promise<LocationFix | undefined> {
      if (getCacheStatus().isValid) return cached?.fix;
      if (flight) {
        await flight.catch(ignoreFailure);
      } else {
        // Only a fetch started here shows as loading; refreshes in the background stay silent.
        loading.set(true);
        await fetchFix(delay);
      }
      return cached?.fix;
    },

    getCurrentLocationSync(): LocationFix | undefined {
      if (!getCacheStatus().isValid) fetchFix(0).catch(ignoreFailure);
      return cached?.fix;
    },

    refreshLocation(delay = REFRESH_DELAY): Promise<void> {
      cached = undefined;
      return fetchFix(delay);
    },

    refreshOnView(): undefined {
      if (getCacheStatus().isValid) show(cached?.fix);
      else fetchFix(REFRESH_DELAY).catch(ignoreFailure);
    },

    /** A fetch that still waits for its delay never answers. */
    dispose(): void {
      clearTimeout(timer);
      flight = undefined;
    },
  };
}

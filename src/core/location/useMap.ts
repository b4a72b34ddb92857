import { useCallback, useEffect, useRef, useState } from 'react';
import { isStartedQuietly } from '../async/quietly';
import { appConfig } from '../config';
import { useEvent } from '../hooks/useEvent';
import { requestAddressPermission } from '../permissions';
import { AMapGeolocation, type LocationFix } from './AMapGeolocation';
import { reportFailure } from './failure';
import { type LocationNeed, locate } from './locate';

async function prepareModule() {
  await requestAddressPermission();
  if (appConfig.mapKey) AMapGeolocation.setApiKey(appConfig.mapKey.android);
  AMapGeolocation.setLocationMode(1);
  AMapGeolocation.setLocatingWithReGeocode(true);
  AMapGeolocation.setLocationCacheEnable(false);
  AMapGeolocation.start();
}

/** One fresh fix per request. A failure is shown to the user here, unless the request is the app's own. */
export function useMap(need: LocationNeed = 'address') {
  const [loading, setLoading] = useState(false);
  const [currentLocation, setCurrentLocation] = useState<LocationFix>();
  const pendingCallback = useRef<(fix: LocationFix) => void>(undefined);

  useEffect(() => {
    void prepareModule();
  }, []);

  const request = useEvent(async () => {
    setLoading(true);
    const outcome = await locate(need);
    setLoading(false);
    setCurrentLocation(outcome.fix);
    return outcome;
  });

  /** The callback gets the fix, and nothing on a failure. Of overlapping requests only the last is answered. */
  const getCurrentLocation = useCallback(
    (callback: (fix: LocationFix) => void, onModuleError?: (error: unknown) => void): void => {
      pendingCallback.current = callback;
      void request().then(({ fix, error }) => {
        const deliver = pendingCallback.current;
        pendingCallback.current = undefined;
        if (fix) deliver?.(fix);
        else reportFailure(error);
      }, onModuleError);
    },
    [request],
  );

  /** The fix, or nothing when the user cancelled. Rejects with the `LocationError`. */
  const getCurrentLocationPromise = useCallback(async (): Promise<LocationFix | undefined> => {
    const isQuiet = isStartedQuietly();
    const { fix, error } = await request();
    if (fix) return fix;
    if (error.message?.includes('取消')) return undefined;
    if (!isQuiet) reportFailure(error);
    throw error;
  }, [request]);

  return { getCurrentLocation, getCurrentLocationPromise, loading, currentLocation };
}

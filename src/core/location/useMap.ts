import { useCallback, useEffect, useRef, useState } from 'react';
import { toast } from '@/platform/toast';
import { showAlert } from '../alerts';
import { appConfig } from '../config';
import { requestAddressPermission } from '../permissions';
import { AMapGeolocation, type LocationError, type LocationFix } from './AMapGeolocation';

const LOCATION_OFF = 12;

/** Without a network the fixes never get an address; the user must not wait for good. */
const MAX_FIXES_WITHOUT_ADDRESS = 15;
const NO_ADDRESS: LocationError = { code: -1, message: '' };

type Outcome = { fix: LocationFix; error?: undefined } | { fix?: undefined; error: LocationError };

async function prepareModule() {
  await requestAddressPermission();
  if (appConfig.mapKey) AMapGeolocation.setApiKey(appConfig.mapKey.android);
  AMapGeolocation.setLocationMode(1);
  AMapGeolocation.setLocatingWithReGeocode(true);
  AMapGeolocation.setLocationCacheEnable(false);
  AMapGeolocation.start();
}

let waitingRequests = 0;

/** Starts the module and waits for a good fix or a failure. The last request to end stops it again. */
function locate({ needAddress }: { needAddress: boolean }): Promise<Outcome> {
  return new Promise((resolve) => {
    let passedOver = 0;
    const end = (outcome: Outcome) => {
      if (--waitingRequests === 0) AMapGeolocation.stop();
      subscription.remove();
      resolve(outcome);
    };
    AMapGeolocation.start();
    waitingRequests += 1;
    const subscription = AMapGeolocation.addLocationListener((fix, error) => {
      if (error?.code) end({ error });
      else if (fix.address || !needAddress) end({ fix });
      else if (++passedOver === MAX_FIXES_WITHOUT_ADDRESS) end({ error: NO_ADDRESS });
    });
  });
}

function reportFailure({ code, message }: LocationError) {
  if (code === LOCATION_OFF) showAlert('请开启手机定位功能');
  else if (message) showAlert(message);
  else toast.error('定位失败，请检查手机网络及定位功能是否正常');
}

/** One fresh fix per request. A failure is shown to the user here. */
export function useMap() {
  const [loading, setLoading] = useState(false);
  const [currentLocation, setCurrentLocation] = useState<LocationFix>();
  const pendingCallback = useRef<(fix: LocationFix) => void>(undefined);

  useEffect(() => {
    void prepareModule();
  }, []);

  const request = useCallback(async (needAddress: boolean) => {
    setLoading(true);
    const outcome = await locate({ needAddress });
    setLoading(false);
    setCurrentLocation(outcome.fix);
    return outcome;
  }, []);

  /** The callback gets the first good fix, and nothing on a failure. Of overlapping requests only the last is answered. */
  const getCurrentLocation = useCallback(
    (callback: (fix: LocationFix) => void, onModuleError?: (error: unknown) => void): void => {
      pendingCallback.current = callback;
      void request(false).then(({ fix, error }) => {
        const deliver = pendingCallback.current;
        pendingCallback.current = undefined;
        if (fix) deliver?.(fix);
        else reportFailure(error);
      }, onModuleError);
    },
    [request],
  );

  /** A fix with an address, or nothing when the user cancelled. Rejects with the `LocationError`. */
  const getCurrentLocationPromise = useCallback(async (): Promise<LocationFix | undefined> => {
    const { fix, error } = await request(true);
    if (fix) return fix;
    if (error.message?.includes('取消')) return undefined;
    reportFailure(error);
    throw error;
  }, [request]);

  return { getCurrentLocation, getCurrentLocationPromise, loading, currentLocation };
}

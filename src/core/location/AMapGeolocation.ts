/*
 * Wraps the platform's location module in one shared object, with defaults for its settings and a
 * record of the listeners added through it. Settings, start and stop go straight to the native
 * module, so the last caller decides for all. Fixes come back through `addLocationListener`, which
 * pairs each with an error drawn from its own fields.
 */
import type { Subscription } from '@/platform/emitter';
import { geolocation } from '@/platform/location/geolocation';
import type { CoordinateType, LocationFix, LocationModeName, Position } from '@/platform/location/types';

export type { LocationFix };

/** A good fix comes with one too, of code 0. */
export interface LocationError {
  code: number;
  message: string;
}

/**
 * Mode 1 and any number not listed become `Hight_Accuracy` in `setLocationMode`.
 */
const MODE_NAMES: Partial<Record<number, LocationModeName>> = { 2: 'Battery_Saving', 3: 'Device_Sensors' };

const native = geolocation.module;
/**
 * Holds only what was added through this object, so `removeAllListeners` leaves other listeners of
 * `geolocation` alone.
 */
const subscriptions = new Set<Subscription>();

/**
 * Undefined only when the code is 0 and the text is empty. Code 0 with a text still gives an error
 * object, so listeners must look at `code` and not at whether there is an error.
 */
const errorOf = ({ errorCode, errorInfo }: LocationFix): LocationError | undefined =>
  errorCode || errorInfo ? { code: errorCode, message: errorInfo } : undefined;

/** The one location module of the process: a start or a stop holds for every screen. Screens use `useMap`. */
export const AMapGeolocation = {
  // Methods called with `?.` may be absent from the native module; the setting is then skipped
  // without a word.
  setApiKey: (key: string) => native.setApiKey?.(key),
  start: () => native.start(),
  stop: () => native.stop(),
  isStarted() {
    console.log('isStarted===>');
    return native.isStarted();
  },
  /** 1 high accuracy, 2 battery saving, 3 the device's sensors only. */
  setLocationMode: (mode = 1) => native.setLocationMode(MODE_NAMES[mode] ?? 'Hight_Accuracy'),
  getCurrentLocation: () => native.getCurrentLocation(),
  coordinateConvert: (coordinate: Position, type: CoordinateType) => native.coordinateConvert(coordinate, type),
  setOnceLocation: (once = false) => native.setOnceLocation(once),
  setLocatingWithReGeocode: (withAddress = true) => native.setNeedAddress?.(withAddress),
  setInterval: (milliseconds = 2000) => native.setInterval(milliseconds),
  setWifiScan: (enabled = true) => native.setWifiScan?.(enabled),
  setSensorEnable: (enabled = false) => native.setSensorEnable?.(enabled),
  setGeoLanguage: (language = 'DEFAULT') => native.setGeoLanguage?.(language),
  setGpsFirst: (enabled = false) => native.setGpsFirst?.(enabled),
  setOnceLocationLatest: (enabled = false) => native.setOnceLocationLatest?.(enabled),
  setLocationCacheEnable: (enabled = true) => native.setLocationCacheEnable?.(enabled),
  setHttpTimeOut: (milliseconds = 30000) => native.setHttpTimeOut(milliseconds),
  setLocationProtocol: (protocol = 'HTTP') => native.setLocationProtocol?.(protocol),

  addLocationListener(listener: (fix: LocationFix, error: LocationError | undefined) => void): Subscription {
    const subscription = geolocation.listen((fix) => listener(fix, errorOf(fix)));
    subscriptions.add(subscription);
    return {
      remove() {
        // `delete` is true only the first time, so a second `remove`, or one after
        // `removeAllListeners`, does nothing.
        if (subscriptions.delete(subscription)) subscription.remove();
      },
    };
  },

  // Does not call `stop`: whoever started the module must still end it.
  removeAllListeners() {
    for (const subscription of subscriptions) subscription.remove();
    subscriptions.clear();
  },
};

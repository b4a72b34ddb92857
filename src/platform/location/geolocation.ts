import { findNativeModule, listenToModule } from '../nativeModule';
import { createOwnGeolocation } from './ownGeolocation';
import type { GeolocationModule, LocationFix } from './types';

const native = findNativeModule<GeolocationModule>('NativeGeolocation');

export const geolocation = native
  ? {
      module: native,
      listen: (listener: (fix: LocationFix) => void) =>
        listenToModule('NativeGeolocation', 'AMapGeolocation', listener),
    }
  : createOwnGeolocation();

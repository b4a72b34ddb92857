import { findNativeModule, listenToModule } from '../nativeModule';
import { findPlace } from './findPlace';
import { createOwnGeolocation } from './ownGeolocation';
import type { GeolocationModule, LocationFix } from './types';

const native = findNativeModule<GeolocationModule>('NativeGeolocation');

/** The vendor's SDK puts the address into its fixes. Ours come without, and `findPlace` gives it to those who need it. */
export const geolocation = native
  ? {
      module: native,
      listen: (listener: (fix: LocationFix) => void) =>
        listenToModule('NativeGeolocation', 'AMapGeolocation', listener),
      findPlace: undefined,
    }
  : { ...createOwnGeolocation(), findPlace };

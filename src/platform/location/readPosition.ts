import Geolocation, { type GeolocationError } from '@react-native-community/geolocation';
import { withTimeLimit } from '../timeLimit';
import { toGcj02 } from './toGcj02';
import { LOCATION_OFF, type LocationModeName, NO_POSITION, type Reading } from './types';

/** Satellites that start cold need about this long. */
const TIME_LIMIT_MS = 30_000;
/** Left unset, the package answers with the phone's last fix, however old. */
const MAXIMUM_AGE_MS = 10_000;
/** A network fix can be hundreds of metres off, but under a roof it is the only one. */
const SATELLITES_FIRST_MS = 4000;

/** Android's providers say this when they are switched off, and also when the app lacks the permission. */
const NO_PROVIDER = 2;

const failureOf = ({ code }: GeolocationError) => (code === NO_PROVIDER ? LOCATION_OFF : NO_POSITION);

/** One request uses one provider; the other stands in only for one that is switched off. */
const ask = (provider: 'satellites' | 'network') =>
  new Promise<Reading>((resolve) =>
    Geolocation.getCurrentPosition(
      ({ coords }) => resolve(toGcj02(coords)),
      (error) => resolve(failureOf(error)),
      { enableHighAccuracy: provider === 'satellites', timeout: TIME_LIMIT_MS, maximumAge: MAXIMUM_AGE_MS },
    ),
  );

const isFix = (reading: Reading) => !('errorCode' in reading);

/** The first fix of the two, or else the failure of `fallback`. */
const firstFix = (preferred: Promise<Reading>, fallback: Promise<Reading>) =>
  Promise.race([
    preferred.then((reading) => (isFix(reading) ? reading : fallback)),
    fallback.then(async (reading) => (isFix(reading) || !isFix(await preferred) ? reading : preferred)),
  ]);

/** Asks Android's own providers, since most drivers' phones have no Google Play services. */
export async function readPosition(mode: LocationModeName): Promise<Reading> {
  Geolocation.setRNConfiguration({ locationProvider: 'android', skipPermissionRequests: true });
  if (mode === 'Battery_Saving') return ask('network');

  const satellites = ask('satellites');
  const network = ask('network');
  const early = await withTimeLimit(SATELLITES_FIRST_MS, () => satellites).catch(() => NO_POSITION);
  return isFix(early) ? early : firstFix(satellites, network);
}

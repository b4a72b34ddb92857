/*
 * Reads the position from the browser, or from one staged through the phone controls outside
 * production. A staged reading is returned as it stands, being in GCJ-02 already, while the
 * browser's is converted first.
 */
import { addPhoneControls } from '../phone';
import { isProduction } from '../settings';
import { toGcj02 } from './toGcj02';
import { LOCATION_OFF, type LocationModeName, NO_POSITION, type Reading } from './types';

declare module '../phone' {
  interface PhoneControls {
    /** Where the phone is, in GCJ-02, or how locating fails; it outlasts a restart. Null asks the browser again. */
    setPosition(reading: Reading | null): void;
  }
}

const POSITION_KEY = 'phone.position';

addPhoneControls({ setPosition: (reading) => sessionStorage.setItem(POSITION_KEY, JSON.stringify(reading)) });

export async function readPosition(mode: LocationModeName): Promise<Reading> {
  // Nothing stored and a stored null both parse to null, which leads on to the browser. A staged
  // failure is returned like a position.
  const staged: Reading | null = isProduction ? null : JSON.parse(sessionStorage.getItem(POSITION_KEY) ?? 'null');
  if (staged) return staged;
  // Failures resolve as readings too, so callers look for `errorCode` instead of catching.
  return new Promise((resolve) =>
    navigator.geolocation.getCurrentPosition(
      ({ coords }) => resolve(toGcj02(coords)),
      (error) => resolve(error.code === error.PERMISSION_DENIED ? LOCATION_OFF : NO_POSITION),
      { enableHighAccuracy: mode !== 'Battery_Saving' },
    ),
  );
}

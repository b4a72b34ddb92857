import * as Location from 'expo-location';
import { toGcj02 } from './toGcj02';
import { LOCATION_OFF, type LocationModeName, NO_POSITION, type Reading } from './types';

export async function readPosition(mode: LocationModeName): Promise<Reading> {
  const [{ granted }, enabled] = await Promise.all([
    Location.getForegroundPermissionsAsync(),
    Location.hasServicesEnabledAsync(),
  ]);
  if (!granted || !enabled) return LOCATION_OFF;
  const accuracy = mode === 'Battery_Saving' ? Location.Accuracy.Balanced : Location.Accuracy.High;
  // It rejects when no fix can be had, as in a tunnel.
  return Location.getCurrentPositionAsync({ accuracy }).then(
    ({ coords }) => toGcj02(coords),
    () => NO_POSITION,
  );
}

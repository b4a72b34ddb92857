/*
 * Locks the screen's orientation and reduces the system's orientation events to one flag,
 * landscape or not.
 */
import { addOrientationChangeListener, lockAsync, Orientation, OrientationLock } from 'expo-screen-orientation';
import type { Subscription } from './emitter';

function lock(to: OrientationLock) {
  // Callers get no promise, so a refused lock ends here as a warning instead of an unhandled
  // rejection.
  lockAsync(to).catch((error: unknown) => console.warn('[orientation] lock failed', error));
}

export const lockPortrait = () => lock(OrientationLock.PORTRAIT_UP);

export const lockLandscape = () => lock(OrientationLock.LANDSCAPE);

export const onOrientationChange = (listener: (isLandscape: boolean) => void): Subscription =>
  addOrientationChangeListener(({ orientationInfo: { orientation } }) =>
    listener(orientation === Orientation.LANDSCAPE_LEFT || orientation === Orientation.LANDSCAPE_RIGHT),
  );

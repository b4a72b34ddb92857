/*
 * Imitates a native location module with a loop of rounds, each of which takes one reading and
 * emits it as a fix. A round runs only between `start` and `stop` and while there is a listener,
 * so both `start` and `listen` try to set the loop going. The closure's flags are shared by all
 * callers and keep it to one round at a time. `getCurrentLocation` takes a reading outside the
 * loop and needs neither.
 */
import { createEmitter, type Subscription } from '../emitter';
import { withTimeLimit } from '../timeLimit';
import { readPosition } from './readPosition';
import { toGcj02 } from './toGcj02';
import { type GeolocationModule, type LocationFix, type LocationModeName, NO_POSITION, type Place } from './types';

const NOWHERE: Place = { address: '', province: '', city: '' };

/** Stands where the APK has no `NativeGeolocation`. It spends battery only while someone listens. */
export function createOwnGeolocation() {
  const fixes = createEmitter<LocationFix>();
  const listeners = new Set<Subscription>();
  let mode: LocationModeName = 'Hight_Accuracy';
  const options = { once: false, interval: 2000, timeout: 30000 };
  let started = false;
  let locating = false;
  let nextRound: ReturnType<typeof setTimeout> | undefined;

  async function locate(): Promise<LocationFix> {
    const reading = await withTimeLimit(options.timeout, () => readPosition(mode)).catch(() => NO_POSITION);
    // A failed fix still has every field: coordinates 0, 0 and empty texts, so `errorCode` is what
    // tells it apart.
    if ('errorCode' in reading) return { latitude: 0, longitude: 0, ...NOWHERE, ...reading };
    return { ...NOWHERE, ...reading, errorCode: 0, errorInfo: 'success' };
  }

  async function runRound() {
    if (!started || locating || listeners.size === 0) return;
    // `start` or `listen` may call while a timer is pending; left alone, it would begin a second
    // chain of rounds.
    clearTimeout(nextRound);
    locating = true;
    const fix = await locate();
    locating = false;
    // `stop` was called during the reading, so its fix is dropped.
    if (!started) return;
    // Settled before the fix goes out, so that a listener can call `stop` or `start` in response.
    // The interval counts from the end of a reading: one of 3 s and the default 2000 ms put fixes
    // 5 s apart.
    if (options.once) started = false;
    else nextRound = setTimeout(runRound, options.interval);
    fixes.emit(fix);
  }

  const module: GeolocationModule = {
    start() {
      started = true;
      void runRound();
    },
    stop() {
      started = false;
      clearTimeout(nextRound);
    },
    isStarted: async () => started,
    getCurrentLocation: locate,
    coordinateConvert: async (coordinate, type) => toGcj02(coordinate, type),
    setLocationMode(next) {
      mode = next;
    },
    setOnceLocation: (once) => void Object.assign(options, { once }),
    setInterval: (interval) => void Object.assign(options, { interval }),
    setHttpTimeOut: (timeout) => void Object.assign(options, { timeout }),
  };

  function listen(listener: (fix: LocationFix) => void): Subscription {
    const subscription = fixes.listen(listener);
    listeners.add(subscription);
    void runRound();
    return {
      remove() {
        // When the last listener goes, the pending timer ends in a round that returns at once and
        // sets no other. `started` stays true, so the next listener revives the loop.
        listeners.delete(subscription);
        subscription.remove();
      },
    };
  }

  return { module, listen };
}

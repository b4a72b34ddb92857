import { createEmitter, type Subscription } from '../emitter';
import { findPlace } from './findPlace';
import { readPosition } from './readPosition';
import { toGcj02 } from './toGcj02';
import { type GeolocationModule, type LocationFix, type LocationModeName, NO_POSITION, type Place } from './types';

const NOWHERE: Place = { address: '', province: '', city: '' };

/** The outcome of `work`, or `fallback` when it fails or takes too long. */
function within<Value>(milliseconds: number, work: Promise<Value>, fallback: Value): Promise<Value> {
  return new Promise((resolve) => {
    const timer = setTimeout(() => resolve(fallback), milliseconds);
    work.then(resolve, () => resolve(fallback)).finally(() => clearTimeout(timer));
  });
}

/** Stands where the APK has no `NativeGeolocation`. It spends battery and map quota only while someone listens. */
export function createOwnGeolocation() {
  const fixes = createEmitter<LocationFix>();
  const listeners = new Set<Subscription>();
  let mode: LocationModeName = 'Hight_Accuracy';
  const options = { once: false, needAddress: true, interval: 2000, timeout: 30000 };
  let started = false;
  let locating = false;
  let nextRound: ReturnType<typeof setTimeout> | undefined;

  async function locate(): Promise<LocationFix> {
    const reading = await within(options.timeout, readPosition(mode), NO_POSITION);
    if ('errorCode' in reading) return { latitude: 0, longitude: 0, ...NOWHERE, ...reading };
    const lookUp = options.needAddress && reading.address === undefined;
    const place = lookUp ? await within(options.timeout, findPlace(reading), NOWHERE) : NOWHERE;
    return { ...place, ...reading, errorCode: 0, errorInfo: 'success' };
  }

  async function runRound() {
    if (!started || locating || listeners.size === 0) return;
    clearTimeout(nextRound);
    locating = true;
    const fix = await locate();
    locating = false;
    if (!started) return;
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
    setNeedAddress: (needAddress) => void Object.assign(options, { needAddress }),
    setInterval: (interval) => void Object.assign(options, { interval }),
    setHttpTimeOut: (timeout) => void Object.assign(options, { timeout }),
  };

  function listen(listener: (fix: LocationFix) => void): Subscription {
    const subscription = fixes.listen(listener);
    listeners.add(subscription);
    void runRound();
    return {
      remove() {
        listeners.delete(subscription);
        subscription.remove();
      },
    };
  }

  return { module, listen };
}

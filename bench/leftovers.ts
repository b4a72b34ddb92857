/*
 * Counts what a page still holds after screens have closed: heap, event listeners, subscriptions
 * and timers. The two `track` functions are sent into the page and replace built-ins there,
 * leaving their records on `window`. `leftovers` reads these records, so both have to run first.
 * `trackSubscriptions` belongs before the app's own scripts, as it misses listeners added earlier.
 */
import type { Device } from './Device';

declare global {
  interface Window {
    /** For each timer that is still to fire, where it was set. */
    pendingTimers: Map<unknown, string>;
    countSubscriptions(): number;
  }
}

/** Runs in the page. */
export function trackTimers() {
  // Timers set before the replacement are not in here.
  const pending = new Map<unknown, string>();
  const track =
    (set: (run: () => void, delay?: number) => unknown, repeats: boolean) =>
    (callback: (...args: unknown[]) => void, delay?: number, ...args: unknown[]) => {
      const id = set(() => {
        // A timeout is done once it fires; an interval stays pending until it is cleared.
        if (!repeats) pending.delete(id);
        callback(...args);
      }, delay);
      pending.set(id, `${delay} ms ${new Error().stack?.split('\n')[2]?.trim()}`);
      return id;
    };
  const untrack = (clear: (id: number) => void) => (id: number) => {
    pending.delete(id);
    clear(id);
  };
  Object.assign(window, {
    pendingTimers: pending,
    setTimeout: track(window.setTimeout, false),
    setInterval: track(window.setInterval, true),
    clearTimeout: untrack(window.clearTimeout),
    clearInterval: untrack(window.clearInterval),
  });
}

/** Runs in the page. The emitters, the store and the query cache all keep their listeners in sets and maps. */
export function trackSubscriptions() {
  type Collection = Set<unknown> | Map<unknown, unknown>;
  // Weak, like the references below, so that the watching does not itself keep a collection alive.
  const seen = new WeakSet<Collection>();
  let collections: WeakRef<Collection>[] = [];
  const isListener = (value: unknown) =>
    typeof value === 'function' || (typeof value === 'object' && value !== null && Object.hasOwn(value, 'listener'));

  function watch(prototype: object, method: 'add' | 'set') {
    const original = Reflect.get(prototype, method);
    Reflect.set(prototype, method, function (this: Collection, ...args: unknown[]) {
      // The last argument is the value in both `add(value)` and `set(key, value)`. A collection is
      // noted when it first receives a listener.
      if (isListener(args.at(-1)) && !seen.has(this)) {
        seen.add(this);
        collections.push(new WeakRef(this));
      }
      return original.apply(this, args);
    });
  }
  watch(Set.prototype, 'add');
  watch(Map.prototype, 'set');

  window.countSubscriptions = () => {
    collections = collections.filter((held) => held.deref());
    // Looks at what the collections hold now: a set that was given three listeners and has dropped
    // two counts as one.
    return collections.flatMap((held) => [...(held.deref()?.values() ?? [])]).filter(isListener).length;
  };
}

/** What the page holds on to after its garbage is collected. */
export async function leftovers(device: Device) {
  // Objects that were logged stay reachable through the console's entries.
  await device.devTools.send('Runtime.discardConsoleEntries');
  // Empties the weak references to dead collections before the count.
  await device.devTools.send('HeapProfiler.collectGarbage');
  const subscriptions = await device.page.evaluate(() => window.countSubscriptions());
  // The count made arrays of its own, and `deref` keeps its target alive until the job ends, so
  // the heap is read after another collection.
  await device.devTools.send('HeapProfiler.collectGarbage');
  return {
    heap: await device.metric('JSHeapUsedSize'),
    listeners: await device.metric('JSEventListeners'),
    subscriptions,
    timers: await device.page.evaluate(() => [...window.pendingTimers.values()]),
  };
}

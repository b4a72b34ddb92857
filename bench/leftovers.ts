import type { Device } from './Device';

declare global {
  interface Window {
    /** For each timer that is still to fire, where it was set. */
    pendingTimers: Map<unknown, string>;
  }
}

/** Runs in the page. */
export function trackTimers() {
  const pending = new Map<unknown, string>();
  const track =
    (set: (run: () => void, delay?: number) => unknown, repeats: boolean) =>
    (callback: (...args: unknown[]) => void, delay?: number, ...args: unknown[]) => {
      const id = set(() => {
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
function countCallbacks(this: (Set<unknown> | Map<unknown, unknown>)[]) {
  const isCallback = (value: unknown) =>
    typeof value === 'function' || (typeof value === 'object' && value !== null && Object.hasOwn(value, 'listener'));
  return this.reduce((sum, held) => {
    const isCollection = [Set.prototype, Map.prototype].includes(Object.getPrototypeOf(held));
    return sum + (isCollection ? [...held.values()].filter(isCallback).length : 0);
  }, 0);
}

async function subscriptions({ devTools }: Device, expression: 'Set.prototype' | 'Map.prototype') {
  const objectGroup = 'subscriptions';
  const { result: prototype } = await devTools.send('Runtime.evaluate', { expression, objectGroup });
  const prototypeObjectId = String(prototype.objectId);
  const { objects } = await devTools.send('Runtime.queryObjects', { prototypeObjectId, objectGroup });
  const functionDeclaration = String(countCallbacks);
  const { result } = await devTools.send('Runtime.callFunctionOn', { objectId: objects.objectId, functionDeclaration });
  await devTools.send('Runtime.releaseObjectGroup', { objectGroup });
  return Number(result.value);
}

/** What the page holds on to after its garbage is collected. */
export async function leftovers(device: Device) {
  await device.devTools.send('Runtime.discardConsoleEntries');
  const subscribed = (await subscriptions(device, 'Set.prototype')) + (await subscriptions(device, 'Map.prototype'));
  await device.devTools.send('HeapProfiler.collectGarbage');
  return {
    heap: await device.metric('JSHeapUsedSize'),
    listeners: (await device.metric('JSEventListeners')) + subscribed,
    timers: await device.page.evaluate(() => [...window.pendingTimers.values()]),
  };
}

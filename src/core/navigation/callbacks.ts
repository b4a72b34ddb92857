/** Gets what the opened screen produced, such as a signature's file id. */
export type NavigationCallback = (result: string) => unknown;

const callbacks = new Map<string, NavigationCallback>();
let sequence = 0;

/** Files a function under a key that can travel to another screen, as the route parameter `callbackId`. */
export function registerNavigationCallback(callback: NavigationCallback): string {
  const key = `nav-callback-${Date.now()}-${++sequence}`;
  callbacks.set(key, callback);
  return key;
}

export const getNavigationCallback = (key?: string) => (key ? callbacks.get(key) : undefined);

export function clearNavigationCallback(key?: string) {
  if (key) callbacks.delete(key);
}

export function consumeNavigationCallback(key?: string) {
  const callback = getNavigationCallback(key);
  clearNavigationCallback(key);
  return callback;
}

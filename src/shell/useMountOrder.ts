import { useLayoutEffect, useState, useSyncExternalStore } from 'react';
import { createObservable, type Observable } from '@/platform/observable';

export const createMountOrder = () => createObservable<symbol[]>([]);

/**
 * A page that the navigation page opens is a second app root beside the first. This tells the copies of one component
 * which of them came first, and which last.
 */
export function useMountOrder(mounted: Observable<symbol[]>) {
  const [id] = useState(Symbol);
  useLayoutEffect(() => {
    mounted.set([...mounted.get(), id]);
    return () => mounted.set(mounted.get().filter((other) => other !== id));
  }, [mounted, id]);
  const order = useSyncExternalStore(mounted.subscribe, mounted.get);
  return { isOldest: (order[0] ?? id) === id, isNewest: !order.includes(id) || order.at(-1) === id };
}

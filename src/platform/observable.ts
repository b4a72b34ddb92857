/*
 * Keeps one value in a closure and tells its subscribers after every `set`, even when the value is
 * the same.
 */
import { createEmitter } from './emitter';

/** A value that views can follow with `useSyncExternalStore(value.subscribe, value.get)`. */
export interface Observable<Value> {
  get(): Value;
  set(value: Value): void;
  subscribe(listener: () => void): () => void;
}

export function createObservable<Value>(initial: Value): Observable<Value> {
  const changes = createEmitter<void>();
  let current = initial;
  return {
    get: () => current,
    set(value) {
      // Stored before the emit, because listeners get no value and read it with `get`.
      current = value;
      changes.emit();
    },
    subscribe: (listener) => changes.listen(listener).remove,
  };
}

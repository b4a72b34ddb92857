export interface Subscription {
  remove(): void;
}

export interface Emitter<Event> {
  emit(event: Event): void;
  listen(listener: (event: Event) => void): Subscription;
}

export function createEmitter<Event>(): Emitter<Event> {
  // Wrapped, so that one function can be subscribed twice and removed once.
  const entries = new Set<{ listener: (event: Event) => void }>();
  return {
    emit(event) {
      for (const entry of [...entries]) if (entries.has(entry)) entry.listener(event);
    },
    listen(listener) {
      const entry = { listener };
      entries.add(entry);
      return { remove: () => void entries.delete(entry) };
    },
  };
}

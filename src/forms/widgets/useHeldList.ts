import { useState } from 'react';

/** A field's own copy of its list value: set by a pick, replaced whenever the holder hands in another. */
export function useHeldList<Item>(value: readonly Item[] | string | null | undefined) {
  const [held, setHeld] = useState<{ value: unknown; list: readonly Item[] }>();
  const fromValue: readonly Item[] = Array.isArray(value) ? value : [];
  const current = held && held.value === value ? held : undefined;
  if (held && !current) setHeld(undefined);
  return [current?.list ?? fromValue, (list: readonly Item[]) => setHeld({ value, list })] as const;
}

import { useState } from 'react';

export interface RowKeys {
  /** In the order on screen. A key names its row's field, so a value stays with its row when another is removed. */
  keys: readonly number[];
  add(): void;
  remove(key: number): void;
}

/** The rows of a field that the driver can repeat: at least one, at most `limit`. */
export function useRowKeys(limit: number): RowKeys {
  const [keys, setKeys] = useState([0]);
  return {
    keys,
    add: () => setKeys((held) => (held.length < limit ? [...held, Math.max(...held) + 1] : held)),
    remove: (key) => setKeys((held) => (held.length > 1 ? held.filter((other) => other !== key) : held)),
  };
}
